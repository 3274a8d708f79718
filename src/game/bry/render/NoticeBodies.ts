import type { BodyArgs } from '#src/game/bry/netconnection/business/request';

/**
 * What goes with each notice of the client's own, by its name; `null` for nothing. Whoever sends one
 * adds it here by merging. Messages of the server have their schemas instead.
 */
export interface NoticeBodies {
  /** All that the home screen needs has loaded. */
  baseLoadingOk: null;
  /** All screens have heard of that: from now on they can take what the server tells. */
  featuresReady: null;
  /** A `GameStageState`. */
  changeState: string;
  /** Asks for a login on a new connection. */
  DC_Login: null;
  /** The connection is lost. */
  logicShowOffLine: unknown;
}

export type NoticeName = keyof NoticeBodies;

export type NoticeArgs<N extends NoticeName> = BodyArgs<NoticeBodies[N]>;
