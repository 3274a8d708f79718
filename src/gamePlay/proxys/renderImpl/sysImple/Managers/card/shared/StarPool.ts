import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { Logger } from '#src/vemo/tools/log/Logger';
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
  /** The hero that gets the star. */
  onlyid: number;
  count: number;
  curCount: number;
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
  const empty = { index: 0, onlyid, curCount: 0, tip: false, owner };
  const byName = named.flatMap(({ id, count }): StarPool[] => {
    const hero = TplTable.getTbl(TplType.CARD).getTplInfo(id);
    if (!hero) Logger.getMe().error(`cardobj未读取到卡牌数据,卡牌id${id}`, 'StarPool');
    return hero ? [{ ...empty, count, hero, camp: hero.camp, star: hero.star }] : [];
  });
  const byCamp = camps.map((pool): StarPool => ({ ...empty, ...pool }));
  return [...byName, ...byCamp].map((pool, index) => ({ ...pool, index }));
}

/** Everything that fits a pool, also what is in use: items before heroes. */
export function candidatesFor({ hero, camp, star, onlyid }: StarPool): ShownCandidate[] {
  if (hero) return CardTool.getCardsById(hero.id, onlyid).map(heroCandidate);
  const units = standInsFor({ camp, star }).flatMap(unitsOf);
  return [...units, ...CardTool.getCardsByCamp(camp, star, onlyid).map(heroCandidate)];
}

function heroCandidate(card: Card): ShownCandidate {
  return { id: card.OnlyID, free: card.disOper() === 0, card };
}

function unitsOf(item: number): ShownCandidate[] {
  const unit = itemOf(item);
  return Array.from({ length: Math.min(stockOf(item), mostUnits) }, (_, index) => {
    return { id: item * unitsPerItem + index + 1, item, free: true, unit };
  });
}
