import { expect, test } from 'vitest';
import { numbered } from './numbered';

test.each([
  ['from 0', { ball0: 'a', ball1: 'b', ball3: 'd' }, ['a', 'b']],
  ['from 1', { ball1: 'b', ball2: 'c', balls: 'x' }, ['b', 'c']],
])('members are found %s on until a number is missing', (_, members, found) => {
  expect(numbered(members as { ball1: string }, 'ball')).toEqual(found);
});
