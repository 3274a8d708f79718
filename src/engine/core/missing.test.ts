import { afterAll, expect, test } from 'vitest';
import { fillInMissing } from './missing';

type Method = (...args: unknown[]) => unknown;

const newer = ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with'];

/** Node has it all by itself: it is taken away, filled in, and given back. */
const owners = [Array.prototype, Object.getPrototypeOf(Uint8Array.prototype), String.prototype];
const natives = [...owners, Object].flatMap((owner) =>
  [...newer, 'hasOwn'].flatMap((name) => {
    const native = Object.getOwnPropertyDescriptor(owner, name);
    return native ? { owner, name, native } : [];
  }),
);
for (const { owner, name } of natives) Reflect.deleteProperty(owner, name);
fillInMissing();

afterAll(() => {
  for (const { owner, name, native } of natives) Object.defineProperty(owner, name, native);
});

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
function outcome(method: Method, list: unknown, args: unknown[]): unknown[] {
  try {
    return [method.apply(list, args), list];
  } catch (error) {
    return [(error as Error).name, list];
  }
}

test.each(calls)('%s %s %s does what newer browsers do', (name, ...args) => {
  const lists = [() => [5, 2, 10, 3], () => new Uint8Array([5, 2, 10, 3]), () => 'text'];
  owners.forEach((owner, index) => {
    const native = natives.find((one) => one.owner === owner && one.name === name)?.native.value;
    const list = lists[index]!;
    if (!native) return;
    expect(outcome(owner[name], list(), args)).toStrictEqual(outcome(native, list(), args));
  });
});

test('only what an object has itself is its own', () => {
  const one = { has: undefined };
  expect(['has', 'toString'].map((key) => Object.hasOwn(one, key))).toEqual([true, false]);
});
