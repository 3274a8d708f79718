/*
 * Raises the levels and tiers of heroes, locks and shares them, and sells more places for them.
 * Handlers work on the state in barracks and break off with refuse, so the lines after a check can
 * rely on it. Levels and tiers wait for one another: a level may need a tier, and a tier needs a
 * level. Prices come from the tables and are paid before anything is changed.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { isInCrystal } from '../players/crystal';
import { did, reached } from '../players/deeds';
import {
  barracks,
  type Hero,
  heroesOf,
  heroOf,
  highestLevelOf,
  levels,
  sendHero,
  setLevel,
  templates,
} from '../players/heroes';
import { shownHero } from '../players/people';
import { canPay, coinsOf, inIngots, pay, sumOf } from '../players/rewards';
import { doneTasks } from '../players/stars';
import { hearersOf, tell } from '../players/talk';
import { heroExp, wealthOf } from '../players/wealth';
import { Refusal, refuse } from '../Refusal';
import { rowsOf } from '../tables';

/** Results of growing. */
const levelRisen = 0;
const tierRisen = 1;
const noHero = 2;
const tooPoor = 3;
const noItems = 4;
const highestLevel = 5;
const highestTier = 6;
const lowLevel = 7;
/**
 * The counterpart of lowLevel: here the level has to wait for the tier, there the tier for the
 * level.
 */
const tierFirst = 8;
const inCrystal = 9;

/** Levels that one request can bring. */
const levelsAtOnce = 5;

/** Operations on a hero, and their results. */
const lock = 0;
const unlock = 1;
const share = 2;
const unknownHero = 1;
const lockedAlready = 2;
const unlockedAlready = 3;
const noChannel = 6;

/**
 * These two go out as thecode of 3.37, apart from the results above, so their numbers may overlap.
 */
const tooFewIngots = 1;
const noMorePlaces = 2;

const tiers = rowsOf('mydb_yingxiongjinjie_tbl');
const purchases = rowsOf('mydb_yingxiongbeibao_tbl');

const starOf = (hero: Hero) => Number(templates.get(hero.cardid)!.星级);

function grow(player: Player, { heroOnlyId, bQua }: netData.stQueryDoHeroGrade): void {
  const hero = heroOf(player, heroOnlyId, noHero);
  // Neither levels nor tiers can be raised here while the hero is in the crystal.
  if (isInCrystal(player, heroOnlyId)) refuse(inCrystal);
  if (bQua) raiseTier(player, hero);
  else raiseLevels(player, hero);
  player.result('3.32', bQua ? tierRisen : levelRisen);
}

/** As many levels as the player can pay at once. */
function raiseLevels(player: Player, hero: Hero): void {
  // The first level must be possible, or its refusal is the answer. Obstacles to later levels
  // merely end the climb.
  let level = hero.lev + 1;
  const refusal = whyNot(hero, level);
  if (refusal) refuse(refusal);
  let price = priceOf(level);
  // From level 10 it tries 12 to 15 on top of 11. If the player can pay for 11 and 12 together but
  // not for 13 as well, he pays for two and stops at 12.
  for (let next = level + 1; next <= hero.lev + levelsAtOnce && !whyNot(hero, next); next++) {
    const dearer = sumOf(price, priceOf(next));
    if (!canPay(player, dearer)) break;
    price = dearer;
    level = next;
  }
  // The price of the first level has not been checked until now, so tooPoor arises here.
  pay(player, price, tooPoor);
  const risen = level - hero.lev;
  setLevel(player, hero, level);
  // Counts the levels gained, not the requests.
  did(player, 'heroLevels', risen);
}

/**
 * Needs a level that has a row; raiseLevels asks whyNot first, which refuses the others.
 */
const priceOf = (level: number) => coinsOf(levels.get(level)!.升级消耗资源);

