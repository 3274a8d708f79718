import { rowsOf } from '../tables';
import type { Party } from './Battle';
import { hero, monster } from './fighters';

const instances = rowsOf('mydb_fightins_tbl');
const lineups = rowsOf('mydb_insgenmon_tbl');

/** The monsters that the table puts into a battle instance. */
export function enemiesOf(instance: number): Party {
  const pairs = pairsOf(lineups.get(instance)!.刷怪);
  return { fighters: pairs.map(([id, place]) => monster(id, place)) };
}

/** Heroes who help in an instance take the places that the party leaves free. */
export function withHelpers<P extends Party>(party: P, instance: number, level: number): P {
  const taken = party.fighters.map(({ place }) => place);
  const helpers = pairsOf(instances.get(instance)!.助手怪)
    .filter(([, place]) => !taken.includes(place))
    .map(([id, place]) => hero(id, level, place));
  return { ...party, fighters: [...party.fighters, ...helpers] };
}

/** "1000001_0|1000002_1", or "0" for none. */
function pairsOf(cell: string): [id: number, place: number][] {
  if (cell === '0') return [];
  return cell.split('|').map((pair) => pair.split('_').map(Number) as [number, number]);
}
