import { guarded } from './errors';

/** A timer call is known by its caller and its method. */
export type Method<C, A extends unknown[] = []> = (this: C, ...args: A) => void;

interface Task {
  caller: unknown;
  method: Method<unknown, unknown[]>;
  args: unknown[];
  /** Interval of a repeating call, 0 for a single one. */
  every: number;
  /** Counted in frames instead of milliseconds. */
  frames: boolean;
  /** Timer time, or frame number, of the next call. */
  due: number;
  active: boolean;
}

/**
 * Calls methods later, on a time of its own that grows by the frame's length times `scale`.
 * At scale 0 nothing moves, frame counts included.
 */
export class Timer {
  scale = 1;

  /** Length of the last frame in timer time. */
  delta = 0;

  private time: number;
  private frame = 0;
  private tasks: Task[] = [];

  constructor(start = 1_000_000) {
    this.time = start;
  }

  get now(): number {
    return this.time;
  }

  get frameCount(): number {
    return this.frame;
  }

  /**
   * Calls once after a delay in milliseconds; a delay of 0 or less calls before this returns.
   * `coverBefore` drops what is pending for the same caller and method.
   */
  once<C, A extends unknown[] = []>(
    delay: number,
    caller: C,
    method: Method<C, A>,
    args?: A,
    coverBefore = true,
  ): void {
    if (delay > 0) {
      this.add(delay, 0, false, caller, method, args, coverBefore);
      return;
    }
    if (coverBefore) this.clear(caller, method);
    guarded(() => method.apply(caller, args ?? ([] as unknown[] as A)));
  }

  /** Calls after every full interval, at most once a frame; missed calls are dropped. */
  loop<C, A extends unknown[] = []>(
    interval: number,
    caller: C,
    method: Method<C, A>,
    args?: A,
    coverBefore = true,
  ): void {
    this.add(interval, Math.max(interval, 1), false, caller, method, args, coverBefore);
  }

  /** Calls once after some frames, never in the present one. */
  frameOnce<C, A extends unknown[] = []>(
    frames: number,
    caller: C,
    method: Method<C, A>,
    args?: A,
    coverBefore = true,
  ): void {
    this.add(Math.max(frames, 1), 0, true, caller, method, args, coverBefore);
  }

  frameLoop<C, A extends unknown[] = []>(
    frames: number,
    caller: C,
    method: Method<C, A>,
    args?: A,
    coverBefore = true,
  ): void {
    const every = Math.max(frames, 1);
    this.add(every, every, true, caller, method, args, coverBefore);
  }

  /** Drops every pending call of a caller's method, those due later in this frame too. */
  clear<C, A extends unknown[]>(caller: C, method: Method<C, A>): void {
    this.drop((task) => task.caller === caller && task.method === method);
  }

  clearAll(caller: unknown): void {
    this.drop((task) => task.caller === caller);
  }

  /** Moves the timer on by one frame of the given length and runs what is due. */
  update(elapsed: number): void {
    this.delta = elapsed * this.scale;
    if (this.scale === 0) return;
    this.time += this.delta;
    this.frame++;
    if (this.tasks.length === 0) return;
    const due = this.tasks.filter((task) => task.due <= this.clockOf(task));
    due.sort((a, b) => this.lateness(b) - this.lateness(a));
    for (const task of due) {
      if (task.active) this.run(task);
    }
    if (due.length) this.tasks = this.tasks.filter((task) => task.active);
  }

  private run(task: Task): void {
    if (task.every) {
      const missed = Math.floor((this.clockOf(task) - task.due) / task.every);
      task.due += (missed + 1) * task.every;
    } else {
      task.active = false;
    }
    guarded(() => task.method.apply(task.caller, task.args));
  }

  private clockOf(task: Task): number {
    return task.frames ? this.frame : this.time;
  }

  /** How long a call has been due; one counted in frames is due right now. */
  private lateness(task: Task): number {
    return task.frames ? 0 : this.time - task.due;
  }

  private add<C, A extends unknown[]>(
    wait: number,
    every: number,
    frames: boolean,
    caller: C,
    method: Method<C, A>,
    args: A | undefined,
    coverBefore: boolean,
  ): void {
    if (coverBefore) this.clear(caller, method);
    this.tasks.push({
      caller,
      method: method as unknown as Method<unknown, unknown[]>,
      args: args ?? [],
      every,
      frames,
      due: (frames ? this.frame : this.time) + wait,
      active: true,
    });
  }

  private drop(matches: (task: Task) => boolean): void {
    if (!this.tasks.some(matches)) return;
    this.tasks = this.tasks.filter((task) => {
      if (!matches(task)) return true;
      task.active = false;
      return false;
    });
  }
}
