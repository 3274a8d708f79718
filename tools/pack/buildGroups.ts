import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Group } from './Group';
import { Output } from './Output';
import { stampOf } from './stamp';

interface Places {
  root: string;
  /** Where the resource set goes, and where the stamps of its groups are kept. */
  target: string;
  cache: string;
}

interface Record {
  stamp: string;
  files: string[];
}

/** Builds the groups whose sources changed or whose files are missing; gives their names. */
export async function buildGroups(groups: Group[], places: Places): Promise<string[]> {
  const built: string[] = [];
  for (const group of groups) {
    const recordFile = join(places.cache, `${group.name.replaceAll('/', ' ')}.json`);
    const old = readRecord(recordFile);
    const { inputs } = group;
    const stamp = typeof inputs === 'function' ? inputs() : stampOf(places.root, inputs);
    if (old && isFresh(old, stamp, places.target)) continue;
    const output = new Output(places.target);
    await group.build(output);
    removeLeftovers(old, output.files, places.target);
    mkdirSync(places.cache, { recursive: true });
    writeFileSync(recordFile, JSON.stringify({ stamp, files: output.files }));
    built.push(group.name);
  }
  return built;
}

function readRecord(file: string): Record | undefined {
  return existsSync(file) ? (JSON.parse(readFileSync(file, 'utf8')) as Record) : undefined;
}

function isFresh(record: Record, stamp: string, target: string): boolean {
  return record.stamp === stamp && record.files.every((file) => existsSync(join(target, file)));
}

function removeLeftovers(old: Record | undefined, files: string[], target: string): void {
  const kept = new Set(files);
  for (const file of old?.files ?? []) {
    if (!kept.has(file)) rmSync(join(target, file), { force: true });
  }
}
