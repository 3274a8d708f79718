/** Cells from the target at which a behaviour can be carried out. */
export class BehaveDistance {
  static readonly PICK_STUFF = 1;
  static readonly DIG_MINE = 1;
  static readonly VISIT_NPC = 2;
  static readonly PICK_ITEM = 0;
  static readonly AUTO_HUNT = 8;
  static readonly AUTO_HUNT_A = 100000000;
}
