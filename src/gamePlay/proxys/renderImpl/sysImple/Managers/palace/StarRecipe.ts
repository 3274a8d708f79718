import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { Logger } from '#src/vemo/tools/log/Logger';
import { Card } from '../card/cardBase/Card';
import { CardTool } from '../card/cardBase/CardTool';
import { costOf, type StarCost } from '../card/shared/StarCost';
import type { CardInfo } from '../card/tpl/CardTpl';
import { CardCamp } from '../card/type/CardCamp';

/** The recipes of the palace; all others belong to the screen of a hero. */
const palaceWay = 1;

const shownLevel = 100;

/** A hero that the palace makes of others. */
export interface StarRecipe {
  /** As it will be, at a high level. */
  card: Card;
  /** The hero that rises. */
  own: CardInfo;
  /** With the hero that rises as the first by name. */
  cost: StarCost;
  needed: number;
  /** How many of the heroes are there. */
  ready: number;
}

/** The recipes in the order of the table. */
export function readRecipes(): StarRecipe[] {
  const insqua = CardTool.getQuaLev(shownLevel);
  return TplTable.getTbl(TplType.CARD_STAR)
    .getTplUnits({ way: palaceWay })
    .flatMap((row) => {
      const own = TplTable.getTbl(TplType.CARD).getTplInfo(row.id);
      if (!own) {
        Logger.getMe().error(`cardobj未读取到卡牌数据,卡牌id${row.id}`, 'StarRecipe');
        return [];
      }
      const { named, ...others } = costOf(row);
      const cost = { named: [{ id: row.id, count: 1 }, ...named], ...others };
      const needed = [...cost.named, ...cost.camps].reduce((sum, { count }) => sum + count, 0);
      const card = new Card({ cardid: row.newID, lev: shownLevel, insqua });
      return [{ card, own, cost, needed, ready: 0 }];
    });
}

/** What the player has of heroes. */
export interface Stock {
  /** Of a template, in no line-up. */
  byName(id: number): number;
  /** Of a star and a camp, -1 for any. */
  byCamp(star: number, camp: number): number;
  /** The camp and the star of a template. */
  kindOf(id: number): { camp: number; star: number } | null;
}

/** How many of the wanted heroes are there. Nobody who is wanted by name counts for a camp too. */
export function countReady({ named, camps }: StarCost, stock: Stock): number {
  const wanted = new Map<number, number>();
  for (const { id, count } of named) wanted.set(id, (wanted.get(id) ?? 0) + count);
  const counted = [...wanted].map(([id, count]) => {
    return { ...stock.kindOf(id), count: Math.min(count, stock.byName(id)) };
  });
  for (const { camp, star, count } of camps) {
    const taken = counted.filter(
      (one) => one.star === star && (camp === CardCamp.ALL || one.camp === camp),
    );
    const left = stock.byCamp(star, camp) - sumOf(taken);
    counted.push({ camp, star, count: Math.min(count, Math.max(0, left)) });
  }
  return sumOf(counted);
}

function sumOf(groups: readonly { count: number }[]): number {
  return groups.reduce((sum, { count }) => sum + count, 0);
}

/** Those that can be made come first, then camp by camp those of the highest star. */
export function inOrder(recipes: readonly StarRecipe[]): StarRecipe[] {
  const complete = ({ ready, needed }: StarRecipe) => Number(ready >= needed);
  return recipes.toSorted(
    (a, b) =>
      complete(b) - complete(a) ||
      a.card.Camp - b.card.Camp ||
      b.card.Star - a.card.Star ||
      b.card.CardID - a.card.CardID,
  );
}
