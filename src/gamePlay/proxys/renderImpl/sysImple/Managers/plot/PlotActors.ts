import { type Point, timer } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AvatarScene } from '#src/gamePlay/proxys/avatarImpl/AvatarScene';
import { Constant } from '#src/gamePlay/proxys/logicImpl/Constant';
import { avatarCommand, mapCommand } from '#src/gamePlay/proxys/logicImpl/commands';
import { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import { CretVK } from '#src/gamePlay/proxys/logicImpl/materias/CretVK';
import type { SimpleCret } from '#src/gamePlay/proxys/logicImpl/materias/SimpleCret';
import type { StatusRow } from '#src/gamePlay/proxys/logicImpl/materias/StatusRecord';
import { CretType } from '#src/gamePlay/proxys/logicImpl/types/CretType';
import { MapUtil } from '#src/gamePlay/proxys/mapImpl/engine/MapUtil';

type PlotActor = Cret | SimpleCret;

/** Who plays in the present cut-scene. What the actors are still to do ends with `dispose`. */
export class PlotActors {
  /** Whom the camera follows; 0 is the copy of the player's own role. */
  focusActorID = 0;

  private readonly actors = new Map<number, PlotActor>();

  enter(id: number, actor: PlotActor): void {
    this.actors.set(id, actor);
  }

  get(id: number): PlotActor | null {
    return this.actors.get(id) ?? null;
  }

  /** Where an actor stands on the map, in pixels. */
  pointOf(id: number): Point | null {
    return this.actors.has(id) ? AvatarScene.current.getRolePixPoint(id) : null;
  }

  place(id: number, { x, y }: Point, btDir?: number): void {
    const actor = this.get(id);
    const location = { ...actor?.location, wCurX: x, wCurY: y, btDir };
    if (actor instanceof Cret) actor.sv(CretVK.LOCATION, location);
    else actor?.sv(CretVK.LOCATION, location);
  }

  /** Does something later, unless the cut-scene has ended before. */
  later(delay: number, call: () => void): void {
    timer.once(delay, this, call, [], false);
  }

  /** Takes the actors off the map. */
  dispose(): void {
    timer.clearAll(this);
    this.focusActorID = 0;
    for (const dwTmpId of this.actors.keys()) {
      mapCommand(BRYMapNotice.REMOVE_CRET, { dwTmpId, btCretType: CretType.MONSTER });
    }
    this.actors.clear();
  }

  /** Puts an actor somewhere else at once; the point is in pixels. */
  momentMove(id: number, point: Point): void {
    if (!this.actors.has(id)) return;
    this.place(id, MapUtil.pix2Grid(point, true));
    avatarCommand(BRYAvatarNotice.AVATAR_MOVE_MUDULE, { id, point, moveType: 'momentMove' });
  }

  attachStatus(id: number, statusID: number): void {
    const actor = this.get(id);
    if (!(actor instanceof Cret)) return;
    const row: (StatusRow & { time?: number }) | null | undefined = TplTable.getTbl(
      TplType.STATUS,
    ).findTplInfo(statusID)?.[1];
    const status = { dwStatusId: statusID, dwLevel: 1, templateInfo: row };
    actor.states[statusID] = { ...status, dwCreateTime: timer.now, dwRestTime: row?.time ?? 0 };
    this.showStates(id, actor);
  }

  /** The latest status with a tint gives its own. */
  private showStates(dwTmpId: number, { states: all }: Cret): void {
    const known = Object.values(all).flatMap(({ templateInfo: row, ...state }) => {
      const { dwStatusId, dwCreateTime: start = 0, dwRestTime = 0 } = state;
      const time =
        dwRestTime === Constant.IFINIT_STATE_TIME ? dwRestTime : dwRestTime - (timer.now - start);
      if (!row) return [];
      return { dwStatusId, start, time, effectId: row.effectId, index: row.index, tplInfo: row };
    });
    const states = known.sort((a, b) => a.start - b.start);
    const tinted = states.filter(({ tplInfo }) => tplInfo.dyeType);
    const last = tinted.find(({ start }) => start === tinted.at(-1)!.start);
    avatarCommand(BRYAvatarNotice.AVATAR_ACCEPT_STATE_BUFF, { dwTmpId, states });
    avatarCommand(BRYAvatarNotice.AVATAR_ROLE_DYEING, {
      dwTmpId,
      dwDyeType: last?.tplInfo.dyeType ?? 0,
    });
  }
}
