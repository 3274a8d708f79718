import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { createFont, type TTF } from 'fonteditor-core';
import subsetFont from 'subset-font';
import type { Output } from '../pack/Output';
import { latinLetters } from './latinLetters';

const require = createRequire(import.meta.url);

/** The heaviest cut: the thinner ones fade on paper at 18 to 22 pixels. */
const chinese = '@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-700-normal.woff';

/** Clearer than the letters of the Chinese font, above all in numbers. */
const latin = '@fontsource/lora/files/lora-latin-600-normal.woff';

const isLatin = /[!-~×]/;

/** Blanks show nothing, and emojis come from the device. */
const isDrawn = /[^\s\p{Emoji_Presentation}]/u;

/** Writes a font with these characters. Browsers go by its content, not by its name. */
export async function writeFont(output: Output, path: string, characters: string[]): Promise<void> {
  const others = characters.filter((character) => !isLatin.test(character));
  const whole = createFont(await cut(chinese, others), { type: 'ttf' });
  const letters = characters.filter((character) => isLatin.test(character));
  if (letters.length > 0) whole.merge(latinLetters(await cut(latin, letters)), { scale: 1 });
  passForRegular(whole.get());
  const unpacked = whole.write({ type: 'ttf' }) as Buffer;
  checkGlyphs(unpacked, characters);
  output.write(path, await subsetFont(unpacked, characters.join(''), { targetFormat: 'woff' }));
}

function cut(file: string, characters: string[]): Promise<Buffer> {
  const font = readFileSync(require.resolve(file));
  return subsetFont(font, characters.join(''), { targetFormat: 'truetype' });
}

/** Browsers would take what is missing from a font of the device. */
function checkGlyphs(font: Buffer, characters: string[]): void {
  const { cmap, glyf } = createFont(font, { type: 'ttf' }).get();
  const isMissing = (character: string) =>
    !glyf[cmap[character.codePointAt(0)!]!]?.contours?.length;
  const missing = characters.filter((one) => isDrawn.test(one) && isMissing(one));
  if (missing.length > 0) throw new Error(`The font of all texts lacks ${missing.join(' ')}`);
}

/** Browsers make no bold letters from a font that calls itself bold. */
function passForRegular({ head, 'OS/2': style }: TTF.TTFObject): void {
  head.macStyle &= ~1;
  style.usWeightClass = 400;
  style.fsSelection = (style.fsSelection & ~0x20) | 0x40;
}
