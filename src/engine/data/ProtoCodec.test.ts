import { expect, test, vi } from 'vitest';
import { network } from '../net/network';
import { ProtoCodec } from './ProtoCodec';

const schema = `syntax = "proto3"; package netData;
  message stItem { int64 i64Id = 1; int32 dwCount = 2; }
  message stAll {
    int32 nVal_a = 1; sint32 zig = 2; uint32 big = 3; bool flag = 4; double real = 5; float half = 6;
    string word = 7; bytes szName = 8; int64 id = 9; uint64 uid = 10; fixed64 fixedId = 11;
    stItem item = 12; repeated stItem items = 13; repeated bytes names = 14; repeated int64 ids = 15;
    int64 scoreVal = 16;
  }`;

function makeCodec(): ProtoCodec {
  const codec = new ProtoCodec();
  codec.add('all.proto', schema);
  return codec;
}

test('each kind of field survives the round trip', () => {
  const body = {
    nVal_a: -5,
    zig: -6,
    big: 4294967295,
    flag: true,
    real: 0.1,
    half: 1.5,
    word: '英雄',
    szName: '\ufeff剑客😀$&',
    id: '-9007199254740993',
    uid: '18446744073709551615',
    fixedId: 9007199254740991,
    item: { i64Id: 7, dwCount: 0 },
    items: [
      { i64Id: '9007199254740993', dwCount: 1 },
      { i64Id: 0, dwCount: 2 },
    ],
    names: ['', '甲'],
    ids: [0, -1, '9007199254740992'],
    scoreVal: 12,
  };
  const codec = makeCodec();
  expect(codec.verify('netData.stAll', body)).toBeNull();
  expect(codec.decode('netData.stAll', codec.encode('netData.stAll', body))).toEqual(body);
});

test('absent fields have their defaults', () => {
  const codec = makeCodec();
  const empty = codec.decode('netData.stAll');
  expect(empty).toMatchObject({ nVal_a: 0, flag: false, szName: '', id: 0, item: null, items: [] });
  expect(codec.encode('netData.stAll', {})).toHaveLength(0);
});

test('amounts are numbers even beyond the exact ones', () => {
  const codec = makeCodec();
  const bytes = codec.encode('netData.stAll', { scoreVal: '9007199254740993' });
  expect(codec.decode('netData.stAll', bytes).scoreVal).toBe(9007199254740992);
});

test.each([
  [{ nVal_a: '3' }, 'nVal_a'],
  [{ id: 'none' }, 'id'],
  [{ szName: 5 }, 'szName'],
  [{ items: {} }, 'items'],
  [{ item: { dwCount: 1.5 } }, 'item.dwCount'],
  [{ unknown: 1, item: null }, null],
])('the check of %j names %s', (body, field) => {
  const fault = makeCodec().verify('netData.stAll', body);
  if (field) expect(fault).toContain(field);
  else expect(fault).toBeNull();
});

test('bytes cut in the middle of a character keep the rest of the message', () => {
  const codec = makeCodec();
  const bytes = codec.encode('netData.stAll', { szName: '英雄', nVal_a: 3 });
  bytes[bytes.lastIndexOf(0x84)] = 0x20;
  expect(codec.decode('netData.stAll', bytes)).toMatchObject({ nVal_a: 3 });
});

test('files are fetched with what they import, each once, also in circles', async () => {
  const files: Record<string, string> = {
    'res/a.proto': 'syntax = "proto3"; import "base.proto"; message A { Base base = 1; }',
    'res/b.proto': 'syntax = "proto3"; import "base.proto"; message B { Base base = 1; }',
    'res/base.proto': 'syntax = "proto3"; import "a.proto"; message Base { int32 x = 1; }',
  };
  const fetch = vi.fn(async (url: string) => {
    return new Response(files[url] ?? '', { status: files[url] ? 200 : 404 });
  });
  network.fetch = fetch;
  const codec = new ProtoCodec();
  codec.resolvePath = (_origin, name) => `res/${name}`;
  const names = ['a.proto', 'b.proto', 'a.proto', 'missing.proto'];
  const load = (name: string) => new Promise((resolve) => codec.load(name, resolve));
  expect(await Promise.all(names.map(load))).toEqual([true, true, true, false]);
  expect(fetch).toHaveBeenCalledTimes(4);
  expect(codec.has('B')).toBe(true);
  expect(codec.decode('B', codec.encode('B', { base: { x: 1 } }))).toEqual({ base: { x: 1 } });
});
