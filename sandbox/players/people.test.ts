/*
 * Checks that the people of a server look the same from wherever they are asked about: rankings,
 * profiles, fights, relation lists, chat and letters. Two guests, ann and bob, send requests by
 * message code, and the tests compare what each has heard with what the player functions answer
 * directly. The server and both guests are made anew before each test, so names, lists and letters
 * changed in one do not reach the next.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import chat from '../features/chat';
import duels from '../features/duels';
import friends from '../features/friends';
import ring from '../features/ring';
import role from '../features/role';
import settings from '../features/settings';
import { Sandbox } from '../Sandbox';
import { rowsOf } from '../tables';
import { Guest } from '../testing/Guest';
import { mailboxes, sendLetter } from './letters';
import { everybody, findPlayer, idOf, nameOf, nearestTo, powerOf, rankedBy } from './people';
import { listOf, relation } from './relations';

/**
 * These must agree with `relation` in relations.ts, since `btType` travels in messages as a bare
 * number.
 */
const [friend, blocked, applicants, gifts] = [0, 1, 2, 3];
const [privately, world] = [1, 7];

let server: Sandbox;
let ann: Guest;
let bob: Guest;

beforeEach(() => {
  server = new Sandbox();
  for (const feature of [chat, duels, friends, role, settings]) server.add(feature);
  ann = new Guest(server, 'ann');
  // The account is `rich`, so messages name bob `s1.rich`; the ranking test expects him at the
  // very top.
  bob = new Guest(server, 'rich');
});

/**
 * Keeps the order of arrival and gives an empty list for a code that was not heard.
 */
const bodies = (guest: Guest, code: string) =>
  guest.heard.flatMap(([one, body]) => (one === code ? [body] : []));

test('every server has the same people, weaker and stronger than a common player', () => {
  const all = everybody(server);
  // Residents come first in `everybody` and accounts last, so cutting off two leaves the 120
  // residents, to be compared with a server that has no guests.
  expect(all.slice(0, -2).map(nameOf)).toEqual(everybody(new Sandbox()).map(nameOf));
  expect([new Set(all.map(nameOf)).size, new Set(all.map(idOf)).size]).toEqual([122, 122]);
  const ranks = rankedBy(server, (player) => powerOf(player));
  expect(ranks[0]).toBe(bob.player);
  // With 122 people the two limits allow ann the indexes 11 to 111.
  expect(ranks.indexOf(ann.player)).toBeGreaterThan(10);
  expect(ranks.indexOf(ann.player)).toBeLessThan(all.length - 10);
  const [rival] = nearestTo(ann.player) as [typeof ann.player];
  // The nearest in power must stand directly above or below ann in the ranking.
  expect(Math.abs(ranks.indexOf(rival) - ranks.indexOf(ann.player))).toBe(1);
});

test('the dice for new roles know no name that somebody has', () => {
  const words = [...rowsOf('mydb_playername_tbl_utf8').values()];
  const wordsOf = (first: boolean) =>
    words.filter((row) => (row.字库标志 === '1') === first).map((row) => row.字库内容_su8);
  const rolled = wordsOf(true).flatMap((family) => wordsOf(false).map((given) => family + given));
  // Names carry a server mark such as `s1.`, which has to go before they can match rolled ones.
  const own = everybody(server).map((player) => nameOf(player).replace(/^s\d+\./, ''));
  expect(rolled.length).toBeGreaterThan(100);
  expect(own.filter((name) => rolled.includes(name))).toEqual([]);
});

// The players are looked up by functions because this table is built before `beforeEach` has made
// any server. Id 9100 is the resident at index 99, as their ids start at 9001.
test.each([
  ['a resident', () => findPlayer(server, 9100)!],
  ['a player', () => bob.player],
  ['a player who has left', () => bob.player],
])('%s has one power in lists, in the profile and in the fight', (name, find) => {
  if (name.endsWith('left')) bob.drop();
  const other = find();
  const power = powerOf(other);
  ann.ask('2.16', 'stQueryViewRankPlayerEquipInfo', { dwOnlyId: idOf(other) });
  const [profile] = bodies(ann, '2.17') as [netData.stQueryViewRankPlayerEquipInfoRet];
  expect(profile.displayInfo!.simpleinfo!.fightscore[0]).toBe(power);
  ann.ask('29.21', 'pbQueryPlayFight', { taronlyid: idOf(other) });
  // An array matches only at equal length, so exactly one such answer must have come.
  expect(bodies(ann, '29.22')).toMatchObject([{ fightrecord: { rightfightscore: power } }]);
  ann.ask('10.3', 'stRelationAdd', { btType: blocked, szName: nameOf(other) });
  expect(bodies(ann, '10.8')).toMatchObject([{ friendinfo: { dwFightScore: power } }]);
});

