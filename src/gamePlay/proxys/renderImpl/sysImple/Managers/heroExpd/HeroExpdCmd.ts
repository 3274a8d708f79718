import { message } from '#src/game/bry/netconnection/business/message';
import { deed, request, requestOf } from '#src/game/bry/netconnection/business/request';
import { AdvFmtCmd } from '../card/format/AdvFmtCmd';

/** Message codes of the expedition. Its refusals are results of "2.37". */
export class HeroExpdCmd {
  static readonly UPDATE_INFO = message('2.29', 'stSyncExpeditionData');
  static readonly UPDATE_HEROS = AdvFmtCmd.MSG_HEROES;
  static readonly REQ_UPDATE_INFO = request('2.34', null, '2.29');
  static readonly REQ_MOVE = deed('2.30', 'stExpeditionChooseLevel', ['7.11', '2.29']);
  static readonly REQ_GOTO_NEXT_LEV = deed('2.31', null, '2.29');

  static readonly REQ_SHOP_ITEMS = request('2.32', 'stReturnExpeditionGoods');
  static readonly UPDATE_SHOP_ITEMS = message('2.32', 'stReturnExpeditionGoods');
  static readonly REQ_BUY_ITEM = requestOf('2.35', 'stBuyGoodsFromExpedition', 'giveup', {
    deeds: { 0: '2.32', 1: '2.29' },
  });

  static readonly REQ_STAGE_INFO = request('2.36', 'stSyncExpeditionAdversaryData');
  static readonly INFO_STAGE = message('2.36', 'stSyncExpeditionAdversaryData');

  static readonly REQ_GET_BUFF = deed('2.39', 'stGetExpeditionRareItem', '2.29');
  static readonly UPDATE_BUFF = message('2.40', 'stSyncExpeditionRareItem');

  static readonly REQ_TAVERN_INFO = request('2.41', 'stReturnExpeditionWaitHireServant');
  static readonly UPDATE_TAVERN = message('2.41', 'stReturnExpeditionWaitHireServant');

  static readonly REQ_USE_RELIVE_ITEM = deed('2.54', null, '2.29');
}
