/** The effects that belong to no skill and no status. */
export class CombatEffects {
  /** Skeletons: the start of a battle, and whoever comes into one that is told. */
  static readonly START = 'kaishizhandou';
  static readonly ARRIVAL = '10030';

  /** Frames: a blocked blow, and a life that is saved. */
  static readonly BLOCK = '20005';
  static readonly SAVED = '900010';
}
