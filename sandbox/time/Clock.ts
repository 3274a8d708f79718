import type { Period } from './Period';
import { zone } from './zone';

/** Something that happens whenever another stretch of a period begins. */
export interface Turn {
  period: Period;
  /** It belongs to the last second of the stretch that ends. */
  isLast?: boolean;
  run(): void;
}

/** A server that goes by the clock. */
export interface Follower {
  readonly turns: readonly Turn[];
  /** The clock was moved. */
  jumped(): void;
}

/** The time of the servers: that of the machine, until a command or a test moves it. */
export class Clock {
  readonly followers = new Set<Follower>();

  /** Seconds by which it is ahead of the machine. */
  private ahead = 0;

  /** When it was stopped, in the machine's milliseconds. */
  private stopped: number | null = null;

  /** The second up to which everything has happened. */
  private passed = Date.now() / 1000;

  /** The time of what happens just now, when that is late. */
  private held: number | null = null;

  /** In seconds, with a fraction. */
  get now(): number {
    return this.held ?? this.machine;
  }

  private get machine(): number {
    return (this.stopped ?? Date.now()) / 1000 + this.ahead;
  }

  /** Seconds by which what happens just now is late, because the clock was moved over it. */
  get late(): number {
    return this.machine - this.now;
  }

  /** Moves it by some seconds. What lies on the way happens in its order, each at its own time. */
  move(by: number): void {
    this.goAlong(by);
    if (by < 0) this.passed = this.now;
    for (const follower of this.followers) follower.jumped();
  }

  /** The same when the clients are there already, or have stayed behind; nothing happens twice by that. */
  goAlong(by: number): void {
    this.stopped = null;
    this.ahead += by;
    this.catchUp();
  }

  /** Lets no time pass until it goes along again: a midnight meanwhile would have to be taken back. */
  stop(): void {
    this.stopped = Date.now();
  }

  /** Sets it to a date, which may lie in the past. */
  set(date: string): void {
    this.move(Date.parse(date) / 1000 - this.now);
  }

  /** Lets everything happen whose time has come. */
  catchUp(): void {
    const { now } = this;
    for (let time = this.nextTime; time <= now; time = this.nextTime) {
      const due = this.turns.filter(({ period }) => period.after(this.passed) === time);
      this.at(time - 1, () => due.filter(({ isLast }) => isLast).forEach(run));
      this.passed = time;
      this.at(time, () => due.filter(({ isLast }) => !isLast).forEach(run));
    }
    this.passed = Math.max(this.passed, now);
  }

  /** Looks at everything, or has something happen, as if it were this second. */
  at<T>(second: number, look: () => T): T {
    const before = this.held;
    this.held = second;
    try {
      return look();
    } finally {
      this.held = before;
    }
  }

  /** The date and the time of day in China. */
  toString(): string {
    return new Date((this.now + zone) * 1000).toISOString().slice(0, 19).replace('T', ' ');
  }

  private get turns(): Turn[] {
    return [...this.followers].flatMap(({ turns }) => turns);
  }

  private get nextTime(): number {
    return Math.min(...this.turns.map(({ period }) => period.after(this.passed)));
  }
}

/** A fault of one leaves the others to happen. */
function run(turn: Turn): void {
  try {
    turn.run();
  } catch (error) {
    console.error(error);
  }
}

export const clock = new Clock();
