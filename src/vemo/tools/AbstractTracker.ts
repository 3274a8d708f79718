/** Keeps classes that are also made by name from being created without a subclass. */
export class AbstractTracker {
  /** Fails when the object under construction is of exactly the given class. */
  static abstract(target: object, limit: abstract new (...args: never[]) => object): void {
    if (target.constructor === limit) throw new Error('the class was Abstract!');
  }
}
