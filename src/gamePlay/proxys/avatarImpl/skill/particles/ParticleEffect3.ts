/*
 * Plays ten rings of eight effects each, from radius 500 in to 50.
 */
import type { Point } from '#engine';
import { ParticleEffect } from './ParticleEffect';

/** A star that closes in. */
export class ParticleEffect3 extends ParticleEffect {
  constructor(mainId: string, motion: string, role: Point) {
    super(mainId, motion, role, { inward: true, growing: false });
  }
}
