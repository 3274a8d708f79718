import { type Point, timer } from '#engine';
import { MapUtil } from '../../mapImpl/engine/MapUtil';
import type { RoleBase } from '../role/RoleBase';
import { MovableEffect } from './MovableEffect';

/** An effect that flies from a role to its target and ends there. */
export abstract class FlyingEffect extends MovableEffect {
  /** Pixels in a millisecond on each axis. */
  private readonly speedX: number;
  private readonly speedY: number;

  constructor(from: RoleBase, mainId: string, motion: string, cellsPerSecond: number) {
    super(mainId, motion, true);
    const { x, y } = hitPoint(from);
    this.pos(x, y);
    this.speedX = (MapUtil.curCfg.gwidth * cellsPerSecond) / 1000;
    this.speedY = (MapUtil.curCfg.gheight * cellsPerSecond) / 1000;
  }

  /** None when it is gone. */
  protected abstract get target(): Point | null;

  /** Straight on, as fast as the slower axis allows. */
  protected override _updatePos(): void {
    const { target } = this;
    if (!target) {
      this.dispose();
      return;
    }
    const dx = target.x - this.x;
    const dy = target.y - this.y;
    const time = Math.max(Math.abs(dx) / this.speedX, Math.abs(dy) / this.speedY);
    if (time <= timer.delta) {
      this.dispose();
      return;
    }
    const part = timer.delta / time;
    this.pos(this.x + dx * part, this.y + dy * part);
    this.rotation = (Math.atan2(dy, dx) * 180) / Math.PI;
  }
}

/** Where a role is hit, on the map. */
export function hitPoint({ x, y, beatenAnchorX, beatenAnchorY }: RoleBase): Point {
  return { x: x + beatenAnchorX, y: y + beatenAnchorY };
}
