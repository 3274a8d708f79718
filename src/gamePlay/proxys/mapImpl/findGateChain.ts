import { gatesOf } from './engine/NearEffects';
import type { MapGateInfo } from './tables/MapGateTpl';

/** The fewest gates from one map to another, the first ones of the table among equals. */
export function findGateChain(from: number, to: number): MapGateInfo[] | null {
  const seen = new Set([from]);
  let chains: MapGateInfo[][] = [[]];
  while (chains.length > 0) {
    const longer: MapGateInfo[][] = [];
    for (const chain of chains) {
      for (const gate of gatesOf(chain.at(-1)?.dMapId ?? from)) {
        if (gate.dMapId === to) return [...chain, gate];
        if (seen.has(gate.dMapId)) continue;
        seen.add(gate.dMapId);
        longer.push([...chain, gate]);
      }
    }
    chains = longer;
  }
  return null;
}
