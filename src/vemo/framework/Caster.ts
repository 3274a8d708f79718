interface Entry<L, E> {
  listener: L;
  handler: (this: L, event: E) => void;
}

/** An ordered list of listeners, each with the one operation that gets the events. */
export class Caster<L, E> {
  private readonly entries: Entry<L, E>[] = [];

  /** A listener that is added again moves to the end. */
  addListener(listener: L, handler: (this: L, event: E) => void): void {
    this.removeListener(listener);
    this.entries.push({ listener, handler });
  }

  removeListener(listener: L): void {
    const at = this.entries.findIndex((entry) => entry.listener === listener);
    if (at >= 0) this.entries.splice(at, 1);
  }

  dispatch(event: E): void {
    for (const { listener, handler } of this.entries) handler.call(listener, event);
  }
}
