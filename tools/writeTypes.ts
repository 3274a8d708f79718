import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';

const folder = '.cache/types';

/** Writes declarations that the compiler finds by themselves. */
export function writeTypes(name: string, text: string): void {
  const file = `${folder}/${name}.d.ts`;
  if (existsSync(file) && readFileSync(file, 'utf8') === text) return;
  mkdirSync(folder, { recursive: true });
  writeFileSync(file, text);
}
