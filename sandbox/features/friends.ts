import { DailyState } from '../DailyState';
import { Feature, type WebRequest } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { did } from '../players/deeds';
import { sendLetter } from '../players/letters';
import { bringStranger, everybody, neighbours, type Person, personOf } from '../players/people';
import {
  enter,
  leave,
  listOf,
  type Relation,
  relation,
  relations,
  rowOf,
  sendList,
} from '../players/relations';
import { give } from '../players/rewards';
import { markedName } from '../players/roles';
import { tell as say } from '../players/talk';
import { refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { constantOf } from '../tables';

const { friends, blocked, applicants, gifts } = relation;

/** Channels of the chat. */
const [privately, world] = [1, 7];

/** Results of what players do with their relations. */
const tooManyFriends = 2;
const isBlocked = 4;
const unknown = 5;
const friendAlready = 6;
const noFriend = 7;
const notBlocked = 8;
const blockedAlready = 9;
const noApplicant = 10;
const oneself = 11;
const blocksOneself = 12;
const noGiftsToTake = 14;
const noGift = 15;
const giftTaken = 16;
const noGiftsToGive = 17;
const givenAlready = 18;
const giftGiven = 19;

/** What a friend's client hears of. */
const event = { befriended: 3, lost: 4, blocked: 5, unblocked: 6 };

const gift = '701004_10';

/** Milliseconds until a neighbour answers, and until one thinks of the player by himself. */
const thinking = 1500;
const firstVisit = 20_000;

/** Who has got a gift, and how many the player has taken. */
const giftsOfDay = new DailyState(() => ({ given: [] as string[], taken: 0 }));

const visits = new PlayerState<{ timer: NodeJS.Timeout | null }>(() => ({ timer: null }));

/** Players read names without the mark of their server, and write them so. */
function find(player: Player, name: string): Person {
  const names = [name, markedName(name)];
  return everybody(player).find((person) => names.includes(person.name)) ?? refuse(unknown);
}

function tell(player: Player, onlineState: number, { name, id }: Person): void {
  player.send('10.27', 'stUpadateRelationState', { onlineState, szName: name, dwOnlyId: id });
}

function sendGifts(player: Player): void {
  const { given, taken } = giftsOfDay.of(player);
  player.send('10.7', 'stSyncGiftLog', { Give: given.length, Recieve: taken, names: given });
}

// ---- friends ----

function add(player: Player, { btType, szName }: netData.stRelationAdd): void {
  if (btType === applicants) accept(player, szName);
  else if (btType === blocked) block(player, find(player, szName));
  else ask(player, find(player, szName));
}

function ask(player: Player, person: Person): void {
  if (person.player === player) refuse(oneself);
  if (listOf(player, friends).has(person.name)) refuse(friendAlready);
  if (listOf(player, blocked).has(person.name)) refuse(isBlocked);
  if (listOf(player, friends).size >= constantOf(29)) refuse(tooManyFriends);
  player.result('10.3', 0);
  if (person.player) {
    const me = personOf(player);
    if (!listOf(person.player, blocked).has(me.name)) enter(person.player, applicants, me);
    return;
  }
  setTimeout(() => befriend(player, person), thinking).unref();
}

function accept(player: Player, name: string): void {
  const person = listOf(player, applicants).get(name) ?? refuse(noApplicant);
  if (listOf(player, friends).size >= constantOf(29)) refuse(tooManyFriends);
  leave(player, applicants, name);
  befriend(player, person);
}

function befriend(player: Player, person: Person): void {
  enter(player, friends, person);
  tell(player, event.befriended, person);
  did(player, 'friends');
  if (!person.player) return;
  const me = personOf(player);
  enter(person.player, friends, me);
  tell(person.player, event.befriended, me);
  did(person.player, 'friends');
}

function block(player: Player, person: Person): void {
  if (person.player === player) refuse(blocksOneself);
  if (listOf(player, blocked).has(person.name)) refuse(blockedAlready);
  part(player, person);
  leave(player, applicants, person.name);
  enter(player, blocked, person);
  tell(player, event.blocked, person);
}

/** Whoever is left hears of it too. */
function part(player: Player, person: Person): boolean {
  if (!leave(player, friends, person.name)) return false;
  const me = personOf(player);
  if (person.player && leave(person.player, friends, me.name)) tell(person.player, event.lost, me);
  return true;
}

function remove(player: Player, { btType, szName }: netData.stRelationDelete): void {
  const person = listOf(player, btType as Relation).get(szName);
  if (btType === friends) {
    if (!person) refuse(noFriend);
    part(player, person);
    tell(player, event.lost, person);
  } else if (btType === blocked) {
    if (!person) refuse(notBlocked);
    leave(player, blocked, szName);
    tell(player, event.unblocked, person);
  } else if (!leave(player, applicants, szName)) refuse(noApplicant);
}

function answerAll(player: Player, { nType }: netData.stRelationVerifyOperate): void {
  const names = [...listOf(player, applicants).keys()];
  if (names.length === 0) refuse(noApplicant);
  for (const name of names) {
    if (nType === 1) accept(player, name);
    else leave(player, applicants, name);
  }
}

// ---- recommendations ----

function strangers(player: Player): Person[] {
  const known = [friends, blocked, applicants].flatMap((type) => [...listOf(player, type).keys()]);
  return everybody(player).filter(
    (person) => person.player !== player && !known.includes(person.name),
  );
}

function recommend(player: Player): void {
  const _infos = strangers(player).map((person) => rowOf(player, person));
  player.send('10.29', 'stReturnRecommendRelation', { _infos });
}

function addRecommended(player: Player, { name }: netData.stAddRelationFromRecommend): void {
  for (const person of name ? [find(player, name)] : strangers(player)) ask(player, person);
}

// ---- gifts ----

function giveGifts(player: Player, { sznames }: netData.stGiveGiftsToFriends): void {
  const { given } = giftsOfDay.of(player);
  for (const name of sznames) {
    const friend = listOf(player, friends).get(name) ?? refuse(noFriend);
    if (given.includes(name)) refuse(givenAlready);
    if (given.length >= constantOf(32)) refuse(noGiftsToGive);
    given.push(name);
    if (friend.player) enter(friend.player, gifts, personOf(player));
  }
  sendGifts(player);
  player.result('10.4', giftGiven);
}

function takeGifts(player: Player, { sznames }: netData.stRecieveGifts): void {
  const state = giftsOfDay.of(player);
  for (const name of sznames) {
    if (state.taken >= constantOf(34)) refuse(noGiftsToTake);
    if (!leave(player, gifts, name)) refuse(noGift);
    state.taken++;
    give(player, gift);
  }
  sendGifts(player);
  player.result('10.5', giftTaken);
}

// ---- neighbours ----

/** Somebody wants to be a friend, a friend sends a gift, and another one writes. */
function visit(player: Player): void {
  const [stranger] = strangers(player).filter((person) => !person.player);
  if (stranger) enter(player, applicants, stranger);
  const [friend] = neighbours.filter(({ name }) => listOf(player, friends).has(name));
  if (!friend) return;
  tell(player, 1, friend);
  enter(player, gifts, friend);
  sendLetter(player, {
    from: friend.name,
    title: '路过你家门口',
    text: '见你不在，留下些{c:c0522d 点心}，记得趁热吃。',
    goods: '201001_1',
  });
}

function greet(player: Player): void {
  for (const type of [friends, blocked, applicants, gifts]) sendList(player, type);
  sendGifts(player);
  const state = visits.of(player);
  if (state.timer) clearTimeout(state.timer);
  state.timer = setTimeout(() => visit(player), firstVisit).unref();
}

/**
 * Lets somebody of any name apply, bring a gift, and say and write the same:
 * `/meet?username=t1&name=...`.
 */
function meet({ query }: WebRequest, sandbox: Sandbox): string {
  const player = sandbox.player(query.get('username') ?? '');
  if (!player.session) return 'This account is not in the game.';
  const name = query.get('name') ?? '';
  const stranger = bringStranger(player, name);
  enter(player, applicants, stranger);
  enter(player, gifts, stranger);
  say([player], stranger, { btChatType: world, szChatMsg: name });
  say([player], stranger, {
    btChatType: privately,
    szChatMsg: name,
    dwDestOnlyId: personOf(player).id,
  });
  sendLetter(player, { from: name, title: name, text: name });
  return 'Met.';
}

/** Friends and others whom the player knows. */
export default new Feature()
  .onReady(greet)
  .on('10.1', 'stRelationGetList', (player, { btType }) => {
    if (btType in relations.of(player)) sendList(player, btType as Relation);
    // Another day may have begun since the player came.
    sendGifts(player);
  })
  .on('10.3', 'stRelationAdd', add)
  .on('10.4', 'stGiveGiftsToFriends', giveGifts)
  .on('10.5', 'stRecieveGifts', takeGifts)
  .on('10.23', 'stRelationDelete', remove)
  .on('10.28', null, recommend)
  .on('10.30', 'stAddRelationFromRecommend', addRecommended)
  .on('10.32', 'stRelationVerifyOperate', answerAll)
  .onWeb('/meet', meet);
