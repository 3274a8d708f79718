/*
 * Runs flyText over each damage kind, a large loss and gain, and each prefix, then looks up the
 * resulting characters in the chosen font's .fnt file, which must already be built.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { DmgType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combat/type/DmgType';
import { flyText } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combat/words/flyText';
import { readRows } from '../tables/readRows';

function glyphsOf(font: string): Set<string> {
  const description = readFileSync(`public/bitmapFont/${font}.fnt`, 'utf8');
  const codes = description.matchAll(/char id=(\d+)/g);
  return new Set(Array.from(codes, ([, code]) => String.fromCharCode(Number(code))));
}

test('every text that flies in a battle has its glyphs', () => {
  // Object.values of a numeric enum also yields the member names, so the filter keeps just the
  // numbers that flyText is to receive.
  const kinds = Object.values(DmgType).filter((kind) => typeof kind === 'number');
  const prefixes = new Set(['', '反伤', ...readRows('mydb_status_tbl').map((row) => row.结算前缀)]);
  const missing = kinds.flatMap((kind) =>
    [-1234567890, 1234567890].flatMap((change) =>
      [...prefixes].flatMap((prefix) => {
        const { font, text } = flyText(kind, change, prefix);
        const glyphs = glyphsOf(font);
        return [...text].filter((char) => !glyphs.has(char)).map((char) => `${font}: ${char}`);
      }),
    ),
  );
  expect([...new Set(missing)]).toEqual([]);
});
