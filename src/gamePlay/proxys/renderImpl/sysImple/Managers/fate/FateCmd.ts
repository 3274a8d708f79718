import { message } from '#src/game/bry/netconnection/business/message';
import { claim, deed, requestWithoutSchema } from '#src/game/bry/netconnection/business/request';

/** Message codes of the fortunes. */
export class FateCmd {
  static readonly MSG_BAG_INFO = message('3.68', 'stSyncFatePackage');

  /** Tells the results of all requests, under two names. */
  static readonly MSG_FATE_EQUIP = '3.69';
  static readonly RET_FATE_ERROR = '3.69';

  static readonly REQ_TAKE_ON_FATE = claim('3.70', 'stWearFateItem');
  static readonly REQ_TAKE_OFF_FATE = claim('3.71', 'stTakeOffFateItem');
  static readonly REQ_DEVOUR_FATE = deed('3.72', 'stDevourFateItem');
  static readonly REQ_ADD_CELL = requestWithoutSchema<null>('3.73');
}
