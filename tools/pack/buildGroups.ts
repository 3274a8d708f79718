import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Group } from './Group';
import { Output } from './Output';
import { type Files, type Shelf, writeFiles } from './Shelf';
import { stampOf } from './stamp';

interface Places {
  /** Where the resource set goes, and where the stamps of its groups are kept. */
  target: string;
  cache: string;
  /** Has what others have built. */
  shelf: Shelf;
}

interface Record {
  stamp: string;
  files: string[];
}

/**
 * Run in the project's root. Builds the groups whose sources changed or whose files are missing,
 * side by side; gives their names.
 */
export async function buildGroups(groups: Group[], places: Places): Promise<string[]> {
  const built = await Promise.all(groups.map((group) => buildWhenStale(group, places)));
  removeLostGroups(groups, places);
  return groups.filter((_, index) => built[index]).map((group) => group.name);
}

async function buildWhenStale(group: Group, { target, cache, shelf }: Places): Promise<boolean> {
  const recordFile = join(cache, recordName(group));
  const old = readRecord(recordFile);
  const { inputs } = group;
  const stamp = typeof inputs === 'function' ? inputs() : stampOf(inputs);
  if (old && isFresh(old, stamp, target)) return false;
  const place = createHash('sha1').update(`${group.name} ${stamp}`).digest('hex');
  const made = await shelf.take(place, () => filesOf(group));
  writeFiles(target, made);
  const files = [...made.keys()];
  removeLeftovers(old, files, target);
  mkdirSync(cache, { recursive: true });
  writeFileSync(recordFile, JSON.stringify({ stamp, files }));
  return true;
}

async function filesOf(group: Group): Promise<Files> {
  const output = new Output();
  await group.build(output);
  return output.files;
}

function recordName({ name }: Group): string {
  return `${name.replaceAll('/', ' ')}.json`;
}

function readRecord(file: string): Record | undefined {
  return existsSync(file) ? (JSON.parse(readFileSync(file, 'utf8')) as Record) : undefined;
}

function isFresh(record: Record, stamp: string, target: string): boolean {
  return record.stamp === stamp && record.files.every((file) => existsSync(join(target, file)));
}

function removeLeftovers(old: Record | undefined, files: string[], target: string): void {
  // One path can be written in two ways: "./logo.png" is "logo.png" on the shelf.
  const kept = new Set(files.map((file) => join(target, file)));
  for (const file of (old?.files ?? []).map((one) => join(target, one))) {
    if (!kept.has(file)) rmSync(file, { force: true });
  }
}

/** Groups come and go with their sources; another one may have taken over the files. */
function removeLostGroups(groups: Group[], { target, cache }: Places): void {
  const known = groups.map(recordName);
  const kept = known.flatMap((record) => readRecord(join(cache, record))?.files ?? []);
  for (const record of readdirSync(cache).filter((name) => !known.includes(name))) {
    removeLeftovers(readRecord(join(cache, record)), kept, target);
    rmSync(join(cache, record));
  }
}
