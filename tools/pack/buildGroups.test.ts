import { existsSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { buildGroups } from './buildGroups';
import type { Group } from './Group';
import { Shelf } from './Shelf';

let folder: string;
let shelf: Shelf;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'groups-'));
  shelf = new Shelf(join(folder, 'shelf'), 3);
});
afterEach(() => rmSync(folder, { recursive: true }));

test('a group is built again when a source changed or a file is gone, else left alone', async () => {
  const source = join(folder, 'source.txt');
  const places = { target: join(folder, 'out'), cache: join(folder, 'cache'), shelf };
  let names = ['./a.txt', 'b.txt'];
  const group: Group = {
    name: 'letters/all',
    inputs: [source],
    build: (output) => {
      for (const name of names) output.write(name, name);
    },
  };
  const build = () => buildGroups([group], places);

  writeFileSync(source, '1');
  expect(await build()).toEqual(['letters/all']);
  expect(await build()).toEqual([]);

  rmSync(join(places.target, 'a.txt'));
  expect(await build()).toEqual(['letters/all']);
  expect(existsSync(join(places.target, 'a.txt'))).toBe(true);

  writeFileSync(source, '2');
  names = ['a.txt'];
  expect(await build()).toEqual(['letters/all']);
  expect(existsSync(join(places.target, 'b.txt'))).toBe(false);
  expect(await build()).toEqual([]);
});

test('the files of a group that is gone go too, but not those that another has taken over', async () => {
  const places = { target: join(folder, 'out'), cache: join(folder, 'cache'), shelf };
  const group = (name: string, ...files: string[]): Group => ({
    name,
    inputs: [],
    build: (output) => {
      for (const file of files) output.write(file, name);
    },
  });
  await buildGroups([group('old', 'a.txt', 'b.txt')], places);
  await buildGroups([group('new', 'b.txt')], places);
  expect(readdirSync(places.target)).toEqual(['b.txt']);
});
