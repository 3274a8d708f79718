import { message } from '#src/game/bry/netconnection/business/message';
import { request, requestOf } from '#src/game/bry/netconnection/business/request';

/** Message codes of the ring, and what its one request asks for. */
export class CSArenaCmd {
  static readonly RET_UI_MSG = message('31.4', 'pbLeiTaiUI');
  static readonly MSG_WORLD_LEV = message('31.5', 'pbSyncWorldLev');
  static readonly RET_TARGETS = message('31.6', 'pbLeiTaiRefreshRet');
  static readonly RET_CHLG = message('31.7', 'pbLeiTaiQueryFightRet');
  static readonly MSG_CHLG_INFO = message('31.8', 'pbLeiTaiFightResult');
  static readonly RET_OBS = message('31.9', 'pbCrossDisplayInfo');
  static readonly REQ_OBS = request('31.10', 'pbQueryCrossSvrDisplay', '31.9');
  static readonly MSG_REC = message('31.11', 'pbUpdateLeiTaiRec');
  /** New records come by themselves. */
  static readonly MSG_DOT = message('31.12', 'pbLeiTaiNewRecNotice');
  static readonly MSG_CARDROLL = message('31.13', 'pbLeiTaiRandomPrize');
  static readonly RET_CARDROLL = message('31.14', 'pbLeiTaiRandomPrizeRet');
  /** Hidden teams come with the line-ups. */
  static readonly MSG_HIDE_FMT = message('31.15', 'pbSyncHideInfo');
  static readonly MSG_TIMES = message('31.16', 'pbLeiTaiDayTimeSync');
  static readonly RET_RANKS = message('31.17', 'pbLeiTaiQueryRankListRet');
  static readonly RET_DAILY_RWD = message('31.18', 'pbLeiTaiDayBoxRet');
  static readonly RET_THUMB = message('31.19', 'pbLeiTaiThumRet');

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

  static readonly REQ_MSG = requestOf('31.3', 'pbQueryLeiTai', 'querytype', {
    deeds: { [CSArenaCmd.TYPE_FIGHT]: '31.7', [CSArenaCmd.TYPE_PRIZE]: '31.14' },
    claims: {
      [CSArenaCmd.TYPE_REFRESH]: '31.6',
      [CSArenaCmd.TYPE_THUMB]: '31.19',
      [CSArenaCmd.TYPE_DAYBOX]: '31.18',
    },
    questions: { [CSArenaCmd.TYPE_UI]: '31.4', [CSArenaCmd.TYPE_RANK]: '31.17' },
  });

  static readonly WORLD_LEV_CHANGED = 'worldlevchanged';
}

declare module '#src/game/bry/render/CallBodies' {
  interface CallBodies {
    [CSArenaCmd.WORLD_LEV_CHANGED]: { lev: number };
  }
}
