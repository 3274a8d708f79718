import { rowsOf } from '../tables';
import type { Party } from './Battle';
import type { Fighter } from './Fighter';
import { Attr, readValues, totalOf, type Values } from './values';

const heroes = rowsOf('mydb_cardobj_tbl');
const steps = [...rowsOf('mydb_zhenyingshuxing_tbl').values()];

/** A party is stronger with several heroes of one camp. */
export function withCampBonus<P extends Party>(party: P): P {
  const bonuses = bonusesOf(party.fighters);
  if (bonuses.length === 0) return party;
  const raise = (fighter: Fighter) => (heroes.has(fighter.id) ? raised(fighter, bonuses) : fighter);
  const { fighters, reserves = [] } = party;
  return { ...party, fighters: fighters.map(raise), reserves: reserves.map(raise) };
}

/** The highest step that each camp reaches. */
function bonusesOf(fighters: readonly Fighter[]): Values[] {
  const camps = fighters.map(({ id }) => heroes.get(id)?.阵营);
  return [...new Set(camps)].flatMap((camp) => {
    const count = camps.filter((one) => one === camp).length;
    const reached = steps.filter((row) => row.阵营ID === camp && Number(row.需要英雄数量) <= count);
    return reached.slice(-1).map((row) => readValues(row.增加属性));
  });
}

function raised(fighter: Fighter, bonuses: readonly Values[]): Fighter {
  const { life, attack } = fighter;
  const total = totalOf([{ [Attr.life]: life, [Attr.attack]: attack }, ...bonuses]);
  return {
    ...fighter,
    life: Math.round(total[Attr.life]!),
    attack: Math.round(total[Attr.attack]!),
  };
}
