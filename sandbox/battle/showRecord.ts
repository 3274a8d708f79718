import type { Party } from './Battle';
import { battleEvents, eventsIn } from './eventsIn';
import { hero, monster, relic } from './fighters';
import { makeRecord } from './makeRecord';

const left: Party = {
  fighters: [
    hero(140104, 45, 0),
    hero(150403, 5, 1, { tier: 3 }),
    hero(110204, 45, 2),
    hero(130403, 45, 3),
    hero(160104, 45, 4),
    hero(120205, 45, 5, { skin: 1202001 }),
  ],
  reserves: [hero(120304, 45, 0), hero(140205, 45, 2, { skin: 1402001 })],
  relic: relic(1, 10, 101),
};

const right: Party = {
  fighters: [
    monster(1000002, 0),
    monster(1000008, 1),
    hero(110206, 45, 2),
    hero(150104, 45, 3),
    hero(110305, 45, 4),
    monster(1000004, 5),
  ],
  reserves: [monster(1000005, 0), monster(1000006, 2), monster(1000003, 5)],
  relic: relic(4, 10),
};

const tries = 2000;

/** A battle between two set parties in which everything happens that a battle can show. */
export function showRecord(instance = 1001): netData.pbFightResult {
  const sides = { left: { ...left, name: '望川客' }, right };
  for (let seed = 1; seed <= tries; seed++) {
    const record = makeRecord({ instance, ...sides, seed });
    if (eventsIn(record).size === battleEvents.length) return record;
  }
  throw new Error('These parties no longer show everything that can happen in a battle');
}
