import type { Card } from '../cardBase/Card';
import { LineUp, newSlots } from '../shared/LineUp';
import { SavedTeams } from '../shared/SavedTeams';
import { CardFormatType } from './CardFormatType';

/** Of every hero so many versions can stand in the teams together. */
const mostOfAKind = 2;

/** The three teams of a line-up for the ring, which share the player's heroes and relics. */
export class RingTeams {
  /** By the types of the teams; 0 for none. */
  readonly relics: Record<number, number> = {};
  private teams: LineUp[] = [];

  /** `type` is what "7.20" calls the line-up, `fmts` has the types of its teams. */
  constructor(
    readonly type: number,
    readonly fmts: readonly number[],
    private readonly find: (onlyid: number, fmtType: number) => Card | null,
  ) {
    this.load(new SavedTeams());
  }

  /** Forgets what was edited, and takes what the server has. */
  load(saved: SavedTeams): void {
    this.teams = this.fmts.map((fmt) => {
      const team = new LineUp(fmt, newSlots(), (id) => this.find(id, fmt));
      team.take(saved.slotsOf(fmt) ?? []);
      return team;
    });
    for (const fmt of this.fmts) this.relics[fmt] = saved.relicOf(fmt);
  }

  dropGone(): void {
    for (const team of this.teams) team.dropGone();
  }

  teamOf(fmtType: number): LineUp {
    return this.teams[this.fmts.indexOf(fmtType)]!;
  }

  /** The team in which a hero stands. */
  holderOf(onlyid: number): LineUp | null {
    return this.teams.find(({ ids }) => ids.includes(onlyid)) ?? null;
  }

  /** Whether no further version of a hero can join. */
  isFull(sign: number): boolean {
    const signs = this.teams.flatMap((team) => team.signs);
    return signs.filter((one) => one === sign).length >= mostOfAKind;
  }

  /** Fills the free places of a team with the best of the heroes who stand nowhere. */
  fill(team: LineUp, cards: readonly Card[]): void {
    const { signs } = team;
    const free = ({ OnlyID, Sign }: Card) =>
      !signs.includes(Sign) && !this.isFull(Sign) && !this.holderOf(OnlyID);
    for (const card of LineUp.choose(cards, free)) team.add(card);
  }

  /** Lets two teams change places, by their positions, with their relics. */
  exchange(a: number, b: number): void {
    const [first, second] = [this.teams[a]!, this.teams[b]!];
    const slots = [...first.slots];
    first.take(second.slots);
    second.take(slots);
    const { relics } = this;
    [relics[first.type], relics[second.type]] = [relics[second.type]!, relics[first.type]!];
  }
}

/** The line-ups of three teams: that which defends the ring, and that which attacks. */
export const ringFormats = [
  { type: CardFormatType.MULTI_CS_ARENA_DEF, first: CardFormatType.CSARENA_DEF },
  { type: CardFormatType.MULTI_CS_ARENA_ATK, first: CardFormatType.CSARENA_ATK },
].map(({ type, first }) => ({ type, fmts: [first, first + 1, first + 2] }));
