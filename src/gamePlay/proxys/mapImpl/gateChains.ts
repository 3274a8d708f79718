import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { MapGateInfo } from './tables/MapGateTpl';

/** The gates on the way to another map. */
export type GateChain = readonly MapGateInfo[];

/** The gates that lead away from a map. */
export function gatesOf(mapId: number): MapGateInfo[] {
  return TplTable.getTbl(TplType.MAP_GATE).getTplUnits({ mapId });
}

/** Whether a chain has left a map already. */
export function hasNode(chain: GateChain, mapId: number): boolean {
  return chain.some((gate) => gate.mapId === mapId);
}

/** All chains from a map on; those that end somewhere else than at the target lead in a circle. */
export function getMapRoutines(mapId: number, target: number, chain: GateChain = []): GateChain[] {
  if (mapId === target || hasNode(chain, mapId)) return chain.length > 0 ? [chain] : [];
  return gatesOf(mapId).flatMap((gate) => getMapRoutines(gate.dMapId, target, [...chain, gate]));
}

/** The fewest gates from one map to another, the first ones of the table among equals. */
export function findGateChain(from: number, to: number): GateChain | null {
  const chains = getMapRoutines(from, to).filter((chain) => chain.at(-1)?.dMapId === to);
  return chains.sort((a, b) => a.length - b.length)[0] ?? null;
}
