/** What the pool looks at when the object is a node. */
interface Pooled {
  readonly destroyed?: boolean;
  removeSelf?(): unknown;
}

/** Keeps objects for reuse under a name. Whoever takes one sets it up again. */
export class Pool {
  private readonly idle = new Map<string, Set<object>>();

  take<T extends object>(name: string, make: () => T): T {
    const objects = this.idle.get(name);
    for (const object of objects ?? []) {
      objects?.delete(object);
      if (!(object as Pooled).destroyed) return object as T;
    }
    return make();
  }

  /** A node leaves its parent; a destroyed one is not kept. */
  give(name: string, object: object): void {
    const pooled = object as Pooled;
    if (pooled.destroyed) return;
    pooled.removeSelf?.();
    const objects = this.idle.get(name);
    if (objects) objects.add(object);
    else this.idle.set(name, new Set([object]));
  }
}

export const pool = new Pool();
