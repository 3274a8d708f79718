import { beforeEach, expect, test } from 'vitest';
import { eventRows } from '../events/rows';
import { countRecharge } from '../players/recharges';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import { day } from '../time/zone';
import eventRecharge from './eventRecharge';
import events from './events';

const server = new Sandbox();
server.add(events);
server.add(eventRecharge);

const recharge = eventRows.get(204)!;

/** The first day of a cycle of events. */
beforeEach(() => clock.set('2023-12-25T12:00+08:00'));

const lastOf = (guest: Guest, wanted: string) =>
  guest.heard.findLast(([code]) => code === wanted)?.[1];

const isOpen = (guest: Guest) => {
  guest.ask('28.11', 'stQueryNewOAUI', { mainid: 2 });
  const { infos } = lastOf(guest, '28.20') as netData.stLeftRedDot;
  return infos.some(({ subid }) => subid === 204);
};

test('events come and go by the calendar; "rich" accounts always have them', () => {
  const [guest, rich] = [new Guest(server, 't-calendar'), new Guest(server, 'rich-calendar')];
  const seen = Array.from({ length: 28 }, () => {
    clock.move(day);
    return [isOpen(guest), isOpen(rich)];
  });
  expect(seen.filter(([open]) => open)).toHaveLength(recharge.days);
  expect(seen.every(([, open]) => open)).toBe(true);
});

test('an event ends when a tester says so, and tells its players', () => {
  const guest = new Guest(server, 'rich-end');
  const set = (time: string) => {
    const query = new URLSearchParams(`username=rich-end&id=204${time}`);
    server.pages['/event']!({ method: 'GET', path: '', query, body: '', host: '' }, server);
  };
  set('&hours=1');
  expect(isOpen(guest)).toBe(true);
  guest.heard = [];
  clock.move(3600);
  expect(lastOf(guest, '28.4')).toMatchObject({ infos: [{ mainid: 4 }] });
  expect(isOpen(guest)).toBe(false);
  guest.ask('28.12', 'stClickOAItem', { mainid: 204, subid: 1 });
  expect(lastOf(guest, '28.12')).toMatchObject({ code: 9 });
  set('&days=1');
  expect(isOpen(guest)).toBe(true);
});

test('an entry is given once, and only to those who have earned it', () => {
  const guest = new Guest(server, 'rich-claims');
  const take = (subid: number, num = 0) => {
    guest.ask('28.12', 'stClickOAItem', { mainid: 204, subid, num });
    return (lastOf(guest, '28.12') as netData.stClickOAItem).code ?? 0;
  };
  expect(take(1)).toBe(12);
  countRecharge(guest.player, 60);
  expect([take(99), take(1, -1), take(1, 2), take(1), take(1)]).toEqual([4, 5, 5, 0, 2]);
});
