import type { Point, Sprite } from '#engine';
import type { CretAI } from './CretAI';
import type { DropItem } from './DropItem';
import type { Role } from './Role';
import type { SkillRow } from './SkillRecord';

/**
 * What the logic side asks of the sides that know the cells of a map, draw its creatures and steer
 * them. Points are null for creatures that are not drawn.
 */
export interface MapScene {
  /** Share of the hit points under which a role heals itself. */
  healHPPercent: number;
  /** Makes the behaviour of an own role, which `updateAI` moves on with all others. */
  makeAI(role: Role): CretAI;
  updateAI(): void;
  isMoving(tmpId: number): boolean;
  getRolePixPoint(tmpId: number): Point | null;
  getRoleGridPoint(tmpId: number): Point | null;
  getRole(tmpId: number): Sprite | null;
  getDropItem(tmpId: number): Sprite | null;
  /** A display of an item that lies on no map. */
  makeDropItem(item: DropItem): Sprite;
  /** Milliseconds that a motion of the own role takes, 0 for no motion. */
  getMasterMotionCycleTime(motion: string | undefined): number;
  /** The centre of a cell. */
  grid2Pix(cell: Point): Point;
  /** The direction of a way: 0 up, then clockwise to 7; -1 for none. */
  parseDir(dx: number, dy: number): number;
  targetInSkillRange(targetPos: Point | null, playerPos: Point | null, skillTpl: SkillRow): boolean;
  /** Takes a creature out of the collision table. */
  handleCretRemove(tmpId: number): void;
  /** Gives a pending way to the new temporary id of its creature. */
  updateMoveTaskID(oldId: number, newId: number): void;
  /** Puts a creature on a cell at once; a skill that has done it names its effect. */
  momentMove(place: { wCurX: number; wCurY: number; dwTmpId: number; szEffectId?: string }): void;
}
