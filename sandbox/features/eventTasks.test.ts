import { beforeEach, expect, test } from 'vitest';
import { eventRows } from '../events/rows';
import { eventBonus } from '../events/taskEvents';
import { did } from '../players/deeds';
import { mailboxes } from '../players/letters';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import { day } from '../time/zone';
import events from './events';
import eventTasks from './eventTasks';
import ranks from './ranks';
import takeaway from './takeaway';

const server = new Sandbox();
for (const feature of [events, eventTasks, ranks, takeaway]) server.add(feature);

/** The second week of a cycle of events, in which that of quick battles is open. */
beforeEach(() => clock.set('2024-01-02T12:00+08:00'));

const codesOf = (guest: Guest) => guest.heard.map(([code]) => code);

const stateOf = (guest: Guest, subid: number) => {
  guest.ask('28.21', 'stQueryDetailOAInfo', { mainid: 2, subid });
  return guest.heard.findLast(([code]) => code === '28.22')![1];
};

test('quick battles count for their event while it runs, and more of them can be bought', () => {
  const guest = new Guest(server, 't-tasks');
  did(guest.player, 'dreamFloors', 3);
  expect(codesOf(guest)).not.toContain('28.22');
  guest.heard = [];
  did(guest.player, 'quickHunts', 8);
  expect(codesOf(guest)).toEqual(['13.50', '28.22', '28.10']);
  expect(guest.heard[0]![1]).toEqual({ info: [{ type: 7, num: 8, ver: 1 }] });
  expect(stateOf(guest, 223)).toMatchObject({ dbindexvalue: 8, canAwardBit: 0b11 });
  expect([eventBonus(guest.player, 'quickHunts'), eventBonus(guest.player, 'deliveries')]).toEqual([
    2, 0,
  ]);
  clock.move(6 * day);
  expect(guest.heard.findLast(([code]) => code === '13.50')![1]).not.toMatchObject({
    info: [{ type: 7 }],
  });
  expect(eventBonus(guest.player, 'quickHunts')).toBe(0);
});

test('the ranking goes by what was counted; its places are rewarded by letter, once', () => {
  const [best, idle] = [new Guest(server, 't-best'), new Guest(server, 't-idle')];
  const lettersOf = (guest: Guest) =>
    [...mailboxes.of(guest.player).letters.values()].filter(
      ({ title }) => title === '活动排名奖励',
    );
  did(best.player, 'quickHunts', 1000);
  best.ask('16.1', 'stQueryRank', { _type: 15 });
  const { info } = best.heard.findLast(([code]) => code === '16.2')![1] as netData.stQueryRank_Ret;
  expect(info.length).toBeGreaterThan(20);
  expect(info[0]).toMatchObject({ dwValue: 1000 });
  expect([stateOf(best, 224), stateOf(idle, 224)]).toMatchObject([{ rank: 1 }, { rank: -1 }]);
  clock.move(14 * day);
  expect(lettersOf(best)).toMatchObject([{ goods: '204003_20|202005_10|701002_3000' }]);
  expect(lettersOf(idle)).toEqual([]);
});

test('an event that runs twice ranks each run by itself, and no run of last month', () => {
  clock.set('2023-12-25T12:00+08:00');
  const [early, late] = [new Guest(server, 't-early'), new Guest(server, 't-late')];
  const rewardsOf = ({ player }: Guest) =>
    [...mailboxes.of(player).letters.values()].flatMap(({ title, goods }) =>
      title === '活动排名奖励' ? goods : [],
    );
  const [first] = eventRows.get(417)!.entries;
  did(early.player, 'goldTouches', 1000);
  clock.move(7 * day);
  expect([rewardsOf(early), rewardsOf(late)]).toEqual([[first!.rewards], []]);
  early.ask('28.21', 'stQueryDetailOAInfo', { mainid: 2, subid: 217 });
  expect(early.heard.at(-1)![1]).toMatchObject({ rank: -1, rankvalue: 0 });
  early.close();
  clock.move(21 * day);
  did(late.player, 'goldTouches', 500);
  clock.move(7 * day);
  expect(rewardsOf(late)).toEqual([first!.rewards]);
});

test('deliveries that an event makes cheaper are told after the event', () => {
  const guest = new Guest(server, 't-meals');
  guest.heard = [];
  clock.move(7 * day);
  const codes = codesOf(guest);
  expect(eventBonus(guest.player, 'deliveries')).toBe(20);
  expect(codes.lastIndexOf('9.14')).toBeGreaterThan(codes.lastIndexOf('13.50'));
});

test('an event that is always open rewards its places, too, before it begins anew', () => {
  const { player } = new Guest(server, 'rich-places');
  did(player, 'quickHunts', 1000);
  clock.move(28 * day);
  const titles = [...mailboxes.of(player).letters.values()].map(({ title }) => title);
  expect(titles.filter((title) => title === '活动排名奖励')).toHaveLength(1);
});
