import { expect, test } from 'vitest';
import { URLVariables } from './URLVariables';

// Decoding goes byte by byte and only once: %E4%B8%AD gives three characters, not 中, and %2526
// stops at %26.
test.each([
  ['a=1&b=2&a=3', { a: '3', b: '2' }],
  ['sign=ab==', { sign: 'ab' }],
  ['v=%41%u4E2D+%', { v: 'A中+%' }],
  ['a=%uD83D%uDE00&b=%uD800x', { a: '😀', b: '\ufffdx' }],
  ['name=%E4%B8%AD', { name: 'ä¸\u00ad' }],
  ['a&b=&&c=%2526', { a: '', b: '', c: '%26' }],
])('%s', (text, expected) => {
  expect({ ...new URLVariables(text) }).toEqual(expected);
});
