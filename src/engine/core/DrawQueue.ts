import { guarded } from './errors';
import type { Method } from './Timer';

interface Call {
  caller: unknown;
  method: Method<unknown, unknown[]>;
  args: unknown[];
}

type Calls = Map<unknown, Map<unknown, Call>>;

/**
 * Calls that run once before the next drawing, however often they are asked for. What is asked
 * for while they run joins them, but each caller's method runs only once a frame.
 */
export class DrawQueue {
  private waiting: Calls = new Map();
  /** What has run in the frame that is under way; none between frames. */
  private done: Calls | null = null;
  private nextFrame: Calls = new Map();

  call<C, A extends unknown[] = []>(caller: C, method: Method<C, A>, args?: A): void {
    const ran = this.done?.get(caller)?.has(method);
    const call = { caller, method: method as unknown as Call['method'], args: args ?? [] };
    put(ran ? this.nextFrame : this.waiting, call);
  }

  /** Runs a pending call at once instead of before the drawing. */
  runNow<C, A extends unknown[]>(caller: C, method: Method<C, A>): void {
    const call = this.waiting.get(caller)?.get(method);
    if (!call) return;
    this.clear(caller, method);
    call.method.apply(call.caller, call.args);
  }

  clear<C, A extends unknown[]>(caller: C, method: Method<C, A>): void {
    this.waiting.get(caller)?.delete(method);
    this.nextFrame.get(caller)?.delete(method);
  }

  clearAll(caller: unknown): void {
    // Emptied, not removed: `run` may be walking through the caller's own calls.
    this.waiting.get(caller)?.clear();
    this.nextFrame.delete(caller);
  }

  run(): void {
    if (this.done || this.waiting.size === 0) return;
    this.done = new Map();
    // Entries added to a map while it is walked are reached by the same walk.
    for (const [caller, calls] of this.waiting) {
      for (const [method, call] of calls) {
        calls.delete(method);
        put(this.done, call);
        guarded(() => call.method.apply(call.caller, call.args));
      }
      if (calls.size === 0) this.waiting.delete(caller);
    }
    this.done = null;
    this.waiting = this.nextFrame;
    this.nextFrame = new Map();
  }
}

function put(calls: Calls, call: Call): void {
  const own = calls.get(call.caller);
  if (own) own.set(call.method, call);
  else calls.set(call.caller, new Map([[call.method, call]]));
}
