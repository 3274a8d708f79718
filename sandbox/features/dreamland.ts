/*
 * Runs the journey through the floors of a dream. On a floor one party member at a time fights a
 * foe, or a foe is driven away, with the boss last; when nobody stands, goOn opens the next floor
 * and pays for the one behind. The dream holds what these steps share: life left to foes and
 * party, potions, blessings, kills and rewards taken. Requests are checked by memberOf and
 * standing before a potion or a fight is spent on them, and damage carries over from fight to
 * fight.
 */
import { stageOfFloor } from '#tools/tables/computed/dreamland';
import { earningsAt } from '#tools/tables/computed/pace';
import type { Fighter } from '../battle/Fighter';
import { monster } from '../battle/fighters';
import { fight } from '../battle/makeRecord';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { adventurePartyOf, adventureTeams, membersOf } from '../players/adventureTeams';
import { did } from '../players/deeds';
import {
  type Dream,
  deepest,
  dreams,
  dreamTeam,
  enterFloor,
  foesOf,
  isDead,
  journeys,
  lastFloor,
  leftOf,
  sendDream,
  sendJourney,
} from '../players/dreams';
import { sendFight, unlessFighting } from '../players/fights';
import { personOf, powerOf } from '../players/people';
import { Resident } from '../players/Resident';
import { rankings } from '../players/rankings';
import {
  type Goods,
  give,
  giveAndShow,
  goodsOf,
  inGold,
  inIngots,
  pay,
  sumOf,
} from '../players/rewards';
import { sendUntaken } from '../players/untaken';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';

/** Results. */
const noParty = 8;
const notInParty = 10;
const fallen = 11;
const unknownFoe = 12;
const deadFoe = 13;
const guarded = 14;
const stillFighting = 15;
const unknownReward = 17;
const fewKills = 18;
const rewarded = 19;
const foesLeft = 23;
const usedOften = 24;
const usedUp = 25;
const unhurt = 26;
const tooPoor = 27;
const noFloor = 28;

const results = '9.34';
const floorRanking = 24;
const instance = 14001;

/** Constants: how often potions may be used, how many there are at first, and their price. */
const healing = 158;
const banishing = 161;
const price = 163;

/** In the middle of the front. */
const place = 1;

/** Shares that a level of each blessing adds. */
const blessings: readonly [status: number, value: 'life' | 'attack' | 'defence', share: number][] =
  [
    [9101, 'life', 0.1],
    [9102, 'attack', 0.1],
    [9103, 'defence', 0.15],
  ];

const targets = rowsOf('mydb_shenjiemubiao_tbl');
const monsters = rowsOf('mydb_monster_tbl');

function blessed(dream: Dream, fighter: Fighter): Fighter {
  const values = blessings.map(([status, value, share]) => {
    // Level 3 of the third blessing gives 1 + 0.15 * 3 = 1.45, so a defence of 200 becomes 290. A
    // missing blessing counts as level 0 and leaves the factor at 1.
    const factor = 1 + share * (dream.blessings.get(status) ?? 0);
    return [value, Math.round(fighter[value] * factor)] as const;
  });
  return { ...fighter, ...Object.fromEntries(values), place };
}

/** A foe of the floor that still stands; the boss waits for the guards to fall. */
function standing(dream: Dream, foe: number): number {
  const all = foesOf(dream);
  if (!all.includes(foe)) refuse(unknownFoe);
  if (isDead(dream, foe)) refuse(deadFoe);
  // The boss is the last of foesOf; spoilsOf relies on the same order.
  const isBoss = foe === all.at(-1);
  if (isBoss && all.some((one) => one !== foe && !isDead(dream, one))) refuse(guarded);
  return foe;
}

/** One of the party who still stands. */
function memberOf(player: Player, id: number) {
  if (!adventureTeams.of(player).has(dreamTeam)) refuse(noParty);
  const member = membersOf(player, dreamTeam).find(({ hero }) => hero.cardonlyid === id);
  if (!member) refuse(notInParty);
  // Life is kept as a share of the whole under this mark, which heal uses again to write it back.
  const mark = { place: 0, owner: personOf(player).id, hero: id };
  const life = dreams.of(player).party.shareOf(mark);
  if (life <= 0) refuse(fallen);
  return { mark, life };
}

/** What happens in the battle holds at once: whoever leaves it has won nothing by that. */
function challenge(player: Player, { cardOnlyId, monsterId }: netData.stFdlQueryBattle): void {
  const dream = dreams.of(player);
  // Called for its refusals: a hero who is fallen or not in the party ends the request here, so
  // the search for the champion below can rely on finding him.
  memberOf(player, cardOnlyId);
  const foe = standing(dream, monsterId);
  const party = adventurePartyOf(player, dreamTeam);
  const champion = party.fighters.find(({ hero }) => hero === cardOnlyId)!;
  const row = monsters.get(foe)!;
  const { record, left, right } = fight({
    instance,
    left: { ...party, fighters: [blessed(dream, champion)] },
    right: {
      name: row.怪物名称,
      level: Number(row.等级),
      score: Number(row.展示战力),
      fighters: [{ ...monster(foe, place), health: dream.foes.get(foe)! }],
    },
    seed: seconds(),
  });
  // The fight is already decided here, although the client has yet to show it. Life and kills are
  // stored now and not in the callback, which is left with the sync and the spoils of a win.
  dream.party.keep(left);
  // A result without health counts as a whole foe.
  dream.foes.set(foe, right[0]!.health ?? 1);
  const killed = isDead(dream, foe);
  if (killed) dream.kills++;
  sendFight(player, record, (won) => {
    sendJourney(player);
    return won ? spoilsOf(dream, foe) : '';
  });
}

