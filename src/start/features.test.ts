/*
 * Follows the value imports from the entry file through the sources and fails when they reach a
 * feature folder that is not in the shared list. The files are read as text, with paths relative
 * to the project folder.
 */
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';

/** What serves the login too. */
const shared = new Set(['messageBox', 'sound', 'Others', 'attr', 'item']);

/** Adds all files whose values a file imports, directly or not. */
function follow(file: string, found: Set<string>): Set<string> {
  // Ends the walk where files import each other in a circle.
  if (found.has(file)) return found;
  found.add(file);
  // Type imports are skipped because they load nothing at run time. A dynamic `import()` does not
  // match either.
  const imports = /^(?:import|export) (?!type)[^;]*?from '([^']+)'/gms;
  for (const [, path = ''] of readFileSync(file, 'utf8').matchAll(imports)) {
    const target = path.startsWith('#src') ? path.slice(1) : join(dirname(file), path);
    if (existsSync(`${target}.ts`)) follow(`${target}.ts`, found);
  }
  return found;
}

test('what is loaded before the login leads to no feature', () => {
  const files = [...follow('src/main.ts', new Set())];
  const features = files.flatMap((file) => /Managers\/(\w+)\//.exec(file)?.[1] ?? []);
  // Guards the next check, which an empty walk would pass as well.
  expect(features).toContain('messageBox');
  expect(features.filter((feature) => !shared.has(feature))).toEqual([]);
});
