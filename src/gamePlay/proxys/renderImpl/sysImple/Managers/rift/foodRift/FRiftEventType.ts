/** What waits in a place of the dreamland: ids of its event table. */
export class FRiftEventType {
  static readonly NONE = 1;
  static readonly PICK = 2;
  static readonly SHOP = 3;
  static readonly HEAL_POT = 4;
  static readonly EXPEL_POT = 5;
  static readonly QUESTION = 6;
  static readonly MYTH_EVENT = 7;
  static readonly BOX = 8;
  static readonly GAME = 9;
  static readonly KEY = 10;
}
