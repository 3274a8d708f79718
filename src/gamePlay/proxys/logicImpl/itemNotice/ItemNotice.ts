import { deed } from '#src/game/bry/netconnection/business/request';
import { ItemBatUseReqCus } from './ItemBatUseReqCus';

/** Message codes of items and bags. Some names are older than what their codes carry. */
export class ItemNotice {
  static readonly REQ_ITEM_USE = deed('2.21', 'stCretGetUseItem', '3.15');
  static readonly RET_ITEM_SELL = '4.15';
  static readonly REQ_BATCH_USE = deed('3.26x', 'stBatchUseItem', '3.15', ItemBatUseReqCus);
  static readonly REQ_GET_SELECT_BOX = deed('3.39', 'stGetGiftByIndex', ['3.1', '3.2']);
  static readonly ITEM_GET_FROM_VAULT = 'cpp_0x030b';
}
