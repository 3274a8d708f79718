/*
 * Runs the level crystal: its breakthrough and rise, the slots that lift placed heroes, the bonus,
 * and the pills made from hero experience. The handlers work on one record per player,
 * crystals.of, and refuse before they change it. Where levels or places change, followCrystal
 * brings the heroes into line, and done then sends the whole record before the result. Pills have
 * a message of their own, sendPills. A listener on deeds covers levels that change elsewhere.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import {
  bonuses,
  countStars,
  crystalHeroes,
  crystalLevel,
  crystals,
  followCrystal,
  isInCrystal,
  raise,
} from '../players/crystal';
import { deedListeners } from '../players/deeds';
import { barracks, heroOf, highestLevelOf, templates } from '../players/heroes';
import { sendScores } from '../players/lineUps';
import { canPay, coinsOf, giveAndShow, inIngots, pay } from '../players/rewards';
import { changeValue, heroExp, wealthOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';

/** Results, as the client names them. */
const result = {
  brokenThrough: 2,
  lowLevel: 3,
  notYetThrough: 4,
  highest: 5,
  tooPoor: 6,
  fewItems: 7,
  allOpen: 8,
  slotMoney: 9,
  slotItems: 10,
  noSlot: 11,
  rests: 12,
  used: 13,
  ownHero: 14,
  placedAlready: 15,
  noHero: 16,
  empty: 17,
  removed: 18,
  placed: 19,
  opened: 20,
  risen: 21,
  through: 22,
  rested: 23,
  restMoney: 24,
  restItems: 25,
  fewStars: 26,
  highestBonus: 27,
  tooMany: 28,
  littleExp: 29,
  notTaken: 30,
  nothing: 31,
  begun: 32,
};

const code = '3.121';
/**
 * The value of fromType that pays with items; any other value pays with ingots.
 */
const withItems = 2;

const levels = rowsOf('mydb_dengjitupo_tbl');
const slots = constantOf(240);
const restTime = constantOf(242);
const breachLevel = constantOf(251);
const bonusStars = constantOf(249);
const expOfPill = constantOf(250);
const stone = constantOf(256);
const pill = constantOf(260);
const heroExpItem = 701013;

/** The level that the client knows. */
const told = new PlayerState(() => ({ level: 0 }));

/**
 * Remembers the level it sends, which the deed listener compares to see whether the client is out
 * of date.
 */
function sendCrystal(player: Player): void {
  told.of(player).level = crystalLevel(player);
  const { level, slots: slotVal, bonus, placed, rests } = crystals.of(player);
  const { heroes } = barracks.of(player);
  const now = seconds();
  player.send('3.110', 'stSyncCrystalHeroData', {
    lev: crystalLevel(player),
    breach: level > 0,
    heros: crystalHeroes(player),
    slotVal,
    attrLev: bonus,
    starVal: countStars(player),
    slotInfo: [
      ...[...placed].map(([index, { hero, lev }]) => {
        return { index, cardInfo: heroes.get(hero), nOldLev: lev };
      }),
      ...[...rests].map(([index, end]) => ({ index, cdVal: Math.max(0, end - now) })),
    ],
    maxLev: highestLevel(player),
  });
}

/** As far as the stars of all its heroes reach. */
function highestLevel(player: Player): number {
  // The hero with the lowest reach sets the limit: with reaches of 100, 140 and 160 it is 100. It
  // is not put below the present level, so a crystal already at 110 shows 110.
  const reach = crystalHeroes(player).map(({ cardid }) =>
    highestLevelOf(Number(templates.get(cardid)!.星级)),
  );
  return Math.max(crystalLevel(player), Math.min(...reach));
}

/** Tells a success after the record that it has changed. */
function done(player: Player, success: number, parameters = {}): void {
  sendCrystal(player);
  player.result(code, success, parameters);
}

// ---- its level ----

function breakThrough(player: Player): void {
  const state = crystals.of(player);
  // Level 0 in the record means that the crystal is not broken through. Until then crystalLevel
  // gives the level, and the breakthrough writes it down as the crystal's own.
  if (state.level > 0) refuse(result.brokenThrough);
  const level = crystalLevel(player);
  if (level < breachLevel) refuse(result.lowLevel);
  state.level = level;
  done(player, result.through);
}