test('a player has the power for others that he sees himself', () => {
  bob.ask('2.5');
  const [{ FightScore }] = bodies(bob, '2.10') as [netData.stCertAbility];
  expect(FightScore).toBe(powerOf(bob.player));
});

test('the world has one level, whoever tells of it', () => {
  // `beforeEach` leaves this feature out, so it has to join before bob asks.
  server.add(ring);
  bob.ask('2.5');
  const [{ worldlev }] = bodies(bob, '2.12') as [netData.stCretCharBase];
  expect(bodies(bob, '31.5')).toEqual([{ lev: worldlev }]);
});

test('a blocked player is not heard, wherever he speaks and writes', () => {
  // Clears what ann heard, lets bob both chat and write to her, and returns only the codes that
  // reached her, in order.
  const said = (btChatType: number, dwDestOnlyId = 0) => {
    ann.heard = [];
    bob.ask('2.9', 'stCretChat', { btChatType, szChatMsg: '喂', dwDestOnlyId });
    sendLetter(ann.player, { title: '喂', text: '喂' }, bob.player);
    return ann.heard.map(([code]) => code);
  };
  expect(said(world)).toEqual(['2.9', '8.4']);
  ann.ask('10.3', 'stRelationAdd', { btType: blocked, szName: 's1.rich' });
  // Counted after the block; the letter from the first round is already in it.
  const letters = mailboxes.of(ann.player).letters.size;
  expect([said(world), said(privately, idOf(ann.player))]).toEqual([[], []]);
  expect(mailboxes.of(ann.player).letters.size).toBe(letters);
  bob.ask('10.3', 'stRelationAdd', { btType: friend, szName: 's1.ann' });
  bob.ask('29.21', 'pbQueryPlayFight', { taronlyid: idOf(ann.player) });
  // The last `said` emptied the list, so this covers just bob's friend request and his fight
  // against ann.
  expect(ann.heard).toEqual([]);
});

test('all who are recommended can be asked after one of them; friends write once a day', () => {
  // Has to come before the requests, so that timers they start run on the fake clock.
  vi.useFakeTimers();
  const letters = () => mailboxes.of(ann.player).letters.size;
  const before = letters();
  ann.ask('10.28');
  const [{ _infos: recommended }] = bodies(ann, '10.29') as [netData.stReturnRecommendRelation];
  const friendsOf = () => listOf(ann.player, relation.friends).size;
  const known = friendsOf();
  for (const name of [recommended[0]!.szName, '']) {
    ann.ask('10.30', 'stAddRelationFromRecommend', { name });
    vi.advanceTimersByTime(5000);
  }
  // The second request must add all the others and not count the first one again.
  expect(friendsOf() - known).toBe(recommended.length);
  for (let login = 0; login < 3; login++) {
    ann.ask('2.5');
    vi.advanceTimersByTime(60_000);
  }
  // The count began before the recommendations, and some three minutes pass on the fake clock: 2 ×
  // 5 s and 3 × 60 s. Three logins within them may bring one letter in total.
  expect(letters() - before).toBe(1);
  vi.useRealTimers();
});

test('a letter lists everything once', () => {
  sendLetter(ann.player, { title: '奖励', text: '', goods: '701001_100|201001_1|701001_20' });
  const letter = [...mailboxes.of(ann.player).letters.values()].at(-1);
  // Amounts of the same goods are added up, 100 + 20 = 120, and stay where those goods first
  // stood.
  expect(letter?.goods).toBe('701001_120|201001_1');
});

test('a friend with a new name still gets gifts', () => {
  bob.ask('10.3', 'stRelationAdd', { btType: friend, szName: 's1.ann' });
  ann.ask('10.3', 'stRelationAdd', { btType: applicants, szName: 's1.rich' });
  // A resident bears this name already, so the only answer may be code 6.
  ann.ask('2.55', 'stQueryChangeName', { newname: '沈青梧' });
  expect(ann.heard).toEqual([['2.56', { thecode: 6 }]]);
  bob.heard = [];
  ann.ask('2.55', 'stQueryChangeName', { newname: '小安' });
  // The old entry must go before the new one comes, because clients know list entries by name. Bob
  // has ann in one list, hence one pair of messages.
  expect(bob.heard).toMatchObject([
    ['10.9', { btType: friend, szName: 's1.ann' }],
    ['10.8', { btType: friend, friendinfo: { szName: 's1.小安' } }],
  ]);
  ann.heard = [];
  // The gift is addressed by the new name, which works because lists hold players and compare
  // their present names.
  bob.ask('10.4', 'stGiveGiftsToFriends', { sznames: ['s1.小安'] });
  expect(bodies(ann, '10.8')).toMatchObject([{ btType: gifts, friendinfo: { szName: 's1.rich' } }]);
});
