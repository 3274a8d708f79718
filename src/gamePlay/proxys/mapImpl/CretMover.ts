import type { Point } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { AvatarScene } from '../avatarImpl/AvatarScene';
import { avatarCommand } from '../logicImpl/commands';
import type { Cret } from '../logicImpl/materias/Cret';
import { ModelRoot } from '../logicImpl/materias/ModelRoot';
import { sameCell } from './directions';
import { MapUtil } from './engine/MapUtil';
import { findGateChain, type GateChain } from './gateChains';
import { MapLeaders } from './MapLeaders';

export interface WalkOrder {
  tmpID: number;
  dwMapId: number;
  /** A cell. (-1, -1) is nowhere. */
  pos: Point;
  /** Whether the creature may stand on the cell itself. */
  posCanMove?: boolean;
  /** Hides the sign of an automatic walk, which this map does not have. */
  hideAuto?: boolean;
}

/** Where a creature was sent. */
interface TaskPos {
  mapId: number;
  posX: number;
  posY: number;
  posCanMove: boolean;
  hideAuto?: boolean;
}

/** Walks creatures to places of this map, and through gates to those of others. */
export abstract class CretMover extends MapLeaders {
  // By creature: where it is going, the gates on its way, and where it was last sent on this map.

  private readonly _targetTaskPos = new Map<number, TaskPos>();
  private readonly _mapRoutine = new Map<number, GateChain>();
  private readonly _lastMovePos = new Map<number, Point>();

  clearMapPath(tmpID: number): void {
    this._targetTaskPos.delete(tmpID);
    this._mapRoutine.delete(tmpID);
  }

  updateMoveTaskID(oldId: number, newId: number): void {
    const task = this._targetTaskPos.get(oldId);
    if (!task) return;
    this._targetTaskPos.delete(oldId);
    this._targetTaskPos.set(newId, task);
  }

  move2TaskPos(order: WalkOrder): void {
    if (!this.screen) return;
    const { tmpID, dwMapId: mapId, pos, posCanMove = true, hideAuto } = order;
    this._targetTaskPos.set(tmpID, { mapId, posX: pos.x, posY: pos.y, posCanMove, hideAuto });
    if (mapId !== this.screen.currentMapId) {
      this.walkToMap(tmpID, mapId);
      return;
    }
    const scene = AvatarScene.current;
    const isOnWay = scene.roleIsMoving(tmpID) && sameCell(this._lastMovePos.get(tmpID), pos);
    if (sameCell(pos, { x: -1, y: -1 }) || isOnWay) return;
    this._lastMovePos.set(tmpID, pos);
    const here = scene.getRoleGridPoint(tmpID);
    this.moveCret2Pos(cretOf(tmpID), MapUtil.getCanMoveSpotAround(here, pos, posCanMove));
  }

  /** Walks as near to a cell of this map as one can get. */
  moveCret2Pos(cret: Cret | null, cell: Point | null): void {
    const here = cret && AvatarScene.current.getRoleGridPoint(cret.tmpID!);
    if (!here || !cell || !this.screen) return;
    const free = MapUtil.curCfg.canMove(cell.x, cell.y);
    const dest = free ? cell : MapUtil.getCanMoveSpotAround(here, cell, false);
    const point = this.screen.getSuitablePath(cret, dest);
    if (!dest || !point?.length) return;
    const pixPoint = MapUtil.grid2Pix(dest, true);
    const order = { id: cret.tmpID, point, moveType: 'run', pixPoint };
    avatarCommand(BRYAvatarNotice.AVATAR_MOVE_MUDULE, order);
  }

  /** The creature waits where it is for its next order. */
  protected dropGates(tmpID: number): void {
    this._mapRoutine.delete(tmpID);
  }

  /** The creatures have come to another map: they go on to the next gate, or to their goals. */
  protected goOn(): void {
    const map = this.screen!.currentMapId;
    for (const id of [...this._mapRoutine.keys()].sort((a, b) => a - b)) {
      const [gate] = this._mapRoutine.get(id)!;
      if (gate?.mapId === map) this.walkToGate(id);
      const task = this._targetTaskPos.get(id);
      if (task?.mapId === map) this.moveCret2Pos(cretOf(id), { x: task.posX, y: task.posY });
    }
  }

  private walkToMap(tmpID: number, map: number): void {
    const chain = findGateChain(this.screen!.currentMapId, map);
    if (!chain) return;
    this._mapRoutine.set(tmpID, chain);
    this.walkToGate(tmpID);
  }

  private walkToGate(tmpID: number): void {
    const [gate, ...rest] = this._mapRoutine.get(tmpID) ?? [];
    if (!gate) return;
    this._mapRoutine.set(tmpID, rest);
    this.moveCret2Pos(cretOf(tmpID), { x: gate.gateX, y: gate.gateY });
  }
}

function cretOf(tmpID: number): Cret | null {
  return ModelRoot.data.crets[tmpID] ?? null;
}
