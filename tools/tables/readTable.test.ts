import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { joinTable } from './readTable';

let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'tables-'));
});

afterEach(() => rmSync(folder, { recursive: true }));

/** Joins files of these texts, which are called a.tsv, b.tsv and so on. */
function joined(...texts: string[]) {
  const files = texts.map((text, index) => {
    const file = join(folder, `${'abc'[index]}.tsv`);
    writeFileSync(file, text);
    return file;
  });
  return joinTable('mydb_x_tbl', files);
}

test('features add records to a table, with the columns that they need', () => {
  const { columns, rows } = joined('id\tname\ttext\n1\tA\t\n1\tB\t\n', 'text\tid\nfoo\t2\n');
  expect(columns).toEqual(['id', 'name', 'text']);
  expect(rows).toEqual([
    ['1', 'A', ''],
    ['1', 'B', ''],
    ['2', '', 'foo'],
  ]);
});

test.each([
  ['an id of another file', 'id\n2\n1\n', /record 1 stands in .*a\.tsv and in .*b\.tsv/],
  ['an unknown column', 'id\tnmae\n2\tA\n', /b\.tsv: .*a\.tsv has no column "nmae"/],
  ['no id', 'name\nA\n', /b\.tsv: the column "id" is missing/],
  ['a cell too many', 'id\tname\n2\tA\t\n', /b\.tsv:2: 3 cells under 2 column names/],
])('a file with %s is refused', (_fault, text, message) => {
  expect(() => joined('id\tname\n1\tA\n', text)).toThrow(message);
});
