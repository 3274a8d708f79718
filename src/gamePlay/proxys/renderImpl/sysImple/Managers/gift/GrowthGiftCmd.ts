/** Message codes of the growth gifts. */
export class GrowthGiftCmd {
  static readonly REQ_HEROPACKS_PRIZE = '13.45';

  /** Pushed by the server. */
  static readonly RET_HEROPACKS_INFOS = '13.46';
}