/** As much as half an hour of the adventure brings there; a boss leaves three times that. */
function spoilsOf(dream: Dream, foe: number): Goods {
  const { gold, heroExp } = earningsAt(stageOfFloor(dream.done + 1));
  // With 12 gold a minute a guard leaves 360 and the boss 1080.
  const minutes = foe === foesOf(dream).at(-1) ? 90 : 30;
  return `${inGold(minutes * gold)}|701013_${minutes * heroExp}`;
}

function heal(player: Player, { cardOnlyId }: netData.stFdlHealthChange): void {
  const dream = dreams.of(player);
  const { mark, life } = memberOf(player, cardOnlyId);
  // Checked before use, so no potion goes to a hero who is whole. A fallen one has been refused by
  // memberOf: potions do not revive.
  if (life >= 1) refuse(unhurt);
  use(dream.healing, healing);
  dream.party.set(mark, 1);
  sendJourney(player);
}

/** Whoever is driven away leaves everything behind, but was not killed. */
function banish(player: Player, { monsterId }: netData.stFdlDispelChange): void {
  const dream = dreams.of(player);
  const foe = standing(dream, monsterId);
  use(dream.banishing, banishing);
  // The kills stay as they are, so a banished foe opens the way to the next floor but does not
  // count for the rewards.
  dream.foes.set(foe, 0);
  sendDream(player);
}

/**
 * Serves both kinds of potions: firstConstant tells leftOf which constants to read. Both limits
 * are checked before the potion is counted.
 */
function use(supply: Dream['healing'], firstConstant: number): void {
  const { allowed, owned } = leftOf(supply, firstConstant);
  if (allowed <= 0) refuse(usedOften);
  if (owned <= 0) refuse(usedUp);
  supply.used++;
}

/** Nobody can buy more than may still be used. */
function buyPotion(player: Player): void {
  const { banishing: supply } = dreams.of(player);
  const { allowed, owned } = leftOf(supply, banishing);
  // With 2 potions in hand and 2 uses allowed, another purchase is refused before paying.
  if (owned >= allowed) refuse(usedOften);
  pay(player, inIngots(constantOf(price)), tooPoor);
  supply.extra++;
  sendDream(player);
}

function goOn(player: Player): void {
  const dream = dreams.of(player);
  if (foesOf(dream).some((foe) => !isDead(dream, foe))) refuse(foesLeft);
  if (dream.done >= lastFloor) refuse(noFloor);
  dream.done++;
  did(player, 'dreamFloors');
  deepest.set(player, Math.max(dream.done, deepest.of(player)));
  // After the last floor no new one is entered. Its dead foes stay, so the next call passes the
  // first check and is refused for want of a floor.
  if (dream.done < lastFloor) enterFloor(player);
  // The count is already raised: the first floor brings 5 + 2 = 7 of 203001, 1 of 203009 and 10 +
  // 5 = 15 ingots.
  const gains = `203001_${5 + 2 * dream.done}|203009_${dream.done}|${inIngots(10 + 5 * dream.done)}`;
  give(player, gains);
  sendJourney(player);
  player.send('9.32', 'stReturnFdlRsGoods', { infos: goodsOf(gains) });
}

function takeReward(player: Player, { nIndex }: netData.stFdlGetTarPrize): void {
  const dream = dreams.of(player);
  const target = targets.get(nIndex) ?? refuse(unknownReward);
  if (dream.kills < Number(target.需求数量)) refuse(fewKills);
  if (dream.rewarded.has(nIndex)) refuse(rewarded);
  dream.rewarded.add(nIndex);
  giveAndShow(player, target.奖励内容);
  sendDream(player);
}

function untakenOf(player: Player): Goods {
  const { kills, rewarded: taken } = dreams.of(player);
  // With 12 kills and targets of 5, 10 and 20, of which the first was taken, just the second is
  // left.
  const reached = [...targets].filter(([index, row]) => {
    return Number(row.需求数量) <= kills && !taken.has(index);
  });
  return sumOf(...reached.map(([, row]) => row.奖励内容));
}

/** Floors behind a player; neighbours get as far as their power takes them. */
function floorsOf(player: Player): number {
  if (!(player instanceof Resident)) return deepest.of(player);
  // Residents are ranked by power instead of floors played: 26000 stands for 5 floors.
  return Math.min(lastFloor, Math.floor(powerOf(player) / 5200));
}

rankings.set(floorRanking, floorsOf);

/** The journey through the dreamland: its foes, potions, floors and rewards. */
export default new Feature()
  .onReady(sendJourney)
  .onEnd(journeys, sendUntaken('美食幻境', untakenOf))
  .onNext(journeys, ({ online }) => online.forEach(sendJourney))
  .on('9.26', 'stFdlQueryBattle', unlessFighting(challenge, stillFighting), results)
  .on('9.27', 'stFdlHealthChange', heal, results)
  .on('9.28', 'stFdlDispelChange', banish, results)
  .on('9.29', null, buyPotion, results)
  .on('9.33', null, goOn, results)
  .on('9.35', 'stFdlGetTarPrize', takeReward, results);
