import { beforeEach, expect, test } from 'vitest';
import championship from '../features/championship';
import mail from '../features/mail';
import videos from '../features/videos';
import { mailboxes } from '../players/letters';
import { give } from '../players/rewards';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import { day, zone } from '../time/zone';
import { freeCoins } from './bets';
import {
  bet,
  fight,
  type Moment,
  next,
  now,
  prepare,
  roundOf,
  top4,
  top32,
  trials,
} from './schedule';

const server = new Sandbox();
for (const feature of [mail, championship]) server.add(feature);
const guest = new Guest(server, 'rich');
guest.ask('2.5');

beforeEach(() => {
  goTo(({ round, step }) => round === 0 && step === prepare);
});

const goTo = (isThere: (moment: Moment) => boolean) => clock.move(next(isThere) - clock.now);
const goToStep = (wanted: number, period = trials) =>
  goTo(({ round, step }) => step === wanted && roundOf(round).period === period);

/** The latest message with that code. */
const heard = <T>(code: string) => guest.heard.findLast(([one]) => one === code)?.[1] as T;

function ask<T>(code: string, message?: keyof netData.Messages, body?: object): T {
  guest.ask(code, message, body as never);
  return heard<T>(code);
}

const fightsOf = (period: number) =>
  ask<netData.pbClQueryFightInfo>('16.51', 'pbClQueryFightInfo', { period }).infos;
const placeBet = (betnum: number, betside = 0) =>
  ask<Partial<netData.pbClQueryBet>>('16.56', 'pbClQueryBet', { betnum, betside });

test('winners meet winners, until one is left with the most points', () => {
  goTo(({ round }) => round === 7);
  const places = fightsOf(top32).map(({ group, groupindex }) => `${group}.${groupindex}`);
  expect(new Set(places).size).toBe(28);
  const final = fightsOf(top4).at(-1)!;
  expect(final).toMatchObject({ groupindex: 3, group: 0 });
  const champion = final.winside === 0 ? final.attackername : final.enemyname;
  const winners = fightsOf(top32)
    .filter(({ groupindex }) => groupindex === 7)
    .map((one) => (one.winside === 0 ? one.attackername : one.enemyname));
  expect(winners).toContain(champion);
  const { infos } = ask<netData.pbClQueryChart>('16.50', 'pbClQueryChart', {});
  expect(infos[0]!.name).toBe(champion);
});

test('whoever reaches the level takes part at once', () => {
  const beginner = new Guest(server, 't1');
  const isIn = () => beginner.heard.findLast(([code]) => code === '16.54')?.[1];
  beginner.ask('2.5');
  expect(isIn()).toMatchObject({ isjoin: false });
  give(beginner.player, '701003_5000000');
  expect(isIn()).toMatchObject({ isjoin: true });
});

test('of all championships of a week, that of Sunday evening is rewarded', () => {
  clock.move(7 * day);
  const letters = [...mailboxes.of(guest.player).letters.values()];
  const [letter, ...others] = letters.filter(({ title }) => title === '冠军赛奖励');
  const inChina = new Date((letter!.time + zone) * 1000);
  expect([inChina.getUTCDay(), inChina.getUTCHours(), others]).toEqual([0, 20, []]);
});

test('a bet is taken once, in its time and for coins that are there', () => {
  expect(placeBet(10).errcode).toBe(2);
  goToStep(bet);
  const coins = ask<netData.pbClMyAllBetInfo>('16.57').curbetcoin;
  expect([placeBet(0), placeBet(5, 2), placeBet(coins + 1)].map(({ errcode }) => errcode)).toEqual([
    6, 6, 5,
  ]);
  expect(placeBet(100)).toMatchObject({ curbetcoin: coins - 100 });
  expect(placeBet(100)).toMatchObject({ errcode: 3, curbetcoin: coins - 100 });
});

test('free coins are given once a day, and the next fights have none', () => {
  goToStep(bet);
  const before = ask<netData.pbClMyAllBetInfo>('16.57').curbetcoin;
  guest.ask('16.55');
  expect(heard('2.6')).toMatchObject({ code: 0, parm1: before + freeCoins });
  guest.heard = [];
  goToStep(bet);
  expect(heard('16.58')).toMatchObject({ betinfo: { betinfo: { betnum: 0, gotcoin: true } } });
  guest.ask('16.55');
  expect(heard('2.6')).toMatchObject({ maincmd: 16, subcmd: 55, code: 3 });
  clock.move(day);
  goToStep(bet);
  guest.ask('16.55');
  expect(heard('2.6')).toMatchObject({ code: 0, parm1: before + 2 * freeCoins });
});

test('the bet is paid out after the fight, which can be watched from its beginning', () => {
  goToStep(bet);
  const { curbetcoin } = placeBet(101);
  const [{ fightinfo } = { fightinfo: null }] = ask<netData.pbClMyAllBetInfo>('16.57').betinfos;
  const { fightid } = fightinfo!;
  const watch = () =>
    ask<Partial<netData.pbClQueryFightRecord>>('16.52', 'pbClQueryFightRecord', { fightid });
  expect(watch().errcode).toBe(2);
  goToStep(fight);
  const won = watch().fightrecord!.win;
  guest.heard = [];
  goToStep(prepare);
  expect(heard('16.60')).toMatchObject({ curbetcoin: curbetcoin! + (won ? 151 : 0) });
  goTo(({ round }) => round === 7);
  expect(heard('16.60')).toMatchObject({ curbetcoin: curbetcoin! + (won ? 151 : 0) });
});

test('the hall of videos has finals before the first are fought', () => {
  const hall = new Sandbox();
  for (const feature of [videos, championship]) hall.add(feature);
  const visitor = new Guest(hall, 'new');
  const fightresulttype = 9;
  visitor.ask('2.70', 'pbFightRecordOperate', { opttype: 0, fightresulttype });
  const [, { infos }] = visitor.heard[0] as [string, netData.pbGetFightBriefingCache];
  const stages = infos.map(({ championleagueperiod }) => championleagueperiod);
  expect(stages).toEqual([...Array(3).fill(1), ...Array(28).fill(2)]);
  const recordindex = infos[0]!.fightindex;
  visitor.ask('2.70', 'pbFightRecordOperate', { opttype: 1, fightresulttype, recordindex });
  expect(visitor.heard).toMatchObject([['2.72', { fightrecord: { championleagueperiod: 1 } }]]);
});

test('when the clock is moved by days, no championship is fought that nobody saw', () => {
  goToStep(bet);
  guest.heard = [];
  clock.move(3 * day);
  const rounds = guest.heard.filter(([code]) => code === '16.59');
  expect(rounds.length).toBeLessThan(5 * 7);
  expect(now().round).toBeLessThan(8);
});
