import { readRows } from '#tools/tables/readRows';
import type { Party } from '../battle/Battle';
import { Dice } from '../battle/Dice';
import { hero, monster, relic } from '../battle/fighters';
import { makeRecord } from '../battle/makeRecord';

const heroes = readRows('mydb_cardobj_tbl');
const monsters = readRows('mydb_monster_tbl');

/** A battle between any two parties; the same seed gives the same one. */
export function randomRecord(seed: number, instance = 1001): netData.pbFightResult {
  const dice = new Dice(seed);
  return makeRecord({ instance, left: randomParty(dice), right: randomParty(dice), seed });
}

/** Three to six of all there are, some with reserves behind them. */
function randomParty(dice: Dice): Party {
  const places = dice.pick([0, 1, 2, 3, 4, 5], 3 + Math.floor(dice.between(0, 4)));
  const level = Math.round(dice.between(1, 60));
  const anybody = (place: number) => {
    const [one] = dice.pick(heroes, 1);
    const [other] = dice.pick(monsters, 1);
    return dice.chance(0.6)
      ? hero(Number(one!.英雄ID), level, place)
      : monster(Number(other!.怪物ID), place);
  };
  return {
    fighters: places.map(anybody),
    reserves: dice.pick(places, 2).map(anybody),
    relic: dice.chance(0.7) ? relic(1 + Math.floor(dice.between(0, 5)), level) : null,
  };
}
