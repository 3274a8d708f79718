import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the expedition. Its refusals are results of "2.37". */
export class HeroExpdCmd {
  static readonly UPDATE_INFO = message('2.29', 'stSyncExpeditionData');
  static readonly REQ_UPDATE_INFO = request('2.34');
  static readonly REQ_MOVE = request('2.30', 'stExpeditionChooseLevel');
  static readonly REQ_GOTO_NEXT_LEV = request('2.31');

  static readonly REQ_SHOP_ITEMS = request('2.32', 'stReturnExpeditionGoods');
  static readonly UPDATE_SHOP_ITEMS = message('2.32', 'stReturnExpeditionGoods');
  static readonly REQ_BUY_ITEM = request('2.35', 'stBuyGoodsFromExpedition');

  static readonly REQ_STAGE_INFO = request('2.36', 'stSyncExpeditionAdversaryData');
  static readonly INFO_STAGE = message('2.36', 'stSyncExpeditionAdversaryData');

  static readonly REQ_GET_BUFF = request('2.39', 'stGetExpeditionRareItem');
  static readonly UPDATE_BUFF = message('2.40', 'stSyncExpeditionRareItem');

  static readonly REQ_TAVERN_INFO = request('2.41', 'stReturnExpeditionWaitHireServant');
  static readonly UPDATE_TAVERN = message('2.41', 'stReturnExpeditionWaitHireServant');

  static readonly REQ_USE_RELIVE_ITEM = request('2.54');
}
