import type { Point } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { EffectAnimation } from '../../avatarImpl/effect/EffectAnimation';
import { EffectManager } from '../../avatarImpl/effect/EffectManager';
import { avatarCommand } from '../../logicImpl/commands';
import { ModelRoot } from '../../logicImpl/materias/ModelRoot';
import { isNear } from '../directions';
import type { MapEffInfo } from '../tables/MapEffTpl';
import type { MapGateInfo } from '../tables/MapGateTpl';
import { MapUtil } from './MapUtil';
import type { TileMap } from './tilemap/TileMap';

/** Cells on each axis in which effects of the map play. */
const sight = 10;

/** The gates that lead away from a map. */
export function gatesOf(mapId: number): MapGateInfo[] {
  return TplTable.getTbl(TplType.MAP_GATE).getTplUnits({ mapId });
}

/** Plays the effects of the map and of its gates only near the role that is followed. */
export class NearEffects {
  private gates: readonly MapGateInfo[] = [];
  private readonly portals = new Map<MapGateInfo, EffectAnimation>();
  private readonly shown = new Set<MapEffInfo>();

  constructor(private readonly tileMap: TileMap) {}

  reset(gates: readonly MapGateInfo[]): void {
    for (const portal of this.portals.values()) portal.dispose();
    this.portals.clear();
    this.shown.clear();
    this.gates = gates;
  }

  update(here: Point): void {
    for (const effect of ModelRoot.data.map?.effects ?? []) {
      const near = isNear(here, effect, sight);
      if (near === this.shown.has(effect)) continue;
      avatarMapEffect(near ? 'createMudule' : 'removeMudule', effect);
      if (near) this.shown.add(effect);
      else this.shown.delete(effect);
    }
    for (const gate of this.gates) {
      const near = isNear(here, { x: gate.gateX, y: gate.gateY }, sight);
      if (near && !this.portals.has(gate)) this.open(gate);
      else if (!near) this.close(gate);
    }
  }

  private open(gate: MapGateInfo): void {
    const portal = this.tileMap.addChild(EffectManager.getEffect(gate.effID, 'start', true));
    const { x, y } = MapUtil.curCfg.grid2Pix(gate.gateX, gate.gateY);
    this.portals.set(gate, portal.pos(x, y));
  }

  private close(gate: MapGateInfo): void {
    this.portals.get(gate)?.dispose();
    this.portals.delete(gate);
  }
}

function avatarMapEffect(command: 'createMudule' | 'removeMudule', effect: MapEffInfo): void {
  avatarCommand(command, effect, 'mapEffect');
}
