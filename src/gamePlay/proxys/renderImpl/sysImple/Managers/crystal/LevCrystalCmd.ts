import { message } from '#src/game/bry/netconnection/business/message';
import { deed, request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the level crystal. */
export class LevCrystalCmd {
  static readonly REQ_CRYSTAL_INFO = request('3.110');
  static readonly UPDATE_CRYSTAL_INFO = message('3.110', 'stSyncCrystalHeroData');
  static readonly REQ_BREAK_LEV = deed('3.111');
  static readonly REQ_UPGRADE_LEV = deed('3.112');
  static readonly REQ_OPEN_SLOT = deed('3.113', 'stAddCrystalSlotNum');
  static readonly REQ_ADD_CARD = deed('3.114', 'stQueryPlaceHeroIntoSlot');
  static readonly REQ_REMOVE_CARD = deed('3.115', 'stQueryRemoveHeroFromSlot');
  static readonly REQ_RESET_SLOT_CD = deed('3.116', 'stResetCrystalSlotCD');
  static readonly REQ_UPGRADE_BUFF = deed('3.117');
  static readonly REQ_MAKE_STUFF = deed('3.118', 'stQueryTurnHeroExpToItem');
  static readonly UPDATE_STUFF_INFO = message('3.119', 'stSyncTurnHeroExpToItemData');
  static readonly REQ_GET_STUFF = deed('3.120');

  /** Tells the results of all requests. */
  static readonly RET_OPER = '3.121';
}

/** What slots are paid with. */
export const payment = { money: 1, items: 2 } as const;
