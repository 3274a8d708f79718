import { beforeEach, expect, test } from 'vitest';
import { clans, contribute, jobs, masterOf } from '../players/clans';
import { idOf } from '../players/people';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import { day } from '../time/zone';
import clansFeature from './clans';

let sandbox: Sandbox;
let master: Guest;
let loner: Guest;

const home = 7;

beforeEach(() => {
  sandbox = new Sandbox();
  sandbox.add(clansFeature);
  master = new Guest(sandbox, 'rich');
  loner = new Guest(sandbox, 'alone');
});

/** The results that a guest has heard of since his last request. */
const results = ({ heard }: Guest) =>
  heard.filter(([code]) => code === '2.6').map(([, body]) => (body as netData.stNoticeCode).code);

const job = ({ player }: Guest) => clans.of(player)?.members.get(player)?.job;

function enter(guest: Guest): void {
  guest.ask('6.6', 'stCertPlayerApplyInClan', { clanID: home });
  master.ask('6.9', 'stCertSetApplyPlayerInClan', { onlyid: idOf(guest.player) });
}

test('an application waits for an officer, and only one of them can answer', () => {
  loner.ask('6.6', 'stCertPlayerApplyInClan', { clanID: home });
  expect(results(loner)).toEqual([8]);
  loner.ask('6.6', 'stCertPlayerApplyInClan', { clanID: home });
  expect(results(loner)).toEqual([4]);
  const onlyid = idOf(loner.player);
  master.ask('6.9', 'stCertSetApplyPlayerInClan', { onlyid });
  expect(job(loner)).toBe(jobs.member);
  master.ask('6.9', 'stCertSetApplyPlayerInClan', { onlyid });
  expect(results(master)).toEqual([36]);
});

test.each([
  ['is full', 17, 6],
  ['wants a higher level', 13, 67],
  ['does not exist', 99, 5],
])('a clan that %s cannot be joined', (_name, clanID, code) => {
  loner.ask('6.6', 'stCertPlayerApplyInClan', { clanID });
  expect(results(loner)).toEqual([code]);
});

test('whoever gets the job of the master takes it from him', () => {
  enter(loner);
  const onlyId = idOf(loner.player);
  loner.ask('6.16', 'stCertClanChangePower', { onlyId: idOf(master.player), btClanPower: 0 });
  expect(results(loner)).toEqual([43]);
  master.ask('6.16', 'stCertClanChangePower', { onlyId, btClanPower: jobs.master });
  expect([job(master), job(loner)]).toEqual([jobs.member, jobs.master]);
  expect(masterOf(clans.of(master.player)!)).toBe(loner.player);
});

test('after leaving the first time one can join at once, but found only a day later', () => {
  enter(loner);
  contribute(loner.player, clans.of(loner.player)!, 120);
  loner.ask('6.19');
  expect(clans.of(loner.player)).toBeNull();
  const clan = { szClanName: '一叶舟', clanLev: 1 };
  loner.ask('6.2', 'stCertCreatClan', clan);
  expect(results(loner)).toEqual([50]);
  enter(loner);
  // What was earned in one clan is worth as much in the next.
  expect(loner.heard).toContainEqual([
    '6.36',
    { member: expect.objectContaining({ CurrentContribution: 120 }) },
  ]);
  loner.ask('6.19');
  loner.ask('6.6', 'stCertPlayerApplyInClan', { clanID: home });
  expect(results(loner)).toEqual([9]);
  clock.move(day);
  loner.ask('6.2', 'stCertCreatClan', clan);
  expect(results(loner)).toEqual([18]);
  expect(job(loner)).toBe(jobs.master);
});

test('who has left the clan stays without, and others can come when it is gone', () => {
  loner.ask('2.5');
  enter(loner);
  master.ask('6.18', 'stCertClanDelMember', { onlyId: idOf(loner.player) });
  expect(clans.of(loner.player)).toBeNull();
  master.ask('6.53');
  expect(clans.of(master.player)).toBeNull();
  expect(clans.of(new Guest(sandbox, 't1').player)).toBeNull();
});
