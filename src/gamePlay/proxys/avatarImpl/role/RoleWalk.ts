import { type Point, timer } from '#engine';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { mapCommand, playSound } from '#src/gamePlay/proxys/logicImpl/commands';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { MapUtil } from '#src/gamePlay/proxys/mapImpl/engine/MapUtil';
import { ImpactSoundRes } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/sound/ImpactSoundRes';
import { MotionCfg } from '../animation/MotionCfg';
import type { RoleBase } from './RoleBase';
import { RoleType } from './RoleType';

/** The way of a role on the map, from point to point. */
export class RoleWalk {
  private static readonly walking = new Set<RoleWalk>();

  /** Milliseconds that one cell takes; without them a way takes no time. */
  moveSpeed = 0;

  private path: Point[] = [];
  private end: Point | null = null;

  constructor(private readonly role: RoleBase) {}

  /** One step of everybody who walks. */
  static updatePos(): void {
    for (const walk of RoleWalk.walking) walk.moveLogic();
  }

  /** The point to which the role is walking now. */
  get endPoint(): Point | null {
    return this.end;
  }

  /** The last point of the way. */
  get destination(): Point | null {
    return this.path.at(-1) ?? this.end;
  }

  /** Goes on from the present point, or with `queue` from the end of the present way. */
  addPath(points: readonly Point[], queue: boolean): void {
    this.path = queue ? [...this.path, ...points] : [...points];
    if (!this.end || (!queue && !this.role.isMoving)) this.setEndPoint();
  }

  stopMove(): void {
    this.path = [];
    this.end = null;
    RoleWalk.walking.delete(this);
  }

  /** The next point of the way; `arrived` at the one before. */
  private setEndPoint(arrived = false): void {
    const next = this.path.shift();
    if (!next) this.finish(arrived);
    else if (next.x !== this.end?.x || next.y !== this.end.y) this.walkTo(next);
  }

  private walkTo(point: Point): void {
    const { role } = this;
    this.end = point;
    role.toRun(MotionCfg.RUN, MyMath.getDirByTwoPoint(role, point));
    RoleWalk.walking.add(this);
    const tmpID = role.data.cret?.tmpID;
    if (tmpID !== undefined && ModelRoot.data.isMyRole(tmpID)) {
      mapCommand(BRYMapNotice.MAP_CHECK_SEND_MOVE_2_SERVER, { tmpID, pos: point });
    }
    const { PLAYER, MASTER } = RoleType;
    if (role.roleType === PLAYER || role.roleType === MASTER) playSound(ImpactSoundRes.WALK);
  }

  /** The map may lead the own role on from where it has arrived. */
  private finish(arrived: boolean): void {
    this.stopMove();
    if (this.role.roleType === RoleType.MASTER) {
      const map = BRYRender.bryMap;
      if (arrived) map?.handleAvatarCommand(BRYMapNotice.CHECK_MOVE_2_MOUSE_DIR);
      if (this.end) return;
      map?.handleAvatarCommand(BRYMapNotice.AVATAR_ROLE_STOP_MOVE);
    }
    this.role.toStand();
  }

  private moveLogic(): void {
    const { role, end } = this;
    if (!end || role.motionLocking || !MotionCfg.checkCanMove(role.doll.motion)) return;
    const cells = this.moveSpeed ? timer.delta / this.moveSpeed : Number.POSITIVE_INFINITY;
    const { gwidth, gheight } = MapUtil.curCfg;
    role.pos(approach(role.x, end.x, gwidth * cells), approach(role.y, end.y, gheight * cells));
    if (role.x === end.x && role.y === end.y) this.setEndPoint(true);
  }
}

/** Each axis goes at its own speed. */
function approach(from: number, to: number, step: number): number {
  return Math.abs(to - from) <= step ? to : from + Math.sign(to - from) * step;
}
