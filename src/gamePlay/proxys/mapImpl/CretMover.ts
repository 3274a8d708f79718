import type { Point } from '#engine';
import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { AvatarScene } from '../avatarImpl/AvatarScene';
import { avatarCommand } from '../logicImpl/commands';
import type { Cret } from '../logicImpl/materias/Cret';
import { ModelRoot } from '../logicImpl/materias/ModelRoot';
import { sameCell } from './directions';
import { MapUtil } from './engine/MapUtil';
import type { Screen } from './engine/Screen';
import { findGateChain } from './findGateChain';
import type { MapGateInfo } from './tables/MapGateTpl';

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

/** Walks creatures to places of this map, and through gates to those of others. */
export class CretMover {
  /** By creature: where it is going, the gates on its way, and where it was last sent on this map. */
  private readonly orders = new Map<number, WalkOrder>();
  private readonly gates = new Map<number, MapGateInfo[]>();
  private readonly lastGoals = new Map<number, Point>();

  constructor(private readonly screen: Screen) {}

  clearMapPath(tmpID: number): void {
    this.orders.delete(tmpID);
    this.gates.delete(tmpID);
  }

  /** The creature waits where it is for its next order. */
  dropGates(tmpID: number): void {
    this.gates.delete(tmpID);
  }

  updateMoveTaskID(oldId: number, newId: number): void {
    const order = this.orders.get(oldId);
    if (!order) return;
    this.orders.delete(oldId);
    this.orders.set(newId, order);
  }

  move2TaskPos(order: WalkOrder): void {
    const { tmpID, dwMapId, pos, posCanMove = true } = order;
    this.orders.set(tmpID, order);
    if (dwMapId !== this.screen.currentMapId) {
      this.walkToMap(tmpID, dwMapId);
      return;
    }
    const scene = AvatarScene.current;
    const isOnWay = scene.roleIsMoving(tmpID) && sameCell(this.lastGoals.get(tmpID), pos);
    if (sameCell(pos, { x: -1, y: -1 }) || isOnWay) return;
    this.lastGoals.set(tmpID, pos);
    const here = scene.getRoleGridPoint(tmpID);
    this.walk(cretOf(tmpID), MapUtil.getCanMoveSpotAround(here, pos, posCanMove));
  }

  /** The creature has come to another map: it goes on to the next gate, or to its goal. */
  goOn(): void {
    const map = this.screen.currentMapId;
    for (const id of [...this.gates.keys()].sort((a, b) => a - b)) {
      const [gate] = this.gates.get(id)!;
      if (gate?.mapId === map) this.walkToGate(id);
      const order = this.orders.get(id);
      if (order?.dwMapId === map) this.walk(cretOf(id), order.pos);
    }
  }

  private walkToMap(tmpID: number, map: number): void {
    const chain = findGateChain(this.screen.currentMapId, map);
    if (!chain) return;
    this.gates.set(tmpID, chain);
    this.walkToGate(tmpID);
  }

  private walkToGate(tmpID: number): void {
    const gate = this.gates.get(tmpID)?.shift();
    if (gate) this.walk(cretOf(tmpID), { x: gate.gateX, y: gate.gateY });
  }

  private walk(cret: Cret | null, cell: Point | null): void {
    const here = cret && AvatarScene.current.getRoleGridPoint(cret.tmpID!);
    if (!here || !cell) return;
    const free = MapUtil.curCfg.canMove(cell.x, cell.y);
    const dest = free ? cell : MapUtil.getCanMoveSpotAround(here, cell, false);
    const point = this.screen.getSuitablePath(cret, dest);
    if (!dest || !point?.length) return;
    const pixPoint = MapUtil.grid2Pix(dest, true);
    const order = { id: cret.tmpID, point, moveType: 'run', pixPoint };
    avatarCommand(BRYAvatarNotice.AVATAR_MOVE_MUDULE, order);
  }
}

function cretOf(tmpID: number): Cret | null {
  return ModelRoot.data.crets[tmpID] ?? null;
}
