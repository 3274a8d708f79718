import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { Logger } from '#src/vemo/tools/log/Logger';
import { SysRef } from '../../../SysRef';
import { itemOf } from '../../item/itemOf';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import type { CardInfo } from '../tpl/CardTpl';
import type { StarCandidate, StarChoice } from './StarChoice';
import { type StarCost, standInsFor } from './StarCost';

/** A screen on which heroes are chosen for a star. */
export interface IStarUp {
  readonly choice: StarChoice;
  /** The choice has changed. */
  refreshCardData(): void;
}

/** A part of a cost, as its cell shows it: heroes of a template, of a camp and a star, or items. */
export interface StarPool {
  /** Its number in the choice. */
  index: number;
  /** The hero that gets the star; 0 when it is chosen in a pool too. */
  onlyid: number;
  /** Who is chosen here gets the star. */
  rises?: boolean;
  count: number;
  curCount: number;
  /** The highest level among the chosen heroes; 0 without any. */
  level: number;
  /** There is enough to fill it. */
  tip: boolean;
  hero?: CardInfo;
  camp: number;
  star: number;
  item?: ItemRecord;
  owner: IStarUp;
}

/** What the list of a pool shows. */
export interface ShownCandidate extends StarCandidate {
  card?: Card;
  unit?: ItemRecord;
}

/** The ids of an item's units are its template and their number. */
const unitsPerItem = 10_000;

/** No star wants more units of one item. */
const mostUnits = 30;

export function stockOf(item: number): number {
  return MyLogicData.data.bag.getItemCountByBaseId(item);
}

/** The pools of heroes: first those by name. */
export function poolsOf({ named, camps }: StarCost, onlyid: number, owner: IStarUp): StarPool[] {
  const empty = { index: 0, onlyid, curCount: 0, level: 0, tip: false, owner };
  const byName = named.flatMap(({ id, count }): StarPool[] => {
    const hero = TplTable.getTbl(TplType.CARD).getTplInfo(id);
    if (!hero) Logger.getMe().error(`cardobj未读取到卡牌数据,卡牌id${id}`, 'StarPool');
    return hero ? [{ ...empty, count, hero, camp: hero.camp, star: hero.star }] : [];
  });
  const byCamp = camps.map((pool): StarPool => ({ ...empty, ...pool }));
  return [...byName, ...byCamp].map((pool, index) => ({ ...pool, index }));
}

/** Everything that fits a pool, also what is in use: items, then heroes from the least trained on. */
export function candidatesFor(pool: StarPool): ShownCandidate[] {
  const { hero, camp, star, onlyid } = pool;
  if (pool.rises) return risingCandidates(hero!.id);
  const units = hero ? [] : standInsFor({ camp, star }).flatMap(unitsOf);
  const cards = hero
    ? CardTool.getCardsById(hero.id, onlyid)
    : CardTool.getCardsByCamp(camp, star, onlyid);
  const highest = onlyid ? ownLevel(onlyid) : Infinity;
  const heroes = byTraining(cards).map((card) => {
    return { id: card.OnlyID, free: card.disOper() === 0, better: card.Level > highest, card };
  });
  return [...units, ...heroes];
}

/** The best trained first: whoever rises may be in use, but for the crystal. */
function risingCandidates(hero: number): ShownCandidate[] {
  const cards = byTraining(CardTool.getCardsById(hero)).reverse();
  return cards.map((card) => ({ id: card.OnlyID, free: !isInCrystal(card.OnlyID), card }));
}

export function isInCrystal(onlyid: number): boolean {
  return SysRef.levCrystalManager?.isAdded(onlyid) ?? false;
}

/** The crystal lends a level: the own one can be as low as the first. */
function ownLevel(onlyid: number): number {
  return isInCrystal(onlyid) ? 1 : (CardTool.getCard(onlyid)?.Level ?? 1);
}

/** The least trained first. */
export function byTraining(cards: readonly Card[]): Card[] {
  return cards.toSorted((a, b) => a.Level - b.Level || a.Cp - b.Cp);
}

/** Writes into a pool what is chosen for it, and whether there is enough to fill it. */
export function countChosen(pool: StarPool, choice: StarChoice): void {
  const left = choice.left(pool.index, candidatesFor(pool));
  const chosen = left.filter(({ id }) => choice.has(pool.index, id));
  pool.curCount = chosen.length;
  pool.level = Math.max(0, ...chosen.map(({ card }) => card?.Level ?? 0));
  pool.tip = left.filter(({ free }) => free).length >= pool.count;
}

function unitsOf(item: number): ShownCandidate[] {
  const unit = itemOf(item);
  return Array.from({ length: Math.min(stockOf(item), mostUnits) }, (_, index) => {
    return { id: item * unitsPerItem + index + 1, item, free: true, unit };
  });
}
