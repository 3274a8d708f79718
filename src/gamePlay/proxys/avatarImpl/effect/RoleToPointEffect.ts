/*
 * Gives the base class a fixed target and a speed of 20 cells a second; the base flies and ends
 * the effect.
 */
import type { Point } from '#engine';
import type { RoleBase } from '../role/RoleBase';
import { FlyingEffect } from './FlyingEffect';

const cellsPerSecond = 20;

/** Flies to a point. */
export class RoleToPointEffect extends FlyingEffect {
  constructor(
    from: RoleBase,
    protected override readonly target: Point,
    mainId: string,
    motion: string,
  ) {
    super(from, mainId, motion, cellsPerSecond);
  }
}
