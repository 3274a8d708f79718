import type { Point } from '#engine';
import type { SkillRow } from './SkillRecord';

/**
 * What the rules of creatures on a map ask of the sides that know its cells and draw it. Points are
 * null for creatures that are not drawn.
 */
export interface MapScene {
  isMoving(tmpId: number): boolean;
  getRolePixPoint(tmpId: number): Point | null;
  getRoleGridPoint(tmpId: number): Point | null;
  /** Milliseconds that a motion of the own role takes, 0 for no motion. */
  getMasterMotionCycleTime(motion: string | undefined): number;
  /** The centre of a cell. */
  grid2Pix(cell: Point): Point;
  /** The direction of a way: 0 up, then clockwise to 7; -1 for none. */
  parseDir(dx: number, dy: number): number;
  targetInSkillRange(targetPos: Point | null, playerPos: Point | null, skillTpl: SkillRow): boolean;
  /** Takes a creature out of the collision table. */
  handleCretRemove(tmpId: number): void;
}