/** The result that refuses a level to a hero; 0 for none. */
function whyNot(hero: Hero, level: number): number {
  // Without a row the table has ended. With too few stars a level is still granted if finished
  // tasks reach that far; a level within the stars is tested for its tier instead.
  const row = levels.get(level);
  if (!row || starOf(hero) < Number(row.升级所需星级)) {
    return row && level <= highestByTasks(hero) ? 0 : highestLevel;
  }
  return hero.insqua < Number(row.升级所需阶数) ? tierFirst : 0;
}

/** Tasks on the way to the next star open some of its levels. */
function highestByTasks(hero: Hero): number {
  // If the stars allow 100 and two finished tasks add 5 each, the limit is 110.
  const added = doneTasks(hero).reduce((sum, row) => sum + Number(row.英雄等级上限), 0);
  return highestLevelOf(starOf(hero)) + added;
}

function raiseTier(player: Player, hero: Hero): void {
  const row = tiers.get(hero.insqua + 1);
  if (!row || starOf(hero) < Number(row.进阶所需星数)) refuse(highestTier);
  if (hero.lev < Number(row.进阶所需等级)) refuse(lowLevel);
  // Coins are checked alone first, so that a refusal of the joint payment below can mean missing
  // items.
  const wealth = coinsOf(row.升级消耗阅历);
  if (!canPay(player, wealth)) refuse(tooPoor);
  pay(player, sumOf(wealth, row.升级消耗进阶丹), noItems);
  hero.insqua++;
  sendHero(player, hero);
}

function operate(player: Player, { opttype, param1, param2 }: netData.pbHeroOtherFuncOpt): void {
  const { heroes, locked } = barracks.of(player);
  // Go with refusals and success alike, naming the operation and the hero that the answer belongs
  // to.
  const parameters = { parm1: opttype, parm2: param1 };
  if (!heroes.has(param1)) refuse(unknownHero, parameters);
  if (opttype === lock) {
    if (locked.has(param1)) refuse(lockedAlready, parameters);
    locked.add(param1);
  } else if (opttype === unlock && !locked.delete(param1)) {
    // Reached when delete found no lock. If it removed one, the condition is false and the chain
    // runs on to the result 0.
    refuse(unlockedAlready, parameters);
  } else if (opttype === share) {
    const listeners = hearersOf(player, param2) ?? refuse(noChannel, parameters);
    const sharecardinfo = shownHero(player, heroes.get(param1)!);
    tell(listeners, player, { btChatType: param2, sharecardinfo });
  }
  player.result('3.122', 0, parameters);
}

function buyPlaces(player: Player): void {
  const state = barracks.of(player);
  // Rows are numbered by purchase from 1: after two purchases the third row gives price and
  // places.
  const row = purchases.get(state.purchases + 1);
  try {
    pay(player, inIngots(Number((row ?? refuse(noMorePlaces)).元宝消耗)), tooFewIngots);
  } catch (error) {
    // Refusals are answered in the message of this request; other errors are passed on.
    if (!(error instanceof Refusal)) throw error;
    player.send('3.37', 'stBuyHeroBagRet', { thecode: error.code });
    return;
  }
  state.purchases++;
  state.places += Number(row!.开启格子);
  player.send('3.37', 'stBuyHeroBagRet', {
    finalherobagsize: state.places,
    finalbuytime: state.purchases,
  });
}

/** The heroes of a player and how they grow. */
export default new Feature()
  .onReady((player) => {
    const cards = heroesOf(player);
    // The 0 covers a player without heroes, for whom Math.max alone would give -Infinity.
    reached(player, 'heroLevel', Math.max(0, ...cards.map(({ lev }) => lev)));
    player.send('3.45', 'stAllGotCard', { cards, heroExp: wealthOf(player, heroExp) });
    const alllockedcards = [...barracks.of(player).locked];
    player.send('3.123', 'pbHeroOtherFuncInfo', { alllockedcards });
  }, 'heroes')
  .on('3.32', 'stQueryDoHeroGrade', grow)
  .on('3.36', null, buyPlaces)
  .on('3.122', 'pbHeroOtherFuncOpt', operate);
