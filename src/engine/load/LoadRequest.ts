import { guarded } from '../core/errors';
import type { ResourceKind } from './readers';

export interface LoadOptions {
  type: ResourceKind;
  /** 0 is loaded first, 4 last. */
  priority?: number;
  /** Whether the loader holds the resource for others; it does by default. */
  cache?: boolean;
  /** Past what the browser has kept. */
  fresh?: boolean;
  /** Gets the part that has arrived, from 0 to 1. */
  progress?: (fraction: number) => void;
  /** Who waits; `Loader.leave` knows the load by it. */
  owner?: unknown;
}

interface Waiting {
  owner?: unknown;
  progress?: (fraction: number) => void;
  complete?: (result: never) => void;
}

/** A resource on its way, with everyone who waits for it. */
export class LoadRequest {
  priority = 4;
  cache = false;
  fresh = false;

  private readonly abort = new AbortController();
  private waiting: Waiting[] = [];

  constructor(
    readonly url: string,
    readonly address: string,
    readonly type: ResourceKind,
  ) {}

  get signal(): AbortSignal {
    return this.abort.signal;
  }

  join(options: LoadOptions, complete: Waiting['complete']): void {
    const { priority = 1, cache = true, fresh = false, progress, owner } = options;
    this.priority = Math.min(this.priority, priority);
    this.cache ||= cache;
    this.fresh ||= fresh;
    this.waiting.push({ progress, complete, owner });
  }

  /** Whether anybody else waits. */
  leave(owner: unknown): boolean {
    this.waiting = this.waiting.filter((one) => one.owner !== owner);
    return this.waiting.length > 0;
  }

  cancel(): void {
    this.waiting = [];
    this.abort.abort();
  }

  report(fraction: number): void {
    for (const { progress } of this.waiting) guarded(() => progress?.(fraction));
  }

  finish(result: unknown): void {
    for (const { complete } of this.waiting) guarded(() => complete?.(result as never));
  }
}
