/*
 * Runs keptBuild in a temporary folder with a counting build function, to see when it builds and
 * how many folders stay.
 */
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { keptBuild } from './keptBuild';

const place = mkdtempSync(join(tmpdir(), 'builds-'));
afterAll(() => rmSync(place, { recursive: true }));

test('a client is built once from the same sources, and only the latest builds are kept', async () => {
  let builds = 0;
  const build = async () => new Map([['assets/index.js', `build ${++builds}`]]);
  // Six calls with five different stamps: the second 'a' must find its folder, so the counter ends
  // at 5.
  for (const stamp of ['a', 'a', 'b', 'c', 'd', 'e']) await keptBuild(stamp, build, place);
  expect(builds).toBe(5);
  const files = await keptBuild('e', build, place);
  expect(String(files.get('assets/index.js'))).toBe('build 5');
  expect(readdirSync(place)).toHaveLength(4);
});
