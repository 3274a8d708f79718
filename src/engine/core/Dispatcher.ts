import { guarded } from './errors';

/** A listener is known by its caller and its method; `data` is the one argument of the event. */
export type Listener<C> = (this: C, data: never) => void;

interface Entry {
  caller: unknown;
  method: Listener<unknown>;
  once: boolean;
  /** Cleared on removal, so that a running event passes the entry over. */
  active: boolean;
}

/**
 * Raises events for listeners, in the order in which they were added. Much derives from it, so what
 * is its own is hidden from subclasses.
 */
export class Dispatcher {
  /** Lists are replaced, never changed, while an event may be walking them. */
  #listeners: Record<string, readonly Entry[]> | null = null;

  /** The same caller and method for the same type is kept once, in its old place. */
  on<C>(type: string, caller: C, method: Listener<C>): this {
    this.#add(type, caller, method, false);
    return this;
  }

  once<C>(type: string, caller: C, method: Listener<C>): this {
    this.#add(type, caller, method, true);
    return this;
  }

  off<C>(type: string, caller: C, method: Listener<C>): this {
    const list = this.#listeners?.[type];
    const entry = list?.find((one) => one.caller === caller && one.method === method);
    if (entry) this.#drop(type, entry);
    return this;
  }

  /** Removes every listener, or every one of a type. */
  offAll(type?: string): this {
    const all = this.#listeners;
    if (!all) return this;
    for (const key of type === undefined ? Object.keys(all) : [type]) {
      for (const entry of all[key] ?? []) entry.active = false;
      delete all[key];
    }
    return this;
  }

  hasListener(type: string): boolean {
    return (this.#listeners?.[type]?.length ?? 0) > 0;
  }

  /** Of all types. */
  get listenerCount(): number {
    return Object.values(this.#listeners ?? {}).flat().length;
  }

  /**
   * Runs the listeners of a type; true when there was one. A listener removed meanwhile no longer
   * runs, one added meanwhile waits for the next event. An exception reaches the caller.
   */
  event(type: string, data?: unknown): boolean {
    const list = this.#listeners?.[type];
    if (!list) return false;
    for (const entry of list) this.#call(type, entry, data);
    return true;
  }

  /** For events that come from outside: a listener that fails costs the others nothing. */
  eventGuarded(type: string, data?: unknown): void {
    for (const entry of this.#listeners?.[type] ?? []) {
      guarded(() => this.#call(type, entry, data));
    }
  }

  #call(type: string, entry: Entry, data: unknown): void {
    if (!entry.active) return;
    if (entry.once) this.#drop(type, entry);
    entry.method.call(entry.caller, data as never);
  }

  #add<C>(type: string, caller: C, method: Listener<C>, once: boolean): void {
    this.#listeners ??= Object.create(null) as Record<string, readonly Entry[]>;
    const list = this.#listeners[type] ?? [];
    const entry: Entry = { caller, method: method as Listener<unknown>, once, active: true };
    const at = list.findIndex((one) => one.caller === caller && one.method === method);
    if (at < 0) {
      this.#listeners[type] = [...list, entry];
      return;
    }
    // Only the flag can differ: a running event must still see the listener in its place.
    list[at]!.once = once;
  }

  #drop(type: string, entry: Entry): void {
    entry.active = false;
    const list = this.#listeners?.[type];
    if (!this.#listeners || !list) return;
    const rest = list.filter((one) => one !== entry);
    if (rest.length) this.#listeners[type] = rest;
    else delete this.#listeners[type];
  }
}
