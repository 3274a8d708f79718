import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the ring, and what its one request asks for. */
export class CSArenaCmd {
  static readonly REQ_MSG = request('31.3', 'pbQueryLeiTai');
  static readonly RET_UI_MSG = '31.4';
  static readonly MSG_WORLD_LEV = '31.5';
  static readonly RET_TARGETS = '31.6';
  static readonly RET_CHLG = '31.7';
  static readonly MSG_CHLG_INFO = '31.8';
  static readonly RET_OBS = '31.9';
  static readonly REQ_OBS = request('31.10', 'pbQueryCrossSvrDisplay');
  static readonly MSG_REC = '31.11';
  static readonly MSG_DOT = '31.12';
  static readonly MSG_CARDROLL = '31.13';
  static readonly RET_CARDROLL = '31.14';
  static readonly MSG_HIDE_FMT = '31.15';
  static readonly MSG_TIMES = '31.16';
  static readonly RET_RANKS = '31.17';
  static readonly RET_DAILY_RWD = '31.18';
  static readonly RET_THUMB = '31.19';

  static readonly TYPE_UI = 0;
  static readonly TYPE_REFRESH = 1;
  /** `parm1` is the opponent's rank. */
  static readonly TYPE_FIGHT = 2;
  /** `targetonlyid` names the player. */
  static readonly TYPE_THUMB = 3;
  static readonly TYPE_RANK = 4;
  /** `parm1` is the card, `parm2` the series. */
  static readonly TYPE_PRIZE = 5;
  /** `parm1` is the box. */
  static readonly TYPE_DAYBOX = 6;

  static readonly WORLD_LEV_CHANGED = 'worldlevchanged';
}

declare module '#src/game/bry/render/NoticeBodies' {
  interface NoticeBodies {
    [CSArenaCmd.WORLD_LEV_CHANGED]: { lev: number };
  }
}
