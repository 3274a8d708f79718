/*
 * Plays ten rings of eight effects each, from radius 50 out to 500.
 */
import type { Point } from '#engine';
import { ParticleEffect } from './ParticleEffect';

/** A star that grows. */
export class ParticleEffect1 extends ParticleEffect {
  constructor(mainId: string, motion: string, role: Point) {
    super(mainId, motion, role, { inward: false, growing: false });
  }
}
