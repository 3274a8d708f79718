/** Message codes of the VIP gift packs. */
export class VipGiftCmd {
  static readonly REQ_BUY = '13.30';
  static readonly MSG_INFO = '13.31';
}
