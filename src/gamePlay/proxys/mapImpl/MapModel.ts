import type { Point, Sprite } from '#engine';
import { AvatarProxy } from '../avatarImpl/AvatarProxy';
import { DropItem } from '../avatarImpl/effect/DropItem';
import type { CretAI } from '../logicImpl/materias/CretAI';
import type { DropItem as DropRecord } from '../logicImpl/materias/DropItem';
import type { MapScene } from '../logicImpl/materias/MapScene';
import type { Role } from '../logicImpl/materias/Role';
import type { SkillRow } from '../logicImpl/materias/SkillRecord';
import { AI } from './ai/AI';
import { RoleAI } from './ai/RoleAI';
import { MapUtil } from './engine/MapUtil';
import { LogicUtil } from './LogicUtil';
import type { MomentMove, ServerMoves } from './ServerMoves';

/** The map and its roles as the logic side asks for them. */
export class MapModel implements MapScene {
  constructor(private readonly maps: ServerMoves) {}

  get healHPPercent(): number {
    return AI.healHPPercent;
  }

  set healHPPercent(value: number) {
    AI.healHPPercent = value;
  }

  makeAI(role: Role): CretAI {
    return AI.addAI(new RoleAI(role));
  }

  updateAI(): void {
    AI.updateIns();
  }

  isMoving(tmpId: number): boolean {
    return AvatarProxy.getInstance().roleIsMoving(tmpId);
  }

  getRolePixPoint(tmpId: number): Point | null {
    return AvatarProxy.getInstance().getRolePixPoint(tmpId);
  }

  getRoleGridPoint(tmpId: number): Point | null {
    return AvatarProxy.getInstance().getRoleGridPoint(tmpId);
  }

  getRole(tmpId: number): Sprite | null {
    return AvatarProxy.getInstance().getRole(tmpId);
  }

  getDropItem(tmpId: number): Sprite | null {
    return AvatarProxy.getInstance().getDropItem(tmpId);
  }

  makeDropItem(item: DropRecord): Sprite {
    return new DropItem(item);
  }

  getMasterMotionCycleTime(motion: string | undefined): number {
    return AvatarProxy.getInstance().getMasterMotionCycleTime(motion);
  }

  grid2Pix(cell: Point): Point {
    return MapUtil.grid2Pix(cell, true);
  }

  parseDir(dx: number, dy: number): number {
    return LogicUtil.parseDir(dx, dy);
  }

  targetInSkillRange(target: Point | null, here: Point | null, skill: SkillRow): boolean {
    return LogicUtil.targetInSkillRange(target, here, skill);
  }

  handleCretRemove(tmpId: number): void {
    MapUtil.curCfg.handleCretRemove(tmpId);
  }

  updateMoveTaskID(oldId: number, newId: number): void {
    this.maps.updateMoveTaskID(oldId, newId);
  }

  momentMove(place: MomentMove): void {
    this.maps.momentMove(place);
  }
}