/** The crystal takes its own heroes and those in slots along. */
function rise(player: Player): void {
  const state = crystals.of(player);
  if (state.level === 0) refuse(result.notYetThrough);
  // The row of the level to come holds the price of reaching it; no row means that the table ends
  // here.
  const row = levels.get(state.level + 1);
  if (!row || state.level >= highestLevel(player)) refuse(result.highest);
  payBoth(player, row.消耗道具, row.消耗资源);
  // Taken before the level goes up, so that the heroes who are raised are those who belonged to
  // the crystal at the old level.
  const own = crystalHeroes(player);
  state.level++;
  // A hero who is already above the new level keeps his own; his tier is passed on unchanged.
  for (const hero of own) raise(player, hero, Math.max(hero.lev, state.level), hero.insqua);
  followCrystal(player);
  done(player, result.risen);
}

/**
 * Takes items and money together or neither. The money is checked first, as the payment of the
 * items can still refuse, and it is taken last.
 */
function payBoth(player: Player, items: string, money: string): void {
  if (!canPay(player, coinsOf(money))) refuse(result.tooPoor);
  pay(player, items, result.fewItems);
  pay(player, coinsOf(money));
}

// ---- slots ----

function openSlot(player: Player, { fromType }: netData.stAddCrystalSlotNum): void {
  const state = crystals.of(player);
  const next = state.slots + 1;
  if (next > slots) refuse(result.allOpen);
  // The price grows evenly with the number of the slot: a base plus the slot's number times a
  // step, for items and ingots alike. With a base of 100 and a step of 50, the third slot costs
  // 250.
  const [items, money] = [
    constantOf(245) + next * constantOf(247),
    constantOf(246) + next * constantOf(248),
  ];
  if (fromType === withItems) pay(player, `${stone}_${items}`, result.slotItems);
  else pay(player, inIngots(money), result.slotMoney);
  state.slots = next;
  done(player, result.opened);
}

function placeHero(player: Player, request: netData.stQueryPlaceHeroIntoSlot): void {
  const { cellIndex, cardonlyid } = request;
  const state = crystals.of(player);
  // Slots are numbered from 1.
  if (cellIndex < 1 || cellIndex > state.slots) refuse(result.noSlot);
  if ((state.rests.get(cellIndex) ?? 0) > seconds()) refuse(result.rests);
  if (state.placed.has(cellIndex)) refuse(result.used);
  const hero = heroOf(player, cardonlyid, result.noHero);
  if (isInCrystal(player, cardonlyid)) refuse(result.placedAlready);
  // The crystal's own heroes set its level, so they cannot be lifted by it as well.
  if (crystalHeroes(player).includes(hero)) refuse(result.ownHero);
  // A rest that is over still lies in the map. Left there, it would be sent as a second entry for
  // this slot.
  state.rests.delete(cellIndex);
  // Level and tier are noted before followCrystal changes the hero, because removeHero gives
  // exactly these back.
  state.placed.set(cellIndex, { hero: cardonlyid, lev: hero.lev, tier: hero.insqua });
  followCrystal(player);
  done(player, result.placed, { parm1: cardonlyid, parm2: hero.lev });
}

function removeHero(player: Player, { cellIndex }: netData.stQueryRemoveHeroFromSlot): void {
  const { placed, rests } = crystals.of(player);
  const { hero: id, lev, tier } = placed.get(cellIndex) ?? refuse(result.empty);
  placed.delete(cellIndex);
  // Taking a hero out starts the rest of the slot, kept as the second at which it ends, so no
  // timer has to run.
  rests.set(cellIndex, seconds() + restTime);
  raise(player, heroOf(player, id, result.noHero), lev, tier);
  done(player, result.removed);
}

function endRest(player: Player, { fromType, index }: netData.stResetCrystalSlotCD): void {
  const { rests } = crystals.of(player);
  // A slot that has no rest counts as ended at 0 and is refused like one whose rest is over, so
  // nobody pays for nothing.
  if ((rests.get(index) ?? 0) <= seconds()) refuse(result.rested);
  if (fromType === withItems) pay(player, `${stone}_${constantOf(243)}`, result.restItems);
  else pay(player, inIngots(constantOf(244)), result.restMoney);
  rests.delete(index);
  done(player, 0);
}

