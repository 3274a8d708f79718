import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { createFont, type TTF } from 'fonteditor-core';
import subsetFont from 'subset-font';
import { charactersIn } from '../pack/charactersIn';
import type { Group } from '../pack/Group';
import { sourcesOf } from '../pack/sourcesOf';
import { stampOf } from '../pack/stamp';
import { latinLetters } from './latinLetters';

const require = createRequire(import.meta.url);

/** The heaviest cut: the thinner ones fade on paper at 18 to 22 pixels. */
const chinese = '@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-700-normal.woff';

/** Clearer than the letters of the Chinese font, above all in numbers. */
const latin = '@fontsource/lora/files/lora-latin-600-normal.woff';

const isLatin = /[!-~×]/;

/**
 * The font of all texts: the characters that the game uses, and the 3,755 common ones, because
 * players type names and chat lines.
 */
export const font: Group = {
  name: 'font',
  inputs: () => charactersNeeded().join('') + stampOf(sourcesOf('tools/art/fontGroup.ts')),
  build: async (output) => {
    const characters = charactersNeeded();
    const others = characters.filter((character) => !isLatin.test(character));
    const whole = createFont(await cut(chinese, others), { type: 'ttf' });
    const letters = await cut(
      latin,
      characters.filter((character) => isLatin.test(character)),
    );
    whole.merge(latinLetters(letters), { scale: 1 });
    passForRegular(whole.get());
    const unpacked = whole.write({ type: 'ttf' }) as Buffer;
    // Browsers go by the content, not by the name: packed it is half the size.
    output.write(
      'font/SIMKAI.ttf',
      await subsetFont(unpacked, characters.join(''), { targetFormat: 'woff2' }),
    );
  },
};

function cut(file: string, characters: string[]): Promise<Buffer> {
  const font = readFileSync(require.resolve(file));
  return subsetFont(font, characters.join(''), { targetFormat: 'truetype' });
}

/** Browsers make no bold letters from a font that calls itself bold. */
function passForRegular({ head, 'OS/2': style }: TTF.TTFObject): void {
  head.macStyle &= ~1;
  style.usWeightClass = 400;
  style.fsSelection = (style.fsSelection & ~0x20) | 0x40;
}

function charactersNeeded(): string[] {
  const used = charactersIn(['src', 'resources', 'sandbox']);
  return [...new Set(commonCharacters() + used)].sort();
}

/** The first level of the national standard, rows 16 to 55 of its table. */
function commonCharacters(): string {
  const bytes: number[] = [];
  for (let row = 0xb0; row <= 0xd7; row++) {
    const last = row === 0xd7 ? 0xf9 : 0xfe;
    for (let cell = 0xa1; cell <= last; cell++) bytes.push(row, cell);
  }
  return new TextDecoder('gbk').decode(Uint8Array.from(bytes));
}
