/** Message codes of the other-player popup. */
export class PlayerInterCmd {
  static readonly EQUIP_INOF = '2.16';
  static readonly INOF_BACK = '2.17';
}
