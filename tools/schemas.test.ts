import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import protobuf from 'protobufjs';
import { afterEach, expect, test } from 'vitest';
import { readSchemaFiles } from './schemas';

const root = mkdtempSync(join(tmpdir(), 'schemas-'));
const folder = join(root, 'resources/protobuf');
const head = 'syntax = "proto3";\n\npackage netData;\n\n';

function write(files: Record<string, string>): void {
  for (const [name, text] of Object.entries(files)) {
    mkdirSync(join(folder, name, '..'), { recursive: true });
    writeFileSync(join(folder, name), head + text);
  }
}

afterEach(() => rmSync(root, { recursive: true }));

test('the messages of a feature come with the file that the client loads', () => {
  write({
    'about_trade.proto': 'message stOld { int32 a = 1; }\n',
    'shop/about_trade.proto': 'import "baseStructs.proto";\nmessage stNew { stOld old = 1; }\n',
  });
  const text = readSchemaFiles(root).get('about_trade.proto')!;
  const { root: schema, imports } = protobuf.parse(text, { keepCase: true });
  expect(imports).toEqual(['baseStructs.proto']);
  expect(schema.lookupType('netData.stNew').fields.old!.resolve().resolvedType?.name).toBe('stOld');
});

test('a file that the client would not load is refused', () => {
  write({ 'about_trade.proto': '', 'shop/shop.proto': '' });
  expect(() => readSchemaFiles(root)).toThrow('shop/shop.proto');
});
