import type { BodyArgs } from '#src/game/bry/netconnection/business/request';

/**
 * What goes with each notice and direct call between features, by its name; `null` for nothing.
 * Whoever sends one adds it here by merging. Messages of the server have their schemas instead.
 */
export interface NoticeBodies {
  /** All that the home screen needs has loaded. */
  baseLoadingOk: null;
  /** A `GameStageState`. */
  changeState: string;
  /** Asks for a login on a new connection. */
  DC_Login: null;
  /** The connection is lost. */
  logicShowOffLine: unknown;
  /** A running game has lost its connection, and what was on its way with it. */
  playInterrupted: null;
}

export type NoticeName = keyof NoticeBodies;

export type NoticeArgs<N extends NoticeName> = BodyArgs<NoticeBodies[N]>;
