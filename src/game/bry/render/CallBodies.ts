import type { BodyArgs } from '#src/game/bry/netconnection/business/request';

/**
 * What goes with each direct call between features, by its name; `null` for nothing. Whoever makes
 * one adds it here by merging.
 */
export interface CallBodies {
  /** A running game has lost its connection, and what was on its way with it. */
  playInterrupted: null;

  /** A window that leaves no room for the bottom bar has come or gone. */
  hideBar: { window: object; hide: boolean };

  /** The last window that stood before the shield has gone, and the shield with it. */
  shieldGone: null;
}

export type CallName = keyof CallBodies;

export type CallArgs<N extends CallName> = BodyArgs<CallBodies[N]>;