// ---- bonus and pills ----

function raiseBonus(player: Player): void {
  const state = crystals.of(player);
  if (state.stars < bonusStars) refuse(result.fewStars);
  // The bonus goes up by one row at a time, and the missing row after the last one ends it.
  const row = bonuses.get(state.bonus + 1) ?? refuse(result.highestBonus);
  payBoth(player, row.升级消耗道具, row.升级消耗资源);
  state.bonus++;
  // The bonus counts in the scores of the line-ups, so they are sent anew.
  sendScores(player);
  done(player, 0);
}

function makePills(player: Player, { nNum }: netData.stQueryTurnHeroExpToItem): void {
  const state = crystals.of(player);
  if (state.stars < bonusStars) refuse(result.fewStars);
  // One batch at a time, and a finished one blocks the next until it is taken.
  if (state.pills) refuse(result.notTaken);
  if (nNum < 1 || nNum > Number(bonuses.get(state.bonus)!.单次炼制上限)) refuse(result.tooMany);
  if (wealthOf(player, heroExp) < nNum * expOfPill) refuse(result.littleExp);
  // The experience is taken at the start; takePills returns the share of pills that were not
  // finished.
  changeValue(player, heroExp, -nNum * expOfPill);
  state.pills = { count: nNum, begin: seconds() };
  sendPills(player);
  player.result(code, result.begun);
}

/** What is not finished comes back as the experience that it was to be. */
function takePills(player: Player): void {
  const state = crystals.of(player);
  const { count, begin } = state.pills ?? refuse(result.nothing);
  // Read from the bonus at the time of taking, so a bonus raised meanwhile also changes the time
  // of a batch that is under way.
  const time = Number(bonuses.get(state.bonus)!.炼制时间);
  // Whole pills count, up to the number ordered. Of 10 pills at 60 seconds each, 150 seconds
  // finish 2, and the experience of 8 comes back.
  const finished = Math.min(count, Math.floor((seconds() - begin) / time));
  // Cleared before the goods are given, so that a second request finds nothing to take.
  state.pills = null;
  const goods = finished > 0 ? [`${pill}_${finished}`] : [];
  if (finished < count) goods.push(`${heroExpItem}_${(count - finished) * expOfPill}`);
  giveAndShow(player, goods.join('|'));
  sendPills(player);
  player.result(code, 0);
}

function sendPills(player: Player): void {
  const { bonus, pills: made } = crystals.of(player);
  const pills = { nNum: made?.count ?? 0, nLev: bonus, nBegintime: made?.begin ?? 0 };
  player.send('3.119', 'stSyncTurnHeroExpToItemData', pills);
}

// Whoever raises the lowest of the crystal's heroes raises the crystal.
deedListeners.push((player, deed) => {
  // Many level deeds leave the crystal's level as it was; the comparison spares the client a
  // message for those.
  if (deed !== 'heroLevels' || told.of(player).level === crystalLevel(player)) return;
  followCrystal(player);
  sendCrystal(player);
});

/** The level crystal, which lifts weak heroes to the level of the strong ones. */
export default new Feature()
  .onReady((player) => {
    sendCrystal(player);
    sendPills(player);
  })
  .on('3.110', null, (player) => {
    followCrystal(player);
    sendCrystal(player);
  })
  .on('3.111', null, breakThrough, code)
  .on('3.112', null, rise, code)
  .on('3.113', 'stAddCrystalSlotNum', openSlot, code)
  .on('3.114', 'stQueryPlaceHeroIntoSlot', placeHero, code)
  .on('3.115', 'stQueryRemoveHeroFromSlot', removeHero, code)
  .on('3.116', 'stResetCrystalSlotCD', endRest, code)
  .on('3.117', null, raiseBonus, code)
  .on('3.118', 'stQueryTurnHeroExpToItem', makePills, code)
  .on('3.120', null, takePills, code);
