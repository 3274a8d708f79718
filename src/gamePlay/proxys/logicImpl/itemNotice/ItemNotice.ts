/*
 * Gathers the codes of item and bag traffic as constants, so that the sending and the listening
 * side name them alike. A plain string is the code alone. The helpers message and deed tie a code
 * to the name of a body type and, where one is given, to a customizer class that translates
 * between the server's field names and the client's.
 */
import { message } from '#src/game/bry/netconnection/business/message';
import { deed, requestWithoutSchema } from '#src/game/bry/netconnection/business/request';
import { UINotice } from '#src/game/bry/render/UINotice';
import { BagRefreshCus } from './BagRefreshCus';
import { BagSlotsChangeCus } from './BagSlotsChangeCus';
import { ItemBatUseReqCus } from './ItemBatUseReqCus';
import { ItemUpdateCus } from './ItemUpdateCus';

/** Message codes of items and bags. Some names are older than what their codes carry. */
export class ItemNotice {
  static readonly ITEM_PICK_BACK = 'cpp_0x0337';
  static readonly ITEM_DROP = 'cpp_0x02d5';
  static readonly ITEM_DELETE = message('3.1', 'stCretDeleteItem');
  /**
   * The body arrives as an ItemUpdate whose item is already an ItemRecord, or null when the
   * message has none. The customizer leaves oldItem unset.
   */
  static readonly ITEM_UPDATE = message('3.2', 'stCretUpdateItem', ItemUpdateCus);
  static readonly BAG_REFRESH = message('3.3', 'stCretItems', BagRefreshCus);
  static readonly REQ_DISDROY = deed('3.9', 'stQueryDestoryItem');
  /**
   * The third argument is the code of RET_ITEM_USE; REQ_BATCH_USE lists the same one.
   */
  static readonly REQ_ITEM_USE = deed('2.21', 'stCretGetUseItem', '3.15');
  /**
   * With no schema named, the type argument alone states the body: the owned id of the item.
   */
  static readonly REQ_ITEM_SELL = requestWithoutSchema<{ i64ItemId: netData.Id }>('4.13');
  static readonly RET_ITEM_SELL = '4.15';
  static readonly BAG_SLOTS_CHANGE = message('3.14', 'stCretPackCellCountS', BagSlotsChangeCus);
  static readonly RET_ITEM_USE = message('3.15', 'stCretUseItemRet');
  static readonly REQ_MELT = '3.30';
  static readonly REQ_WEAR_WING = '3.60';
  static readonly REQ_TAKEOFF_WING = '3.101';
  static readonly EQUIPED_WING_REFRESH = '3.61';
  static readonly WARBEAM_EQUIPED_REFRESH = '3.77';
  static readonly REQ_WEAR_WARBEAM = '3.78';
  static readonly REQ_TAKEOFF_WARBEAM = '3.100';
  static readonly REQ_TAKE_OFF_COOKER = '3.79';
  /**
   * Callers pass i64ID and nCnt; ItemBatUseReqCus renames them to nItemID and nItemNum, the fields
   * of stBatchUseItem.
   */
  static readonly REQ_BATCH_USE = deed(
    '3.26x',
    'stBatchUseItem',
    ['3.15', '3.26'],
    ItemBatUseReqCus,
  );
  static readonly INFO_MELT_ITEMS = '3.81';
  /**
   * Request and answer share one code and one body type, so this constant is declared both as a
   * deed and as a message.
   */
  static readonly REQ_GET_SELECT_BOX = message(
    deed('3.39', 'stGetGiftByIndex', '3.39'),
    'stGetGiftByIndex',
  );
  static readonly REQ_USE_GOLDTICKET = deed('3.80', 'stUseGoldTicket');
  static readonly REQ_USE_RECAST = '3.81';
  static readonly RET_USE_RECAST = '3.82';
  static readonly ITEM_SPLIT_BACK = 'cpp_0x030f';
  static readonly ITEM_SAVE_2_VAULT = 'cpp_0x030c';
  static readonly ITEM_GET_FROM_VAULT = UINotice.DEPOT_MOVE_BACK;
  static readonly TREASURE_ITEM_GET_BACK = 'cpp_0x033c';
  static readonly TREASURE_ITEMS_GET_BACK = 'cpp_0x033d';
}
