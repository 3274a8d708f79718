/** Where a particle emitter places each new particle. */
export class ParticleEmitType {
  /** The emitter's attach point. */
  static readonly POINT = 0;

  /** A random whole-pixel point of the emit rectangle. */
  static readonly CUSTOM = 2;

  /** A random point of the emit area on a visible pixel. */
  static readonly CUSTOM_VISIBLE = 3;
}
