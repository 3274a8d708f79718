/** Sub-types of pages in the welfare frame. */
export class WelfareActType {
  static readonly LEV_GIFT = 1;
}
