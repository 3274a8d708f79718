import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import crossServer from '../features/crossServer';
import mail from '../features/mail';
import ring from '../features/ring';
import { countOf } from '../players/bags';
import { mailboxes } from '../players/letters';
import { lineUps } from '../players/lineUps';
import { ingots, wealthOf } from '../players/wealth';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import { attack, defence, ranked } from './contenders';
import { fightSeries } from './series';

const query = { standing: 0, fight: 2, thumb: 3, ranks: 4, card: 5, box: 6 };
const ticket = 204001;

let guest: Guest;

beforeEach(() => {
  // The cards have always the same.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  clock.set('2024-03-05T12:00+08:00');
  const server = new Sandbox();
  for (const feature of [mail, ring, crossServer]) server.add(feature);
  guest = new Guest(server, 'rich');
});

afterEach(() => {
  vi.restoreAllMocks();
});

/** The answer with that code to a question. */
function ask<T>(code: string, querytype: number, more: object = {}): T {
  guest.ask('31.3', 'pbQueryLeiTai', { querytype, ...more });
  return guest.heard.find(([one]) => one === code)?.[1] as T;
}

const standing = () => ask<netData.pbLeiTaiUI>('31.4', query.standing);
const tickets = () => countOf(guest.player, ticket);

/** Challenges the last one whom the server has offered. */
function fight(): netData.pbLeiTaiQueryFightRet {
  const { rank } = standing().targets.at(-1)!;
  return ask('31.7', query.fight, { parm1: rank });
}

test('a series moves the points of both, is kept with its battles, and can be fought again', () => {
  expect(standing()).toMatchObject({ open: true, myrank: -1, mypoint: 1000, starttime: 0 });
  const { myfinalwin, mypointnew, targetpointold, targetpointnew, myrank } = fight();
  const battles = guest.heard.filter(([code]) => code === '31.8');
  expect(myfinalwin ? mypointnew > 1000 : mypointnew < 1000).toBe(true);
  expect(myfinalwin ? targetpointnew < targetpointold : targetpointnew > targetpointold).toBe(true);
  expect(standing()).toMatchObject({ mypoint: mypointnew, myrank });
  guest.ask('2.5');
  const records = guest.heard.find(([code]) => code === '31.11')?.[1];
  const [series] = (records as netData.pbUpdateLeiTaiRec).newrec!.recs;
  expect(series).toMatchObject({ win: myfinalwin, player1: { finalpoint: mypointnew } });
  expect(series!.fightids).toHaveLength(3);
  expect(series!.fightids.filter(Boolean)).toHaveLength(battles.length);
  guest.ask('31.38', 'pbQueryCrossSvrFightRec', { queryfightid: series!.fightids[0] });
  expect(guest.heard).toMatchObject([['31.39', { thecode: 0, fightresult: { insid: 21001 } }]]);
});

test('five challenges a day are free, the others cost a ticket, and none is taken on a Friday', () => {
  const before = tickets();
  for (let times = 0; times < 6; times++) expect(fight().thecode ?? 0).toBe(0);
  expect(tickets()).toBe(before - 1);
  clock.set('2024-03-08T12:00+08:00');
  expect(standing().open).toBe(false);
  expect(fight().thecode).toBe(1);
});

test('the first card is free, a further one costs ingots, and none is turned twice', () => {
  const { resultid } = fight();
  const turn = (card: number, series = resultid) =>
    ask<netData.pbLeiTaiRandomPrizeRet>('31.14', query.card, { parm1: card, parm2: series });
  const money = () => wealthOf(guest.player, ingots);
  expect(turn(0).thecode ?? 0).toBe(0);
  const paid = money();
  expect([turn(0).thecode, turn(5).thecode, turn(1, resultid + 1).thecode]).toEqual([3, 2, 4]);
  expect(money()).toBe(paid);
  expect(turn(1).thecode ?? 0).toBe(0);
  expect(money()).toBe(paid - 50);
});

test('boxes open once, thumbs-ups go to the first three, and the season pays by places', () => {
  const box = () => ask<netData.pbLeiTaiDayBoxRet>('31.18', query.box, { parm1: 0 }).thecode ?? 0;
  expect(box()).toBe(1);
  fight();
  fight();
  expect([box(), box()]).toEqual([0, 2]);

  const { infos } = ask<netData.pbLeiTaiQueryRankListRet>('31.17', query.ranks);
  const players = infos.filter(({ sinfo }) => sinfo);
  const praise = (row: netData.pbLeiTaiRankSingleInfo | undefined) =>
    ask<netData.pbLeiTaiThumRet>('31.19', query.thumb, { targetonlyid: row!.sinfo!.onlyId });
  expect(praise(players[0])).toMatchObject({ thumtime: 1 });
  expect(praise(players.at(-1)).thecode).toBe(2);

  clock.set('2024-03-10T00:00:10+08:00');
  const letters = [...mailboxes.of(guest.player).letters.values()];
  expect(letters.at(-1)).toMatchObject({ title: '跨服擂台赛季奖励' });
  expect(standing()).toMatchObject({ open: false, endtime: 0 });
});

test.each([
  ['nobody defends', defence, [0, 0], true],
  ['nobody attacks', attack, [2, 2], false],
])('a series in which %s is over without a fight', (_, types, results, won) => {
  const { player } = guest;
  const [rival] = ranked(player.server).filter((one) => typeof one !== 'number');
  const loser = won ? rival! : player;
  for (const type of types) lineUps.of(loser as typeof player)[type]!.units.clear();
  const series = fightSeries(player, rival!, 1);
  expect(series.battles.map(({ resulttype }) => resulttype)).toEqual(results);
  expect(series.won).toBe(won);
});
