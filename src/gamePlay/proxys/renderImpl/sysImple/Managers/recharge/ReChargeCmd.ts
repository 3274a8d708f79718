/** Message codes of recharges and their totals. */
export class ReChargeCmd {
  static readonly MSG_RECHARGE_LOG = '2.14';
  static readonly MSG_CHARGE_INFO = '9.10';

  /** Notice inside the client that carries the body of "9.10" to other screens. */
  static readonly UPDATE_CHARGE_DATA = 'updateChargeData';
}
