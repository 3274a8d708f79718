import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the ladder. */
export class LadderCmd {
  /** Asks for everything but shares, by a `NoticeType`. */
  static readonly REQ_LADDER = request('31.20', 'pbQueryTianti');
  static readonly RET_UI = '31.21';
  static readonly MSG_TIME = '31.22';
  static readonly RET_CHA = '31.23';
  static readonly MSG_RECORD = '31.25';
  static readonly RET_RIVAL = '31.26';
  static readonly MSG_NEW_REC = '31.29';
  static readonly RET_BUY = '31.30';
  static readonly RET_VOTE = '31.31';
  static readonly MSG_TOP_RANK = '31.32';
  static readonly REQ_SHARE = request('31.33', 'pbTiantiShareRec');
  static readonly RET_SHARE = '31.34';
  static readonly MSG_SHARE = '31.35';
  static readonly MSG_HEROES = '31.36';
}
