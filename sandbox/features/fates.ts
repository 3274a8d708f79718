/*
 * Moves fates between a player's bag and the cells of a hero, and feeds fates to one another. Each
 * request first looks up its fate and makes its checks, and refuse never returns, so the bag and
 * the hero change only once a request is accepted. What a hero wears is replaced as a whole list
 * in changeFates, which then sends the hero, the bag and the result in turn. A bag fate that has
 * eaten needs only the last two.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import {
  type Fate,
  fateCells,
  fateRoomOf,
  fateRow,
  fates,
  fatesOn,
  returnFates,
  sendFates,
} from '../players/fates';
import { type Hero, heroOf, sendHero, templates } from '../players/heroes';
import { refuse } from '../Refusal';

/** Results of all that is done with fortunes. */
const noFate = 2;
const nothingChosen = 3;
const highestLevel = 5;
const bagFull = 6;
const itself = 11;
const noHero = 15;
const onlyFood = 16;
const fewStars = 17;
const sameType = 18;

/**
 * The type is read from the row of level 1, whatever level the fate has reached.
 */
const typeOf = ({ baseId }: Fate) => fateRow(baseId, 1)!.运势类型;

function wear(player: Player, { item64Id, pos, cardonlyid }: netData.stWearFateItem): void {
  const hero = heroOf(player, cardonlyid, noHero);
  const { bag } = fates.of(player);
  const fate = bag.get(item64Id) ?? refuse(noFate);
  if (fateRow(fate.baseId, 1)!.是否经验道具 === '1') refuse(onlyFood);
  // A position that fateCells does not list asks for infinitely many stars, so no hero can reach
  // it.
  const needed = fateCells[pos] ?? Number.POSITIVE_INFINITY;
  if (Number(templates.get(hero.cardid)!.星级) < needed) refuse(fewStars);
  // The present wearer of the cell is left out, so a fate may replace one of its own type but not
  // repeat a type from another cell.
  const others = fatesOn(hero).filter(({ cellIndex }) => cellIndex !== pos);
  if (others.some((worn) => typeOf(worn) === typeOf(fate))) refuse(sameType);
  // The new fate leaves the bag before the old one is returned, so a swap needs no spare place.
  bag.delete(item64Id);
  returnFates(
    player,
    fatesOn(hero).filter(({ cellIndex }) => cellIndex === pos),
  );
  changeFates(player, hero, [...others, { ...fate, cellIndex: pos }]);
}

/**
 * A fate can come off only while the bag has room, which is checked before anything moves.
 */
function takeOff(player: Player, { cardonlyid, fateonlyid }: netData.stTakeOffFateItem): void {
  const hero = heroOf(player, cardonlyid, noHero);
  const fate = fatesOn(hero).find(({ onlyId }) => onlyId === fateonlyid) ?? refuse(noFate);
  if (fateRoomOf(player) === 0) refuse(bagFull);
  returnFates(player, [fate]);
  const others = fatesOn(hero).filter((worn) => worn !== fate);
  changeFates(player, hero, others);
}

function changeFates(player: Player, hero: Hero, worn: Fate[]): void {
  hero.fates = worn;
  sendHero(player, hero);
  sendFates(player);
  player.result('3.69', 0);
}

/**
 * With a cardonlyid the eater is worn by that hero, otherwise it lies in the bag; the food comes
 * from the bag in both cases.
 */
function devour(player: Player, request: netData.stDevourFateItem): void {
  const { tItem64Id, fItem64Ids, cardonlyid } = request;
  const { bag } = fates.of(player);
  const hero = cardonlyid ? heroOf(player, cardonlyid, noHero) : null;
  const target = hero
    ? fatesOn(hero).find(({ onlyId }) => onlyId === tItem64Id)
    : bag.get(tItem64Id);
  if (!target) refuse(noFate);
  // An id that is sent twice must not feed twice.
  const eaten = [...new Set(fItem64Ids)];
  if (eaten.length === 0) refuse(nothingChosen);
  if (eaten.includes(tItem64Id)) refuse(itself);
  if (!fateRow(target.baseId, target.level + 1)) refuse(highestLevel);
  // All the food is found before any of it is deleted, so one missing id leaves the bag as it was.
  const food = eaten.map((id) => bag.get(id) ?? refuse(noFate));
  for (const { onlyId } of food) bag.delete(onlyId);
  // The target grows in place, so its hero or the bag needs only to be sent again.
  grow(target, food);
  if (hero) changeFates(player, hero, fatesOn(hero));
  else {
    sendFates(player);
    player.result('3.69', 0);
  }
}

/** The experience is counted from the first level on: a level begins above that of its row. */
function grow(target: Fate, food: readonly Fate[]): void {
  for (const { baseId, level, expVal } of food) {
    // Food is worth the base of its level plus what it had gained itself: a base of 10 with 30
    // gained feeds 40.
    target.expVal += Number(fateRow(baseId, level)!.基础经验) + expVal;
  }
  for (;;) {
    const next = fateRow(target.baseId, target.level + 1);
    // Reaching the number exactly is not enough: with 100 in the next row, 100 stays and 101
    // rises. Nothing is subtracted, and one meal can lift several levels until the rows end.
    if (!next || target.expVal <= Number(next.升级经验)) return;
    target.level++;
  }
}

/** Fortunes: what heroes wear of them, and what they are fed. */
export default new Feature()
  .onReady(sendFates)
  .on('3.70', 'stWearFateItem', wear, '3.69')
  .on('3.71', 'stTakeOffFateItem', takeOff, '3.69')
  .on('3.72', 'stDevourFateItem', devour, '3.69');
