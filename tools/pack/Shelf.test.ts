/*
 * Runs the shelf on a temporary folder of its own, which is removed after the tests.
 */
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { Shelf } from './Shelf';

const place = mkdtempSync(join(tmpdir(), 'shelf-'));
afterAll(() => rmSync(place, { recursive: true }));

test('the same sources are built once for all, and only the latest builds are kept', async () => {
  let builds = 0;
  const build = async () => new Map([['assets/index.js', `build ${++builds}`]]);
  // Each take has a new `Shelf`, so reuse can come only through the folder: the second 'a' is read
  // back, and a, b and c make three builds.
  for (const stamp of ['a', 'a', 'b', 'c']) await new Shelf(place, 2).take(stamp, build);
  expect(builds).toBe(3);
  const files = await new Shelf(place, 2).take('c', build);
  expect(String(files.get('assets/index.js'))).toBe('build 3');
  expect(readdirSync(place)).toHaveLength(2);
});
