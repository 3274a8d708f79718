import { expect, test } from 'vitest';
import { missing } from './missing';

type Method = (...args: unknown[]) => unknown;

const odd = (item: number) => item % 2 === 1;
const calls: [name: string, ...args: unknown[]][] = [
  ['at', 0],
  ['at', -1],
  ['at', 4],
  ['at', -5],
  ['at', 1.5],
  ['at'],
  ['findLast', odd],
  ['findLastIndex', odd],
  ['findLastIndex', () => false],
  ['toReversed'],
  ['toSorted'],
  ['toSorted', (a: number, b: number) => b - a],
  ['with', -1, 7],
  ['with', 4, 7],
  ['toSpliced', 1, 2, 8, 9],
  ['toSpliced', 1],
];

/** What a call gives, or the kind of its error; and what it leaves of the list. */
function outcome(method: unknown, list: object, args: unknown[]): unknown[] {
  try {
    return [(method as Method).apply(list, args), list];
  } catch (error) {
    return [(error as Error).name, list];
  }
}

/** Node has all of it by itself. */
function expectSame(methods: object, list: () => object, name: string, args: unknown[]): void {
  const own = outcome(Reflect.get(methods, name), list(), args);
  expect(own).toStrictEqual(outcome(Reflect.get(list(), name), list(), args));
}

test.each(calls)('%s %s %s does what newer browsers do', (name, ...args) => {
  expectSame(missing.array, () => [5, 2, 10, 3], name, args);
  if (name in missing.typedArray) {
    expectSame(missing.typedArray, () => new Uint8Array([5, 2, 10, 3]), name, args);
  }
});
