import { expect, it } from 'vitest';
import { ByteArray } from '#engine';
import { Int64Util } from '../util/Int64Util';
import { SocketUtil } from '../util/SocketUtil';
import { BytesType } from './BytesType';
import { BytesUtil } from './BytesUtil';

it.each([
  [BytesType.BOOL, 1, true, '01'],
  [BytesType.BYTE, 1, -2, 'fe'],
  [BytesType.UNSIGNED_BYTE, 1, 254, 'fe'],
  [BytesType.SHORT, 2, -2, 'feff'],
  [BytesType.INT, 4, -2, 'feffffff'],
  [BytesType.UINT, 4, 4026531841, '010000f0'],
  [BytesType.INT64, 8, '_1_0_0_0_0_0_0_128', '0100000000000080'],
  [BytesType.INT64_NUMBER, 8, 2 ** 53 - 1, 'ffffffffffff1f00'],
  [BytesType.INT64_NUMBER, 8, -2, 'feffffffffffffff'],
  [BytesType.CHAR, 6, '甲a', 'bcd761000000'],
])('%s in %i bytes: %s', (type, length, value, hex) => {
  const bytes = new ByteArray();
  BytesUtil.write('', bytes, type, length, value);
  expect(Buffer.from(bytes.toUint8Array()).toString('hex')).toBe(hex);
  bytes.position = 0;
  expect(BytesUtil.read('', bytes, type, length)).toBe(value);
  expect(bytes.bytesAvailable).toBe(0);
});

it('never cuts a character of a text that is too long for its field', () => {
  const bytes = new ByteArray();
  BytesUtil.write('', bytes, BytesType.CHAR, 3, '甲乙');
  expect(bytes.length).toBe(3);
  bytes.position = 0;
  expect(BytesUtil.read('', bytes, BytesType.CHAR, 3)).toBe('甲');
});

it('gives no value when the bytes do not suffice', () => {
  expect(BytesUtil.read('', new ByteArray(new Uint8Array(3)), BytesType.INT)).toBeUndefined();
});

it('turns numbers into Int64 keys and back', () => {
  const bytes = new ByteArray();
  SocketUtil.writeInt64(4503599627370497, bytes);
  const back = Int64Util.getInt64Byte(Int64Util.getInt64Key(bytes));
  expect(SocketUtil.readInt64(back)).toBe(4503599627370497);
  expect(Int64Util.getInt64Key(new ByteArray())).toBe('');
});
