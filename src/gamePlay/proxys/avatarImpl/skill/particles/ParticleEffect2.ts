import type { Point } from '#engine';
import { ParticleEffect } from './ParticleEffect';

/** Rings that grow, and become denser. */
export class ParticleEffect2 extends ParticleEffect {
  constructor(mainId: string, motion: string, role: Point) {
    super(mainId, motion, role, { inward: false, growing: true });
  }
}
