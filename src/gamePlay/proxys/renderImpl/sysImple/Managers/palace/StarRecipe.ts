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

/** One of the player's heroes. */
export interface Owned {
  CardID: number;
  Camp: number;
  Star: number;
  /** It can be given away. */
  free: boolean;
}

/**
 * How many of the wanted heroes are there, given the least trained first. Of the first by name the
 * best trained rises, also when it is in use; the others are given away, and nobody counts twice.
 */
export function countReady({ named, camps }: StarCost, heroes: readonly Owned[]): number {
  const [own, ...others] = named;
  const rising = heroes.findLast(({ CardID }) => CardID === own?.id);
  let left = heroes.filter((hero) => hero.free && hero !== rising);
  const take = (count: number, fits: (hero: Owned) => boolean) => {
    const taken = left.filter(fits).slice(0, count);
    left = left.filter((hero) => !taken.includes(hero));
    return taken.length;
  };
  const byName = others.map(({ id, count }) => take(count, ({ CardID }) => CardID === id));
  const byCamp = camps.map(({ camp, star, count }) =>
    take(count, (hero) => hero.Star === star && (camp === CardCamp.ALL || hero.Camp === camp)),
  );
  return [Number(!!rising), ...byName, ...byCamp].reduce((sum, count) => sum + count, 0);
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
