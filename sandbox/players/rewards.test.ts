/*
 * Sends goods and prices through a small feature as a client would and reads the answers in
 * guest.heard. The feature hands the text of a notice to giveAndShow under 2.9 and to pay under
 * 200.1. Each test starts with a fresh sandbox and guest, so the expected totals rest on what a
 * new account owns.
 */
import { beforeEach, expect, test } from 'vitest';
import { Feature } from '../Feature';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { countOf } from './bags';
import './fragments';
import { giveAndShow, pay } from './rewards';
import { gold, level, wealthOf } from './wealth';

const pill = 201001;
const sword = 101001;
/**
 * Differs from the 1 that pay uses by default, so the answer shows that the given code gets
 * through.
 */
const tooPoor = 3;

/** Hands out everything that the message names, or takes it. */
const trader = new Feature()
  .on('2.9', 'stNoticeCode', (player, { thestr }) => giveAndShow(player, thestr))
  .on('200.1', 'stNoticeCode', (player, { thestr }) => pay(player, thestr, tooPoor), '200.2')
  .onReady((player) => player.result('4.1', 0))
  .onReady((player) => player.result('2.1', 0), 'role');

let guest: Guest;

beforeEach(() => {
  const sandbox = new Sandbox();
  sandbox.add(trader);
  guest = new Guest(sandbox, 't1');
});

test('the goods of a reward reach their places, and experience raises the level', () => {
  guest.ask('2.9', 'stNoticeCode', {
    thestr: `${pill}_3|${sword}_2|701001_500|701003_4700|301101_5`,
  });
  // Totals include what the guest had: 20 pills, 128,000 gold, 90 fragments and 40 experience.
  // 4740 less 2130 leaves 2610, less 2460 leaves 150 at level 14.
  expect(guest.heard).toMatchObject([
    ['3.2', { item: { dwBaseID: pill, dwCount: 23 } }],
    ['3.2', { item: { dwBaseID: sword, dwCount: 1 } }],
    ['3.2', { item: { dwBaseID: sword, dwCount: 1 } }],
    ['2.2', { type: 3, finalValue: 128_500 }],
    // Level 12 takes 2130 and level 13 takes 2460.
    ['2.2', { type: 1, changed: 4700, finalValue: 4740 }],
    ['2.2', { type: 1, finalValue: 2610 }],
    ['2.2', { type: 6, finalValue: 13 }],
    ['2.2', { type: 1, finalValue: 150 }],
    ['2.2', { type: 6, finalValue: 14 }],
    ['3.42', { pieceid: 301101, finalcount: 95 }],
    ['28.43', { infos: [{ itemid: pill, itemcount: 3 }, {}, {}, {}, {}] }],
  ]);
  expect(wealthOf(guest.player, level)).toBe(14);
});

test('a price is taken whole or not at all', () => {
  // There are only 20 pills. pay checks the whole price first, so the gold stays too.
  guest.ask('200.1', 'stNoticeCode', { thestr: `701001_1000|${pill}_21` });
  expect(guest.heard).toEqual([['2.6', { maincmd: 200, subcmd: 2, code: tooPoor }]]);
  guest.ask('200.1', 'stNoticeCode', { thestr: `701001_1000|${pill}_20` });
  expect([wealthOf(guest.player, gold), countOf(guest.player, pill)]).toEqual([127_000, 0]);
});

test('the first data of the role goes out before all other', () => {
  guest.ask('2.5');
  expect(guest.heard).toMatchObject([
    ['2.6', { maincmd: 2 }],
    ['2.6', { maincmd: 4 }],
  ]);
});
