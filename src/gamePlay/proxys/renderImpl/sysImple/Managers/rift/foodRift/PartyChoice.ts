import type { Card } from '../../card/cardBase/Card';

const mostHeroes = 5;

/** The party before it sets out: each hero keeps the place that was free when it joined. */
export class PartyChoice {
  private readonly members = new Map<number, Card>();

  /** The heroes by their places. */
  get places(): readonly (Card | null)[] {
    return Array.from({ length: mostHeroes }, (_, place) => this.members.get(place) ?? null);
  }

  get cards(): readonly Card[] {
    return this.places.filter((card) => card !== null);
  }

  get isFull(): boolean {
    return this.members.size === mostHeroes;
  }

  has({ OnlyID }: Card): boolean {
    return this.cards.some((card) => card.OnlyID === OnlyID);
  }

  /** Another version of the hero has joined. */
  hasTwin(card: Card): boolean {
    return !this.has(card) && this.cards.some(({ Sign }) => Sign === card.Sign);
  }

  /** Nothing happens when there is no room. */
  add(card: Card): void {
    const place = this.places.indexOf(null);
    if (place >= 0 && !this.has(card)) this.members.set(place, card);
  }

  remove({ OnlyID }: Card): void {
    for (const [place, card] of this.members) {
      if (card.OnlyID === OnlyID) this.members.delete(place);
    }
  }

  clear(): void {
    this.members.clear();
  }

  /** The first of them, each hero in one version. */
  fill(candidates: readonly Card[]): void {
    this.clear();
    for (const card of candidates) if (!this.hasTwin(card)) this.add(card);
  }
}

/** The strongest first. */
export function byPower(cards: readonly Card[]): Card[] {
  return [...cards].sort((a, b) => b.Cp - a.Cp || a.CardID - b.CardID);
}
