import type { Point } from '#engine';
import type { RoleBase } from '../role/RoleBase';
import { FlyingEffect, hitPoint } from './FlyingEffect';

const cellsPerSecond = 10;

/** Flies after a role until it reaches it, or until the role is gone. */
export class RoleToRoleEffect extends FlyingEffect {
  constructor(
    from: RoleBase,
    private readonly to: RoleBase,
    mainId: string,
    motion: string,
  ) {
    super(from, mainId, motion, cellsPerSecond);
  }

  protected override get target(): Point | null {
    return this.to.parent ? hitPoint(this.to) : null;
  }
}
