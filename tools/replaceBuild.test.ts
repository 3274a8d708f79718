import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { afterAll, expect, test } from 'vitest';
import { replaceBuild } from './replaceBuild';

const folder = mkdtempSync(`${tmpdir()}/build-`);
afterAll(() => rmSync(folder, { recursive: true }));

/** The page of the sources, as builds write it for a version. */
function build(version: string): void {
  const page = readFileSync('index.html', 'utf8');
  mkdirSync(`${folder}/new/assets`, { recursive: true });
  writeFileSync(`${folder}/new/index.html`, page.replace("resCfgVer = '1.0'", version));
  writeFileSync(`${folder}/new/assets/${version}.js`, '');
}

test('the settings of the page and the scripts of publishers outlast the next build', () => {
  build('first');
  replaceBuild(`${folder}/new`, `${folder}/dist`);
  const page = `${folder}/dist/index.html`;
  const changed = readFileSync(page, 'utf8').replace("cver: 'PELLAM'", "cver: 'KWT', lang: '$&'");
  writeFileSync(page, changed);
  mkdirSync(`${folder}/dist/js`);
  writeFileSync(`${folder}/dist/js/publisher.js`, 'own');

  build('second');
  replaceBuild(`${folder}/new`, `${folder}/dist`);
  expect(readFileSync(page, 'utf8')).toBe(changed.replace('first', 'second'));
  expect(readdirSync(`${folder}/dist`)).toEqual(['assets', 'index.html', 'js']);
  expect(readdirSync(`${folder}/dist/assets`)).toEqual(['second.js']);
  expect(readFileSync(`${folder}/dist/js/publisher.js`, 'utf8')).toBe('own');
});
