import { Period } from './Period';
import { monday } from './zone';

/** Stretches of given lengths, in seconds, which begin anew after the last of them. */
export class Cycle extends Period {
  private readonly whole: number;

  /** Some cycle begins at the second `from`: a Monday's first one, if nothing else is said. */
  constructor(
    private readonly lengths: readonly number[],
    private readonly from = monday,
  ) {
    super();
    this.whole = lengths.reduce((sum, length) => sum + length, 0);
  }

  /** Which of the lengths the present stretch has. */
  get phase(): number {
    return this.number - this.round * this.lengths.length;
  }

  /** The number of the present cycle. */
  get round(): number {
    return Math.floor(this.number / this.lengths.length);
  }

  override numberAt(second: number): number {
    const round = Math.floor((second - this.from) / this.whole);
    const first = round * this.lengths.length;
    const later = this.lengths.findIndex((_, phase) => this.beginOf(first + phase + 1) > second);
    return first + later;
  }

  override beginOf(number: number): number {
    const round = Math.floor(number / this.lengths.length);
    const before = this.lengths.slice(0, number - round * this.lengths.length);
    return before.reduce((sum, length) => sum + length, this.from + round * this.whole);
  }
}
