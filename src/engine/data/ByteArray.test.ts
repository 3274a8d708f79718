import { expect, test } from 'vitest';
import { ByteArray } from './ByteArray';
import { deflate } from './inflate';

test('what was written reads back, most significant byte first, while the buffer grows', () => {
  const bytes = new ByteArray();
  for (let round = 0; round < 20; round++) {
    bytes.writeByte(-2);
    bytes.writeShort(-300);
    bytes.writeInt(0x01020304);
    bytes.writeBoolean(true);
    bytes.writeUTF('英雄😀');
    bytes.writeBytes(new ByteArray(new Uint8Array([7, 8])));
  }
  expect([...bytes.toUint8Array().subarray(3, 7)]).toEqual([1, 2, 3, 4]);
  bytes.position = 0;
  for (let round = 0; round < 20; round++) {
    const numbers = [bytes.readByte(), bytes.readShort(), bytes.readInt()];
    expect(numbers).toEqual([-2, -300, 0x01020304]);
    expect([bytes.readBoolean(), bytes.readUTF()]).toEqual([true, '英雄😀']);
    expect([...bytes.readBytes(2)]).toEqual([7, 8]);
  }
  expect(bytes.bytesAvailable).toBe(0);
});

test('unsigned numbers', () => {
  const bytes = new ByteArray(new Uint8Array(3).fill(0xff));
  expect([bytes.readUnsignedByte(), bytes.readUnsignedShort()]).toEqual([0xff, 0xffff]);
});

test.each([
  ['readInt', (bytes: ByteArray) => bytes.readInt()],
  ['readBytes', (bytes: ByteArray) => bytes.readBytes(4)],
  ['readUTF', (bytes: ByteArray) => bytes.readUTF()],
])('%s past the end throws', (_name, read) => {
  expect(() => read(new ByteArray(new Uint8Array([0, 2, 65])))).toThrow(RangeError);
});

test('old content does not come back when a shortened buffer grows again', () => {
  const bytes = new ByteArray(new Uint8Array([1, 2, 3, 4]));
  bytes.length = 1;
  bytes.length = 3;
  expect([...bytes.toUint8Array()]).toEqual([1, 0, 0]);
  bytes.position = 3;
  bytes.clear();
  expect([bytes.length, bytes.position]).toEqual([0, 0]);
});

test('a zlib stream is replaced by its content, and a damaged one refused', () => {
  const text = '招募'.repeat(500);
  const packed = deflate(new TextEncoder().encode(text));
  const bytes = new ByteArray(packed);
  bytes.position = 5;
  bytes.inflate();
  expect(bytes.readUTFBytes()).toBe(text);
  expect(() => new ByteArray(packed.subarray(0, 20)).inflate()).toThrow();
});

test.each([
  [1000, 1000, 1000],
  [2000, 1000, 1001],
  [1_000_000, 1_000_000, 1_000_000],
])('of a stream with %i bytes and at most %i, %i arrive', (length, most, arrived) => {
  const bytes = new ByteArray(deflate(Uint8Array.from({ length }, (_, index) => index)));
  bytes.inflate(most);
  expect(bytes.length).toBe(arrived);
  expect(bytes.toUint8Array().at(-1)).toBe((arrived - 1) & 255);
});

test('a stream that never seems to end is given up', () => {
  const bytes = new ByteArray(deflate(new Uint8Array(20 << 20)));
  bytes.inflate(1 << 20);
  expect(bytes.length).toBeLessThan(10 << 20);
});
