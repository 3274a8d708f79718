import type { Card } from '../card/cardBase/Card';
import { CardTool } from '../card/cardBase/CardTool';

/** Reads the public profiles of other players. */
export class DisTool {
  /** The heroes of a line-up in the order of their places; those of whom nothing is told are left out. */
  static getFormatInfo(info: netData.stDisplayInfo, index: number): Card[] {
    const heroes = new Map(info.formations.map((hero) => [hero.cardonlyid, hero]));
    const ids = info.formationOnlyIds[index]?.onlyId ?? [];
    return ids.flatMap((id) => {
      const hero = heroes.get(id);
      return hero ? CardTool.genCard(hero.cardid, hero.cardlev) : [];
    });
  }
}
