/** Bits of the special effects of a skill. */
export class SpEffect {
  static readonly REPULSE = 2;
  static readonly SHAKE_SCENE_V = 4;
  static readonly TELE_DRAW = 16;
}
