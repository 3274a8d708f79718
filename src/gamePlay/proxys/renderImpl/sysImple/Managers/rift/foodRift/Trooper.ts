import { Card } from '../../card/cardBase/Card';
import { CardTool } from '../../card/cardBase/CardTool';

/** One of the party that has set out. */
export interface Trooper {
  onlyID: number;
  card: Card;
  /** Ten-thousandths of its life; 0 or less for the dead. */
  life: number;
}

export const cells = 6;

/** The party as the server tells of it. */
export function troopersOf(infos: readonly netData.pbFullDataFormationCard[]): Trooper[] {
  return infos.flatMap(({ curhp: life, cardinfo }) => {
    if (!cardinfo) return [];
    const { cardonlyid: onlyID, cardlev: lev } = cardinfo;
    const card = CardTool.getCard(onlyID) ?? new Card({ ...cardinfo, lev });
    return { onlyID, card, life };
  });
}

export const stands = (trooper: Trooper | null | undefined) => (trooper?.life ?? 0) > 0;
