import type { Card } from '../cardBase/Card';
import { type FormatUnit, newSlots, type Slots, unitsIn } from './LineUp';

/** Line-ups by their types, as the server has them. */
export class SavedTeams {
  private readonly teams = new Map<number, Slots>();
  private readonly relics = new Map<number, number>();
  private readonly scores = new Map<number, number>();

  /** The unique ids of all who stand in them; none after a change. */
  private known: readonly number[] | null = null;

  clear(): void {
    for (const part of [this.teams, this.relics, this.scores]) part.clear();
    this.known = null;
  }

  /** Takes a line-up in the place of what was there. */
  put(type: number, units: readonly FormatUnit[], relic = 0): void {
    const slots = newSlots();
    for (const unit of units) if (unit.postype in slots) slots[unit.postype] = unit;
    this.teams.set(type, slots);
    this.relics.set(type, relic);
    this.known = null;
  }

  /** None of a type without a line-up. */
  slotsOf(type: number): Slots | undefined {
    return this.teams.get(type);
  }

  /** 0 for none. */
  relicOf(type: number): number {
    return this.relics.get(type) ?? 0;
  }

  /** The fight score that the server gives to a line-up. */
  scoreOf(type: number): number {
    return this.scores.get(type) ?? 0;
  }

  setScore(type: number, score: number): void {
    this.scores.set(type, score);
  }

  get heroes(): readonly number[] {
    const all = () => [...this.teams.values()].flatMap(unitsIn);
    this.known ??= [...new Set(all().map(({ cardonlyid }) => cardonlyid))];
    return this.known;
  }

  /** The lowest type whose line-up holds the hero, -1 for none. */
  typeOf(onlyid: number): number {
    const holds = ([, slots]: [number, Slots]) =>
      unitsIn(slots).some(({ cardonlyid }) => cardonlyid === onlyid);
    const types = [...this.teams].filter(holds).map(([type]) => type);
    return types.length > 0 ? Math.min(...types) : -1;
  }

  /** The heroes of a line-up by their places, but for those that `find` does not know. */
  cardsOf(type: number, find: (onlyid: number) => Card | null): Card[] {
    const cards = unitsIn(this.slotsOf(type)).map(({ cardonlyid }) => find(cardonlyid));
    return cards.filter((card) => card !== null);
  }
}
