import type { Player } from '../Player';
import { powerOf } from '../players/people';
import { Resident } from '../players/Resident';
import { Bout, type BoutPlace, lineUp, open } from './Bout';
import { roundOf, top4, top32, trials } from './schedule';

const groups = 4;
export const finalists = 32;

/** Who meets whom in the first fights of a group, by their places in it. */
const seeds = [0, 7, 3, 4, 1, 6, 2, 5];

/** Nobody who has come further can have fewer points. */
const pointsOfWin = [10, 50, 150];
const pointsOfFinalist = 50;

/** One championship, from the trials to the last fight. */
export class Championship {
  /** The fights of each round that was drawn. */
  readonly rounds: Bout[][] = [];

  private readonly points: Map<Player, number>;

  constructor(
    /** Which one of all. */
    readonly number: number,
    players: readonly Player[],
    private readonly nextId: () => number,
  ) {
    this.points = new Map(players.map((player) => [player, 0]));
  }

  get bouts(): Bout[] {
    return this.rounds.flat();
  }

  /** All who take part, those with the most points first, of equal ones the stronger. */
  get ranking(): Player[] {
    const players = [...this.points.keys()];
    const value = (one: Player) => [this.pointsOf(one), powerOf(one, lineUp)] as const;
    return players.sort((a, b) => {
      const [[ours, own], [theirs, other]] = [value(a), value(b)];
      return theirs - ours || other - own;
    });
  }

  pointsOf(player: Player): number {
    return this.points.get(player) ?? 0;
  }

  has(player: Player): boolean {
    return this.points.has(player);
  }

  /** Lets somebody in who comes late; nobody fights any more once the groups are drawn. */
  admit(player: Player): void {
    const isLate = this.rounds.some(([bout]) => roundOf(bout!.place.round).period !== trials);
    if (!isLate && !this.has(player)) this.points.set(player, 0);
  }

  /** The latest fight of somebody. */
  boutOf(player: Player): Bout | undefined {
    return this.bouts.findLast((bout) => bout.has(player));
  }

  /** The fight of a round that all can bet on: the strongest two, and no account if possible. */
  offered(round: number): Bout | undefined {
    const bouts = this.rounds[round] ?? [];
    const strangers = bouts.filter(({ players }) =>
      players.every((one) => one instanceof Resident),
    );
    const weaker = ({ players }: Bout) => Math.min(...players.map((one) => powerOf(one, lineUp)));
    const [best] = (strangers.length > 0 ? strangers : bouts).toSorted(
      (a, b) => weaker(b) - weaker(a),
    );
    return best;
  }

  /** Says who fights whom, once. The rounds before are fought, should they have been left out. */
  draw(round: number): void {
    if (this.rounds[round]) return;
    if (round > 0) this.decide(round - 1);
    const { period, index } = roundOf(round);
    if (period === trials) this.rounds[round] = this.drawTrials(round, index);
    else if (period === top32 && index === 0) this.rounds[round] = this.drawGroups(round);
    else this.rounds[round] = this.drawWinners(round);
  }

  /** Fights out what was drawn. */
  decide(round: number): void {
    this.draw(round);
    for (const bout of this.rounds[round]!) {
      if (bout.winner !== open) continue;
      bout.winner = bout.record.win ? 0 : 1;
      this.reward(bout.players[bout.winner]!, pointsOfWin[roundOf(round).period]!);
    }
  }

  /**
   * Those who have come equally far are among themselves, and the stronger half of them meets the
   * weaker one. Whoever is left over has a rest.
   */
  private drawTrials(round: number, index: number): Bout[] {
    const players = this.ranking;
    const size = 2 * Math.ceil(players.length / 2 ** (index + 1));
    const pools = Array.from({ length: 2 ** index }, (_, pool) =>
      players.slice(pool * size, (pool + 1) * size),
    );
    return pools.flatMap((pool) => {
      const half = pool.length >> 1;
      return pool
        .slice(0, half)
        .map((player, at) =>
          this.bout({ round, group: 0, index: at + 1 }, player, pool[half + at]!),
        );
    });
  }

  /** The best of the trials are dealt out to the groups. */
  private drawGroups(round: number): Bout[] {
    const players = this.ranking.slice(0, finalists);
    for (const player of players) this.reward(player, pointsOfFinalist);
    const names = Array.from({ length: groups }, (_, index) => index + 1);
    return names.flatMap((group) => {
      const members = seeds.map((seed) => players[seed * groups + group - 1]!);
      return pairsOf(members).map(([first, second], at) =>
        this.bout({ round, group, index: at + 1 }, first, second),
      );
    });
  }

  /** The winners of neighbouring fights meet. */
  private drawWinners(round: number): Bout[] {
    const { period, index } = roundOf(round);
    const before = this.rounds[round - 1]!;
    const firstFights = period === top4 ? 2 : 4;
    return pairsOf(before).map(([one, other], at) => {
      const place =
        index === 0
          ? { group: 0, index: at + 1 }
          : { group: one.place.group, index: firstFights + Math.ceil(one.place.index / 2) };
      const [first, second] = [one, other].map(({ players, winner }) => players[winner]!);
      return this.bout({ round, ...place }, first!, second!);
    });
  }

  private reward(player: Player, points: number): void {
    this.points.set(player, this.pointsOf(player) + points);
  }

  private bout(place: BoutPlace, first: Player, second: Player): Bout {
    return new Bout(this.nextId(), place, [first, second]);
  }
}

function pairsOf<T>(all: readonly T[]): [T, T][] {
  return Array.from({ length: all.length >> 1 }, (_, at) => [all[2 * at]!, all[2 * at + 1]!]);
}
