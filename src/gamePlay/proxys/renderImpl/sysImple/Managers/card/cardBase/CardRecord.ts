import type { CretTpl } from '#src/gamePlay/proxys/logicImpl/materias/CretTpl';
import type { CardInfo } from '../tpl/CardTpl';

/** A hero of another player, a hired one or one that only its template describes. */
export interface DisplayRecord extends Partial<netData.pbDisPlayFormationSingle> {
  cardid: number;
  /** Level and tier. */
  cardlev: number;
  cardqualev: number;
  /** Skins with the ends of their time. */
  fashions?: readonly netData.stBaseItemInfo[];
  /** Combat power of a hired hero. */
  hireScoreVal?: number;
}

/** What a `Card` is made from: the server's record of an owned hero, or a few of its fields. */
export interface CardRecord extends Partial<netData.stSingleCardInfo> {
  cardid: number;
  /** Level and tier, where the record has another player's fields. */
  cardlev?: number;
  cardqualev?: number;
  disInfo?: DisplayRecord | null;
}

/** A hero in a mode in which wounds stay, and in which heroes of others can be hired. */
export interface HireEntry {
  hero: CardRecord;
  hpnow?: number;
  hpMax?: number;
  /** Whose hero it is, 0 for the player's own. */
  hireOnlyId?: netData.Id;
  hireScoreVal?: number;
}

/** The row of a hero, or that of a monster, which has no more than `CretTpl`. */
export type HeroTpl = CretTpl & Partial<Omit<CardInfo, keyof CretTpl>>;
