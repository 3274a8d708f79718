/** Own addresses of the purchase service. There are none: publishers prepare their orders elsewhere. */
export class EconomySrvDefine {
  static readonly PREPAY_BASE_URL = '';
  static readonly PREPAY_GET_CARD_URL = '';
}
