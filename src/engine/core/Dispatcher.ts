import { guarded } from './errors';

/** Under this name, which only the compiler knows, a class lists its events with their arguments. */
export declare const events: unique symbol;

/** The names of the events that an object raises. */
export type EventOf<T extends Dispatcher> = keyof T[typeof events] & string;

/** A listener is known by its caller and its method; `data` is the one argument of the event. */
export type Listener<C, Data = never> = (this: C, data: Data) => void;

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
  declare readonly [events]: object;

  /** Lists are replaced, never changed, while an event may be walking them. */
  #listeners: Record<string, readonly Entry[]> | null = null;

  /** The same caller and method for the same type is kept once, in its old place. */
  on<K extends EventOf<this>, C>(
    type: K,
    caller: C,
    method: Listener<C, this[typeof events][K]>,
  ): this {
    this.#add(type, caller, method, false);
    return this;
  }

  once<K extends EventOf<this>, C>(
    type: K,
    caller: C,
    method: Listener<C, this[typeof events][K]>,
  ): this {
    this.#add(type, caller, method, true);
    return this;
  }

  off<K extends EventOf<this>, C>(
    type: K,
    caller: C,
    method: Listener<C, this[typeof events][K]>,
  ): this {
    const list = this.#listeners?.[type];
    const entry = list?.find((one) => one.caller === caller && one.method === method);
    if (entry) this.#drop(type, entry);
    return this;
  }

  /** Removes every listener, or every one of a type. */
  offAll(type?: EventOf<this>): this {
    const all = this.#listeners;
    if (!all) return this;
    for (const key of type === undefined ? Object.keys(all) : [type]) {
      for (const entry of all[key] ?? []) entry.active = false;
      delete all[key];
    }
    return this;
  }

  hasListener(type: EventOf<this>): boolean {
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
  event(type: EventOf<this>, data?: unknown): boolean {
    const list = this.#listeners?.[type];
    if (!list) return false;
    for (const entry of list) this.#call(type, entry, data);
    return true;
  }

  /** For events that come from outside: a listener that fails costs the others nothing. */
  eventGuarded(type: EventOf<this>, data?: unknown): void {
    for (const entry of this.#listeners?.[type] ?? []) {
      guarded(() => this.#call(type, entry, data));
    }
  }

  #call(type: string, entry: Entry, data: unknown): void {
    if (!entry.active) return;
    if (entry.once) this.#drop(type, entry);
    entry.method.call(entry.caller, data as never);
  }

  #add<C, Data>(type: string, caller: C, method: Listener<C, Data>, once: boolean): void {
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
