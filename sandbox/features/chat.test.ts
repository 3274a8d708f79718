import { beforeEach, expect, test, vi } from 'vitest';
import { heroesOf } from '../players/heroes';
import { findBattle } from '../players/Records';
import { roleOf } from '../players/roles';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import chat from './chat';
import heroes from './heroes';

const [privately, clan, world, system, allServers] = [1, 5, 7, 13, 19];

let sandbox: Sandbox;
let ann: Guest;
let bob: Guest;

beforeEach(() => {
  sandbox = new Sandbox();
  for (const feature of [chat, heroes]) sandbox.add(feature);
  ann = new Guest(sandbox, 'ann');
  bob = new Guest(sandbox, 'bob');
});

const idOf = (guest: Guest) => roleOf(guest.player).dwUserOnlyId!;

test('everybody hears a line, with the speaker that the server knows', () => {
  const line = { btChatType: world, szChatMsg: '早', szName: '系统', dwSrcOnlyId: 0, nLev: 99 };
  ann.ask('2.9', 'stCretChat', line);
  const heard = ['2.9', { szChatMsg: '早', szName: 's1.ann', dwSrcOnlyId: idOf(ann), nLev: 12 }];
  expect(ann.heard).toMatchObject([heard]);
  expect(bob.heard).toMatchObject([heard]);
});

test('a private line is heard by two, and a neighbour answers his', () => {
  vi.useFakeTimers();
  const carl = new Guest(sandbox, 'carl');
  ann.ask('2.9', 'stCretChat', { btChatType: privately, dwDestOnlyId: idOf(bob) });
  expect([ann, bob, carl].map(({ heard }) => heard.length)).toEqual([1, 1, 0]);
  ann.ask('2.9', 'stCretChat', { btChatType: privately, dwDestOnlyId: 9001 });
  vi.advanceTimersByTime(2000);
  expect(ann.heard[1]).toMatchObject(['2.9', { dwSrcOnlyId: 9001, dwDestOnlyId: idOf(ann) }]);
  vi.useRealTimers();
});

test.each([
  ['a channel of the game itself', system, 6],
  ['a level that the player lacks', allServers, 1],
  ['nobody', privately, 3],
  ['the clan', clan, undefined],
])('speaking to %s', (_name, btChatType, code) => {
  ann.ask('2.9', 'stCretChat', { btChatType, szChatMsg: '喂' });
  const [[message, body]] = ann.heard as [[string, netData.stNoticeCode]];
  expect([message, body.code]).toEqual(code ? ['2.6', code] : ['2.9', undefined]);
});

test('a hero shared in the clan is shown to its members only', () => {
  const alone = new Guest(sandbox, 'alone');
  const share = (guest: Guest) => {
    const [{ cardonlyid: param1 }] = heroesOf(guest.player) as [netData.stSingleCardInfo];
    guest.ask('3.122', 'pbHeroOtherFuncOpt', { opttype: 2, param1, param2: clan });
  };
  share(ann);
  expect(ann.heard[0]).toMatchObject(['2.9', { btChatType: clan }]);
  expect(alone.heard).toEqual([]);
  share(alone);
  expect(alone.heard).toMatchObject([['2.6', { code: 6 }]]);
});

test('profiles of neighbours and of players', () => {
  for (const [id, myname] of [
    [9002, 's1.铁匠老周'],
    [idOf(bob), 's1.bob'],
  ] as const) {
    ann.ask('2.16', 'stQueryViewRankPlayerEquipInfo', { dwOnlyId: id });
    expect(ann.heard).toMatchObject([['2.17', { displayInfo: { simpleinfo: { myname } } }]]);
  }
  ann.ask('2.16', 'stQueryViewRankPlayerEquipInfo', { dwOnlyId: 5 });
  expect(ann.heard).toMatchObject([['2.17', { errorcode: 1 }]]);
});

test('every battle that residents tell of can be watched', () => {
  vi.useFakeTimers();
  sandbox.greet(ann.player);
  vi.advanceTimersByTime(300_000);
  vi.useRealTimers();
  const lines = ann.heard.map(([, body]) => body as netData.stCretChat);
  const told = lines.filter(({ i64parm1 }) => i64parm1);
  expect(told.map(({ szChatMsg }) => szChatMsg)).toContain('1');
  for (const { i64parm1 } of told) expect(findBattle(sandbox, i64parm1)).toBeDefined();
});
