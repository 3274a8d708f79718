/*
 * Keeps the lists of friends, blocked players, applicants and gifts, and lets residents act as
 * other players in them. Requests find somebody by name, check the lists and then change them
 * through enter and leave, and a friendship is always entered and ended on both sides here. Gifts
 * given and taken are counted for each day, apart from the lists. Two things happen on timers: a
 * resident's answer to a request, and one visit a day after the player comes in.
 */
import { ChatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/chat/ChatType';
import { Feature, type WebRequest } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { did } from '../players/deeds';
import { sendLetter } from '../players/letters';
import { everybody, idOf, nameOf, nearestTo } from '../players/people';
import { Resident } from '../players/Resident';
import {
  enter,
  hears,
  inList,
  leave,
  listOf,
  type Relation,
  relation,
  relations,
  rowOf,
  sendList,
} from '../players/relations';
import { bringStranger, residents } from '../players/residents';
import { give } from '../players/rewards';
import { markedName } from '../players/roles';
import { tell as say } from '../players/talk';
import { refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { constantOf } from '../tables';
import { Limit } from '../time/Limit';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';

const { friends, blocked, applicants, gifts } = relation;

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

/** How many players are recommended at once, and who was the last time. */
const recommendations = 8;
/**
 * Read both to avoid repeating the last recommendations and to know who is meant when the player
 * asks them all.
 */
const recommended = new PlayerState(() => new Set<Player>());

/** Milliseconds until a resident answers, and until one thinks of the player by himself. */
const thinking = 1500;
const firstVisit = 20_000;

/** Who has got a gift today, and how many the player has taken. */
const givenTo = new PeriodState(daily, () => new Set<Player>());
const giftsTaken = new Limit(daily);

/**
 * The timer is kept so that coming in again can replace it.
 */
const visits = new PlayerState<{ timer: NodeJS.Timeout | null }>(() => ({ timer: null }));
const today = new PeriodState(daily, () => ({ hasGuests: true }));

/** Players read names without the mark of their server, and write them so. */
function find(player: Player, name: string): Player {
  // The name is tried as it was written and with the mark, so either form finds the player.
  const names = [name, markedName(name)];
  return everybody(player.server).find((one) => names.includes(nameOf(one))) ?? refuse(unknown);
}

/**
 * The state tells the client what has happened, and the name and id tell it with whom.
 */
function tell(player: Player, onlineState: number, other: Player): void {
  const who = { szName: nameOf(other), dwOnlyId: idOf(other) };
  player.send('10.27', 'stUpadateRelationState', { onlineState, ...who });
}

function sendGifts(player: Player): void {
  const names = [...givenTo.of(player)].map(nameOf);
  const Recieve = giftsTaken.used(player);
  player.send('10.7', 'stSyncGiftLog', { Give: names.length, Recieve, names });
}

// ---- friends ----

function add(player: Player, { btType, szName }: netData.stRelationAdd): void {
  // Adding to the applicants means accepting one who already applied; any type other than
  // applicants and blocked is a request for friendship.
  if (btType === applicants) accept(player, szName);
  else if (btType === blocked) block(player, find(player, szName));
  else askAll(player, [find(player, szName)]);
}

/** However many are asked, the player hears of it once. */
function askAll(player: Player, others: Iterable<Player>): void {
  for (const other of others) ask(player, other);
  player.result('10.3', 0);
}

/**
 * Real players get the asker among their applicants and decide for themselves, while a resident
 * agrees after a pause. If the other does not hear the player, nothing is entered and no refusal
 * follows.
 */
function ask(player: Player, other: Player): void {
  if (other === player) refuse(oneself);
  if (listOf(player, friends).has(other)) refuse(friendAlready);
  if (listOf(player, blocked).has(other)) refuse(isBlocked);
  if (listOf(player, friends).size >= constantOf(29)) refuse(tooManyFriends);
  // The timer is unreferenced, so a waiting answer does not keep the process alive.
  if (other instanceof Resident) setTimeout(() => befriend(player, other), thinking).unref();
  else if (hears(other, player)) enter(other, applicants, player);
}

function accept(player: Player, name: string): void {
  const other = inList(player, applicants, name) ?? refuse(noApplicant);
  // The limit is checked before the applicant leaves the list, so with a full list of friends he
  // goes on waiting.
  if (listOf(player, friends).size >= constantOf(29)) refuse(tooManyFriends);
  leave(player, applicants, other);
  befriend(player, other);
}

function befriend(player: Player, other: Player): void {
  // Two requests to the same resident can both be waiting; the second must not announce or count
  // the friendship again.
  if (listOf(player, friends).has(other)) return;
  // Each side gets the other in its list, hears of it, and has the deed counted.
  for (const [one, friend] of [
    [player, other],
    [other, player],
  ] as const) {
    enter(one, friends, friend);
    tell(one, event.befriended, friend);
    did(one, 'friends');
  }
}

function block(player: Player, other: Player): void {
  if (other === player) refuse(blocksOneself);
  if (listOf(player, blocked).has(other)) refuse(blockedAlready);
  // The friendship ends on both sides and a waiting application goes before the block is entered,
  // so nobody stands among the blocked and the friends at once.
  part(player, other);
  leave(player, applicants, other);
  enter(player, blocked, other);
  tell(player, event.blocked, other);
}

/** Whoever is left hears of it too. */
function part(player: Player, other: Player): void {
  leave(player, friends, other);
  // The other hears of it only if the player really stood in his list, since block also comes here
  // for people who were no friends.
  if (leave(other, friends, player)) tell(other, event.lost, player);
}

function remove(player: Player, { btType, szName }: netData.stRelationDelete): void {
  // Only these three lists can be edited so; the type of the gifts, for instance, is refused as
  // unknown.
  const type = [friends, blocked, applicants].find((one) => one === btType) ?? refuse(unknown);
  // The same failure, a name that is not in the list, has its own result for each list.
  const missing = { [friends]: noFriend, [blocked]: notBlocked, [applicants]: noApplicant };
  const other = inList(player, type, szName) ?? refuse(missing[type]);
  if (type === friends) {
    // This tells only the other side, so the player's own message follows here.
    part(player, other);
    tell(player, event.lost, other);
  } else {
    leave(player, type, other);
    if (type === blocked) tell(player, event.unblocked, other);
  }
}

/**
 * An nType of 1 accepts all applicants, and any other value dismisses them.
 */
function answerAll(player: Player, { nType }: netData.stRelationVerifyOperate): void {
  // The list is copied because both answers take people out of it during the loop. If the friends
  // are full after three of five, the refusal ends the loop and the last two stay applicants.
  const all = [...listOf(player, applicants)];
  if (all.length === 0) refuse(noApplicant);
  for (const one of all) {
    if (nType === 1) accept(player, nameOf(one));
    else leave(player, applicants, one);
  }
}

// ---- recommendations ----

/** Those who stand in none of the lists, and whose strength is like the player's first. */
function strangers(player: Player): Player[] {
  // Applicants count as known too, so nobody who already waits for an answer is recommended.
  const known = [friends, blocked, applicants].flatMap((type) => [...listOf(player, type)]);
  return nearestTo(player).filter((one) => !known.includes(one));
}

/** Others than the last time. */
function recommend(player: Player): void {
  const before = recommended.of(player);
  // Only the last selection is left out, not earlier ones. With the same ten strangers, the first
  // call shows eight, the second the remaining two, and the third those eight again.
  const fresh = strangers(player).filter((one) => !before.has(one));
  const next = new Set(fresh.slice(0, recommendations));
  recommended.set(player, next);
  player.send('10.29', 'stReturnRecommendRelation', { _infos: [...next].map(rowOf) });
}

function addRecommended(player: Player, { name }: netData.stAddRelationFromRecommend): void {
  const asked = recommended.of(player);
  // Without a name, all who were recommended last are asked. They are filtered through strangers
  // again, because one who has become a friend or been blocked since would make ask refuse and
  // stop the others.
  askAll(player, name ? [find(player, name)] : strangers(player).filter((one) => asked.has(one)));
}

// ---- gifts ----

function giveGifts(player: Player, { sznames }: netData.stGiveGiftsToFriends): void {
  const given = givenTo.of(player);
  for (const name of sznames) {
    const friend = inList(player, friends, name) ?? refuse(noFriend);
    // The set of the day serves twice: it stops a second gift to the same friend, and its size is
    // held against the daily limit.
    if (given.has(friend)) refuse(givenAlready);
    if (given.size >= constantOf(32)) refuse(noGiftsToGive);
    given.add(friend);
    // The gift is an entry for the giver in the friend's list, and becomes goods only when the
    // friend takes it.
    enter(friend, gifts, player);
  }
  sendGifts(player);
  player.result('10.4', giftGiven);
}

function takeGifts(player: Player, { sznames }: netData.stRecieveGifts): void {
  for (const name of sznames) {
    const giver = inList(player, gifts, name) ?? refuse(noGift);
    // The daily use is counted before the gift leaves the list, so a gift beyond the limit stays
    // there for another day.
    giftsTaken.use(player, constantOf(34), noGiftsToTake);
    leave(player, gifts, giver);
    give(player, gift);
  }
  sendGifts(player);
  player.result('10.5', giftTaken);
}

// ---- residents ----

/** Once a day somebody wants to be a friend, a friend sends a gift, and another one writes. */
function visit(player: Player): void {
  if (!today.of(player).hasGuests) return;
  // Cleared before anything is sent, so coming in again on the same day brings no second visit.
  today.of(player).hasGuests = false;
  // Takes the first resident in the order of strangers, so somebody of like strength is preferred.
  const stranger = strangers(player).find((one) => one instanceof Resident);
  if (stranger) enter(player, applicants, stranger);
  // The gift and the letter both need a resident who is already a friend; without one, the day
  // brings an application at most.
  const friend = residents.of(player.server).find((one) => listOf(player, friends).has(one));
  if (!friend) return;
  tell(player, 1, friend);
  enter(player, gifts, friend);
  const text = '见你不在，留下些点心和一个红包，记得趁热吃。';
  sendLetter(player, { title: '路过你家门口', text, goods: '201017_1|202007_1' }, friend);
}

function greet(player: Player): void {
  for (const type of [friends, blocked, applicants, gifts]) sendList(player, type);
  sendGifts(player);
  const state = visits.of(player);
  // Without this, a player who comes in twice within the delay would have two visits waiting.
  if (state.timer) clearTimeout(state.timer);
  state.timer = setTimeout(() => visit(player), firstVisit).unref();
}

/**
 * Lets somebody of any name apply, bring a gift, and say and write the same:
 * `/meet?username=t1&name=...`.
 */
function meet({ query }: WebRequest, sandbox: Sandbox): string {
  const player = sandbox.player(query.get('username') ?? '');
  // Only a player who is in the game can be met, as the messages below go to his client at once.
  if (!player.session) return 'This account is not in the game.';
  const name = query.get('name') ?? '';
  const stranger = bringStranger(sandbox, name);
  enter(player, applicants, stranger);
  enter(player, gifts, stranger);
  say([player], stranger, { btChatType: ChatType.WORLD, szChatMsg: name });
  say([player], stranger, {
    btChatType: ChatType.PRIVATE,
    szChatMsg: name,
    dwDestOnlyId: idOf(player),
  });
  sendLetter(player, { title: name, text: name }, stranger);
  return 'Met.';
}

/** Friends and others whom the player knows. */
export default new Feature()
  .onReady(greet)
  .onNext(daily, ({ online }) => online.forEach(sendGifts))
  .on('10.1', 'stRelationGetList', (player, { btType }) => {
    // The type comes from the client, so it must be a key of the player's relations before it is
    // taken for one.
    if (btType in relations.of(player)) sendList(player, btType as Relation);
  })
  .on('10.3', 'stRelationAdd', add)
  .on('10.4', 'stGiveGiftsToFriends', giveGifts)
  .on('10.5', 'stRecieveGifts', takeGifts)
  .on('10.23', 'stRelationDelete', remove)
  .on('10.28', null, recommend)
  .on('10.30', 'stAddRelationFromRecommend', addRecommended)
  .on('10.32', 'stRelationVerifyOperate', answerAll)
  .onWeb('/meet', meet);
