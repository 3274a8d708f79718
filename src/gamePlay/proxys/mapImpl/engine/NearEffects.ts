/*
 * Compares a cell with the places of the map's effects and gates, and acts where one has come into
 * sight or left it. The map's effects are handed to an owner that makes and removes them, while
 * the portals of gates are made here and hang on the tile map. `reset` has to bring the gates
 * before `update` can open them; the effects are read from `ModelRoot` on each update.
 */
import type { Point } from '#engine';
import type { EffectAnimation } from '../../avatarImpl/effect/EffectAnimation';
import { EffectManager } from '../../avatarImpl/effect/EffectManager';
import { ModelRoot } from '../../logicImpl/materias/ModelRoot';
import { isNear } from '../directions';
import type { MapEffInfo } from '../tables/MapEffTpl';
import type { MapGateInfo } from '../tables/MapGateTpl';
import { MapUtil } from './MapUtil';
import type { TileMap } from './tilemap/TileMap';

/** Cells on each axis in which effects of the map play. */
const sight = 10;

/** Who puts the effects of the map among its creatures. */
export interface EffectOwner {
  createMapEffect(effect: MapEffInfo): void;
  deleteMapEffect(effect: MapEffInfo): void;
}

/** Plays the effects of the map and of its gates only near the role that is followed. */
export class NearEffects {
  private _gatesInfo: readonly MapGateInfo[] = [];
  private readonly _curMapGates = new Map<MapGateInfo, EffectAnimation>();
  private readonly _curMapEffects = new Set<MapEffInfo>();
  private _showGateEff = true;

  constructor(
    private readonly tileMap: TileMap,
    private readonly owner: EffectOwner,
  ) {}

  reset(gates: readonly MapGateInfo[]): void {
    // The portals are held by this table, so they are disposed before it is cleared; afterwards
    // nothing here could reach them.
    for (const portal of this._curMapGates.values()) portal.dispose();
    this._curMapGates.clear();
    this._curMapEffects.clear();
    this._gatesInfo = gates;
    this._showGateEff = true;
  }

  showGateEffect(visible: boolean): void {
    // Kept as well as applied, because a gate that comes near later takes the visibility of its
    // portal from this flag.
    this._showGateEff = visible;
    for (const portal of this._curMapGates.values()) portal.visible = visible;
  }

  update(here: Point): void {
    for (const effect of ModelRoot.data.map?.effects ?? []) {
      const near = isNear(here, effect, sight);
      // Equal means nothing to do: near and already made, or far and not made. Without this an
      // effect in sight would be created on every update.
      if (near === this._curMapEffects.has(effect)) continue;
      if (near) this.show(effect);
      else this.hide(effect);
    }
    for (const gate of this._gatesInfo) {
      const near = isNear(here, { x: gate.gateX, y: gate.gateY }, sight);
      // A far gate is closed on every update; where it has no portal that does nothing.
      if (near && !this._curMapGates.has(gate)) this.open(gate);
      else if (!near) this.close(gate);
    }
  }

  private show(effect: MapEffInfo): void {
    this.owner.createMapEffect(effect);
    this._curMapEffects.add(effect);
  }

  private hide(effect: MapEffInfo): void {
    this.owner.deleteMapEffect(effect);
    this._curMapEffects.delete(effect);
  }

  private open(gate: MapGateInfo): void {
    const portal = this.tileMap.addChild(EffectManager.getEffect(gate.effID, 'start', true));
    const { x, y } = MapUtil.curCfg.grid2Pix(gate.gateX, gate.gateY);
    portal.visible = this._showGateEff;
    this._curMapGates.set(gate, portal.pos(x, y));
  }

  private close(gate: MapGateInfo): void {
    this._curMapGates.get(gate)?.dispose();
    this._curMapGates.delete(gate);
  }
}
