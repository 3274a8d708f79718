/** Sounds of the world and of fighters; the empty name is silent. */
export class ImpactSoundRes {
  static readonly DEATH_BAR = 'Death_M.mp3';
  static readonly DEATH_SOR = 'Death_W.mp3';
  static readonly DEATH_AMA = 'Death_W.mp3';
  static readonly WALK = 'walk';
}
