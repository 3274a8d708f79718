import { expect, test } from 'vitest';
import { Feature } from '../Feature';
import battles from '../features/battles';
import { PlayerState } from '../PlayerState';
import { sendFight } from '../players/fights';
import { partyOf } from '../players/parties';
import { Sandbox } from '../Sandbox';
import { checkRecord, endOf } from '../testing/checkRecord';
import { Guest } from '../testing/Guest';
import type { Fighter } from './Fighter';
import { enemiesOf } from './instances';
import { fight } from './makeRecord';
import { Wounds } from './Wounds';

/** Battles in it are over after one round. */
const shortest = 25001;
const guards = enemiesOf(1010);

const trips = new PlayerState(() => ({ own: new Wounds(), theirs: new Wounds() }));

/** The party and the guards go on where they have stopped. */
const dungeon = new Feature().on('200.1', null, (player) => {
  const { own, theirs } = trips.of(player);
  const sides = { left: own.of(partyOf(player)), right: theirs.of(guards) };
  const { record, left, right } = fight({ instance: shortest, ...sides });
  sendFight(player, record, () => {
    own.keep(left);
    theirs.keep(right);
    return '';
  });
});

test('both sides go into the next battle with what the last one has left of them', () => {
  const server = new Sandbox();
  for (const feature of [battles, dungeon]) server.add(feature);
  const guest = new Guest(server, 't1');
  const wounded = new Map<string, number>();
  const sides = new Set<boolean>();
  for (let battle = 0; battle < 20 && sides.size !== 1; battle++) {
    guest.ask('200.1');
    const [[, record]] = guest.heard as [[string, netData.pbFightResult]];
    expect(checkRecord(record)).toEqual([]);
    const end = endOf(record);
    sides.clear();
    for (const { tmpid, isplayerteam, cardpos, nowhp, maxhp } of record.carobjs) {
      const who = `${isplayerteam} ${cardpos}`;
      expect([who, nowhp]).toEqual([who, wounded.get(who) ?? maxhp]);
      const { life } = end.get(tmpid)!;
      wounded.set(who, life);
      if (life > 0) sides.add(isplayerteam);
    }
    guest.ask('7.12', 'pbQueryFightResult', {});
  }
  expect(sides.size).toBe(1);
  expect(wounded.size).toBe(5 + guards.fighters.length);
});

test('somebody can be healed, and woken from the dead', () => {
  const wounds = new Wounds();
  const [first, second] = guards.fighters as [Fighter, Fighter];
  wounds.set(first, 0);
  expect(wounds.of(guards).fighters.map(({ place }) => place)).not.toContain(first.place);
  wounds.set(first, 0.5);
  wounds.set(second, wounds.shareOf(second) + 0.3);
  const [woken, healed] = wounds.of(guards).fighters as [Fighter, Fighter];
  expect([woken.health, healed.health]).toEqual([0.5, 1]);
});
