import { message } from '#src/game/bry/netconnection/business/message';

/** Message codes of recharges and their totals. */
export class ReChargeCmd {
  static readonly MSG_RECHARGE_LOG = message('2.14', 'stYBRechargeInfo');
  static readonly MSG_CHARGE_INFO = message('9.10', 'stSendVipYB');

  /** Notice inside the client that carries the body of "9.10" to other screens. */
  static readonly UPDATE_CHARGE_DATA = 'updateChargeData';
}
