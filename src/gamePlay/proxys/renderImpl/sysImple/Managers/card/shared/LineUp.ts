import type { Card } from '../cardBase/Card';
import type { DisplayRecord } from '../cardBase/CardRecord';
import { CardFormatType } from '../format/CardFormatType';

/** A hero on one of the places 0 to 5. */
export interface FormatUnit extends netData.pbFormationUnitDB {
  /** The owner of a borrowed hero, and its record. */
  playerOnly?: netData.Id;
  disInfo?: DisplayRecord | null;
}

/** The places of a team. */
export type Slots = (FormatUnit | null)[];

export function newSlots(): Slots {
  return Array<FormatUnit | null>(CardFormatType.MAX_NUM).fill(null);
}

export function unitsIn(slots: Slots | undefined): FormatUnit[] {
  return (slots ?? []).filter((unit) => unit !== null);
}

/** A team that is being put together. Of every hero only one version can stand in it. */
export class LineUp {
  /** `find` knows the heroes by their unique ids; those that it does not know are left out. */
  constructor(
    readonly type: number,
    readonly slots: Slots,
    private readonly find: (onlyid: number) => Card | null,
  ) {
    this.dropGone();
  }

  /** The best six, one of a kind, in the order of their jobs; `mayJoin` can refuse some. */
  static choose(cards: readonly Card[], mayJoin: (card: Card) => boolean = () => true): Card[] {
    const chosen = new Map<number, Card>();
    for (const card of cards.toSorted((a, b) => b.Cp - a.Cp)) {
      if (chosen.size === CardFormatType.MAX_NUM) break;
      if (!chosen.has(card.Sign) && mayJoin(card)) chosen.set(card.Sign, card);
    }
    return [...chosen.values()].sort((a, b) => a.job - b.job);
  }

  get cards(): Card[] {
    const cards = unitsIn(this.slots).map(({ cardonlyid }) => this.find(cardonlyid));
    return cards.filter((card) => card !== null);
  }

  get ids(): number[] {
    return this.cards.map(({ OnlyID }) => OnlyID);
  }

  get signs(): number[] {
    return this.cards.map(({ Sign }) => Sign);
  }

  /** Frees the places of heroes that are gone. */
  dropGone(): void {
    this.slots.forEach((unit, slot) => {
      if (unit && !this.find(unit.cardonlyid)) this.slots[slot] = null;
    });
  }

  /** Puts the hero on the first free place and answers it; -1 when there is none. */
  add(card: Card): number {
    const postype = this.slots.indexOf(null);
    if (postype >= 0) this.slots[postype] = this.unitOf(card, postype);
    return postype;
  }

  /** Answers the place that is free now; -1 when the hero stood nowhere. */
  remove(onlyid: number): number {
    const slot = this.slots.findIndex((unit) => unit?.cardonlyid === onlyid);
    if (slot >= 0) this.slots[slot] = null;
    return slot;
  }

  /** Either place may be free. */
  swap(a: number, b: number): void {
    const { slots } = this;
    [slots[a], slots[b]] = [slots[b] ?? null, slots[a] ?? null];
    for (const slot of [a, b]) {
      const unit = slots[slot];
      if (unit) unit.postype = slot;
    }
  }

  /** Takes over the places of another team. */
  take(slots: Slots): void {
    slots.forEach((unit, slot) => {
      this.slots[slot] = unit && { ...unit, belongtype: this.type };
    });
  }

  /** Fills the free places with the best of the heroes; who stands there already stays. */
  fill(cards: readonly Card[]): void {
    const { signs } = this;
    for (const card of LineUp.choose(cards)) {
      if (!signs.includes(card.Sign)) this.add(card);
    }
  }

  private unitOf(card: Card, postype: number): FormatUnit {
    const { OnlyID: cardonlyid, playerOnlyID: playerOnly, Data } = card;
    return { cardonlyid, belongtype: this.type, postype, playerOnly, disInfo: Data.disInfo };
  }
}
