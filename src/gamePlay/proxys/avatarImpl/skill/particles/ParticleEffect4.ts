import type { Point } from '#engine';
import { ParticleEffect } from './ParticleEffect';

/** Rings that close in; the smallest one is the densest. */
export class ParticleEffect4 extends ParticleEffect {
  constructor(mainId: string, motion: string, role: Point) {
    super(mainId, motion, role, { inward: true, growing: true });
  }
}
