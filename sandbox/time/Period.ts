import { clock } from './Clock';

/** Time cut into stretches that follow one another, such as days, months or phases. */
export abstract class Period {
  /** The number of the stretch that holds a second. */
  abstract numberAt(second: number): number;

  /** The second in which a stretch begins. */
  abstract beginOf(number: number): number;

  /** That of the present stretch. */
  get number(): number {
    return this.numberAt(clock.now);
  }

  /** The second in which the present stretch began, and the one in which the next begins. */
  get begins(): number {
    return this.beginOf(this.number);
  }

  get ends(): number {
    return this.after(clock.now);
  }

  /** The first second after the given one in which a stretch begins. */
  after(second: number): number {
    return this.beginOf(this.numberAt(second) + 1);
  }
}
