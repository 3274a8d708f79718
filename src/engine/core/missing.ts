// Brings to the oldest browsers what they lack of the language, before anything else runs. What stands here
// is declared in `src/tsconfig.json`, and nothing newer is: the compiler refuses it.

/** An array, or a typed one. */
interface List<T> extends ArrayLike<T> {
  [index: number]: T;
  slice(): List<T>;
  reverse(): List<T>;
  sort(order?: (a: T, b: T) => number): List<T>;
}

type Test<T> = (item: T, index: number, list: List<T>) => unknown;

function placeOf({ length }: ArrayLike<unknown>, index: number): number {
  const place = Math.trunc(index) || 0;
  return place < 0 ? place + length : place;
}

function at<T>(this: ArrayLike<T>, index: number): T | undefined {
  return this[placeOf(this, index)];
}

function findLastIndex<T>(this: List<T>, test: Test<T>, self?: unknown): number {
  let index = this.length - 1;
  while (index >= 0 && !test.call(self, this[index]!, index, this)) index--;
  return index;
}

const ofLists = {
  at,
  findLastIndex,
  findLast<T>(this: List<T>, test: Test<T>, self?: unknown): T | undefined {
    return this[findLastIndex.call(this, test as Test<unknown>, self)];
  },
  toReversed<T>(this: List<T>): List<T> {
    return this.slice().reverse();
  },
  toSorted<T>(this: List<T>, order?: (a: T, b: T) => number): List<T> {
    return this.slice().sort(order);
  },
  with<T>(this: List<T>, index: number, item: T): List<T> {
    const place = placeOf(this, index);
    if (place < 0 || place >= this.length) throw new RangeError(`Invalid index: ${index}`);
    const copy = this.slice();
    copy[place] = item;
    return copy;
  },
};

function toSpliced<T>(this: T[], ...change: [start: number, count: number, ...items: T[]]): T[] {
  const copy = this.slice();
  copy.splice(...change);
  return copy;
}

function hasOwn(one: object, key: PropertyKey): boolean {
  return Object.getOwnPropertyDescriptor(one, key) !== undefined;
}

function fillIn(owner: object, methods: object): void {
  for (const [name, value] of Object.entries(methods)) {
    if (!(name in owner)) {
      Object.defineProperty(owner, name, { value, writable: true, configurable: true });
    }
  }
}

/** Runs by itself; tests take away what they have. */
export function fillInMissing(): void {
  fillIn(Array.prototype, { ...ofLists, toSpliced });
  fillIn(Object.getPrototypeOf(Uint8Array.prototype), ofLists);
  fillIn(String.prototype, { at });
  fillIn(Object, { hasOwn });
}

fillInMissing();
