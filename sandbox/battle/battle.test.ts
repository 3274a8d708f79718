import { expect, test } from 'vitest';
import { readRows } from '#tools/tables/readRows';
import { readSchemas } from '../protocol/schemas';
import type { Party } from './Battle';
import { checkRecord } from './checkRecord';
import { Dice } from './Dice';
import { hero, monster, relic } from './fighters';
import { makeRecord } from './makeRecord';
import { showRecord } from './showRecord';

const instance = 1001;
const heroes = readRows<{ 英雄ID: string }>('mydb_cardobj_tbl');
const monsters = readRows<{ 怪物ID: string }>('mydb_monster_tbl');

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

test('the sums of two hundred battles hold', () => {
  for (let seed = 1; seed <= 200; seed++) {
    const dice = new Dice(seed);
    const plan = { instance, left: randomParty(dice), right: randomParty(dice), seed };
    expect([seed, ...checkRecord(makeRecord(plan))]).toEqual([seed]);
  }
});

test('a party of twice the level wins', () => {
  const places = [0, 1, 2, 3, 4];
  const five = (level: number) => ({
    fighters: places.map((place) => hero(110104 + 10_000 * place, level, place)),
  });
  for (let seed = 1; seed <= 50; seed++) {
    const [strong, weak] = [five(60), five(20)];
    expect(makeRecord({ instance, left: strong, right: weak, seed }).win).toBe(true);
    expect(makeRecord({ instance, left: weak, right: strong, seed }).win).toBe(false);
  }
});

test('the same seed gives the same battle', () => {
  expect(showRecord()).toEqual(showRecord());
});

test('the record that shows everything is sound and survives its way to the client', () => {
  const record = showRecord();
  expect(checkRecord(record)).toEqual([]);
  const codec = readSchemas();
  const bytes = codec.encode('netData.pbFightResult', { ...record });
  expect(codec.decode('netData.pbFightResult', bytes)).toEqual(record);
});

test('a change of one number is noticed', () => {
  const record = showRecord();
  record.rounds[1]!.allaction!.actions[0]!.castskills!.targets[0]!.maineffect!.finalhp++;
  expect(checkRecord(record)).not.toEqual([]);
});
