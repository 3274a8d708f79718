import type { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import type { BodyArgs } from '#src/game/bry/netconnection/business/request';
import type { DisplayMasterNotice } from '#src/game/display/master/DisplayMasterNotice';

/**
 * What goes with each notice of the client's own, by its name; `null` for nothing. Whoever sends one
 * adds it here by merging. Messages of the server have their schemas instead.
 */
export interface NoticeBodies {
  /** All that the home screen needs has loaded. */
  [LoginNotice.BASE_LOADING_OK]: null;
  /** All screens have heard of that: from now on they can take what the server tells. */
  [LoginNotice.FEATURES_READY]: null;
  /** A `GameStageState`. */
  [DisplayMasterNotice.CHANGE_STATE]: string;
}

export type NoticeName = keyof NoticeBodies;

export type NoticeArgs<N extends NoticeName> = BodyArgs<NoticeBodies[N]>;
