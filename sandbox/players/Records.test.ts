/*
 * Checks how kept battles are listed, watched, liked, shared and collected, through the messages
 * that guests send and hear. The battles come from a duel that is asked for, or straight from a
 * `Records` that the test makes; the same requests reach both by number. Counts and collections
 * carry over within a test, so the order of the requests matters.
 */
import { beforeEach, expect, test } from 'vitest';
import { enemiesOf } from '../battle/instances';
import { makeRecord } from '../battle/makeRecord';
import duels from '../features/duels';
import videos from '../features/videos';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { partyOf } from './parties';
import { idOf } from './people';
import { Records } from './Records';

const [list, watch, like, share, collect, drop, unknown] = [0, 1, 2, 3, 4, 5, 9];
const [hot, duel, collection] = [-1, 18, -2];

let server: Sandbox;
let ann: Guest;
let bob: Guest;

beforeEach(() => {
  // Battles are numbered from 1 on each server, so the numbers expected below need a new one for
  // each test.
  server = new Sandbox();
  for (const feature of [duels, videos]) server.add(feature);
  [ann, bob] = ['ann', 'bob'].map((account) => new Guest(server, account)) as [Guest, Guest];
});

function ask(guest: Guest, opttype: number, fightresulttype: number, recordindex = 0) {
  guest.ask('2.70', 'pbFightRecordOperate', { opttype, fightresulttype, recordindex });
  return guest.heard[0];
}

test('a duel is in the lists for everybody, and can be watched again', () => {
  ann.ask('29.21', 'pbQueryPlayFight', { taronlyid: idOf(bob.player) });
  const [, { fightrecord }] = ann.heard[0] as [string, netData.pbQueryPlayFightRet];
  const winside = fightrecord!.win ? 0 : 1;
  // `toMatchObject` compares the lengths of arrays, so five empty objects ask for a team of five
  // and for nothing else about it.
  const leftPlayer = { name: 's1.ann', fightobjs: Array(5).fill({}) };
  const brief = { fightindex: 1, winside, replaycount: 0, leftPlayer, rightPlayer: { level: 12 } };
  expect(ask(bob, list, duel)).toMatchObject(['2.71', { infos: [brief] }]);
  expect(ask(bob, watch, duel, 1)).toEqual(['2.72', { recordindex: 1, fightrecord }]);
  expect(ask(ann, list, hot)).toMatchObject(['2.71', { infos: [{ ...brief, replaycount: 1 }] }]);
  expect(ask(ann, list, 2)).toMatchObject(['2.71', { infos: [] }]);
});

test.each([
  ['a forgotten battle', watch, 1],
  ['something unknown', unknown, 2],
])('%s is refused', (_name, operation, errcode) => {
  expect(ask(ann, operation, duel, 99)).toMatchObject(['2.73', { opttype: operation, errcode }]);
});

test('a video is liked once a day, collected once, and shared with everybody', () => {
  ann.ask('29.21', 'pbQueryPlayFight', { taronlyid: idOf(bob.player) });
  // Each operation that is repeated is refused the second time: 8 for liking, 6 for collecting, 7
  // for dropping.
  const results = [like, like, collect, collect, drop, drop, share].map((operation) => {
    const [, body] = ask(bob, operation, duel, 1) as [string, netData.pbFightRecordOptRet];
    return body.errcode;
  });
  // Without a channel nothing is shared.
  expect(results).toEqual([0, 8, 0, 6, 0, 7, 2]);
  ann.heard = [];
  const world = { opttype: share, fightresulttype: duel, recordindex: 1, chattype: 7 };
  bob.ask('2.70', 'pbFightRecordOperate', world);
  const line = { btChatType: 7, chatspecialtype: 1, i64parm1: 1, i32parm1: duel };
  expect(ann.heard).toMatchObject([['2.9', line]]);
  const [, { infos }] = ask(bob, list, duel) as [string, netData.pbGetFightBriefingCache];
  // Neither the refused second like nor the share without a channel was counted, so both stand at
  // 1.
  expect(infos).toMatchObject([{ thumbupcount: 1, sharecount: 1 }]);
  expect(ask(bob, list, collection)).toMatchObject(['2.71', { infos: [] }]);
});

test('a video that somebody has collected can be watched for ever', () => {
  const records = new Records(22, 1);
  const fight = () =>
    makeRecord({ instance: 1001, left: partyOf(ann.player), right: enemiesOf(1001) });
  const { id } = records.keep(server, fight()).battles[0]!;
  // There is room for one entry, so the next `keep` deletes this battle from the archive. It has
  // to be collected before that; once dropped, it is forgotten.
  ask(ann, collect, 22, id);
  records.keep(server, fight());
  expect(ask(bob, watch, 22, id)).toMatchObject(['2.72', { recordindex: id }]);
  ask(ann, drop, 22, id);
  expect(ask(ann, watch, 22, id)).toMatchObject(['2.73', { errcode: 1 }]);
});

test('the latest series of a player are kept, with what the feature notes of them', () => {
  const records = new Records<{ points: number }>(21, 2);
  const won = (guest: Guest) =>
    makeRecord({ instance: 1001, left: partyOf(guest.player), right: enemiesOf(1001) });
  // Three series of two battles get the numbers 1 and 2, 3 and 4, 5 and 6, with their index as
  // points. Only two series fit, so the first goes with both its battles: number 2 is refused, 6
  // can be watched.
  const [first] = [ann, bob, ann].map((guest, points) =>
    records.keep(server, [won(guest), won(guest)], { points }),
  );
  expect(records.of(server).map(({ note }) => note.points)).toEqual([2, 1]);
  expect(records.of(server, bob.player)).toMatchObject([{ battles: [{ id: 3 }, { id: 4 }] }]);
  expect(ask(ann, watch, 21, first!.battles[1]!.id)).toMatchObject(['2.73', { errcode: 1 }]);
  expect(ask(ann, watch, 21, 6)).toMatchObject(['2.72', {}]);
});
