/** An object whose set-up is a step of its own, after its constructors are through. */
export interface Buildable {
  setUp(): void;
}

/**
 * Makes an object and then sets it up.
 *
 * A subclass's fields get their first values only after the base constructor has run, so a base
 * constructor must not call operations that subclasses override: what they store would be wiped.
 * Everything that has such operations does them in `setUp` and is made here.
 */
export function create<A extends unknown[], T extends Buildable>(
  type: new (...args: A) => T,
  ...args: A
): T {
  const made = new type(...args);
  made.setUp();
  return made;
}
