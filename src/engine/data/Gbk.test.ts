import { expect, test } from 'vitest';
import { gbk } from './Gbk';

test.each([
  { text: 'ab1', bytes: [0x61, 0x62, 0x31] },
  { text: '中a国', bytes: [0xd6, 0xd0, 0x61, 0xb9, 0xfa] },
  { text: '丂', bytes: [0x81, 0x40] },
])('$text', ({ text, bytes }) => {
  expect([...gbk.encode(text)]).toEqual(bytes);
  expect(gbk.length(text)).toBe(bytes.length);
  expect(gbk.decode(Uint8Array.from(bytes))).toBe(text);
});

test('what GBK lacks becomes one question mark', () => {
  expect(gbk.decode(gbk.encode('a😀b'))).toBe('a?b');
});

test.each([
  [0, ''],
  [3, '英a'],
  [4, '英a'],
  [5, '英a雄'],
  [9, '英a雄'],
])('cut to %i bytes no character is halved', (bytes, text) => {
  expect(gbk.cut('英a雄', bytes)).toBe(text);
});
