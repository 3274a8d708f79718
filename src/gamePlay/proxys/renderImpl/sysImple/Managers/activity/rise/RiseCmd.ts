/** Message codes of the climbing plan. */
export class RiseCmd {
  /** Asked for with an empty object; the state comes back under the same code. */
  static readonly MSG_RISE = '13.41';
}
