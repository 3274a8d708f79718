import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';
import { charactersIn } from '../pack/charactersIn';
import type { Group } from '../pack/Group';
import { asRegular } from './asRegular';

const require = createRequire(import.meta.url);
/** The heaviest cut: the thinner ones fade on paper at 18 to 22 pixels. */
const source = '@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-700-normal.woff';

/**
 * The font of all texts: the characters that the game uses, and the 3,755 common ones, because
 * players type names and chat lines.
 */
export const font: Group = {
  name: 'font',
  inputs: charactersNeeded,
  build: async (output) => {
    const whole = readFileSync(require.resolve(source));
    const text = charactersNeeded();
    const regular = asRegular(await subsetFont(whole, text, { targetFormat: 'truetype' }));
    // Browsers go by the content, not by the name: packed it is half the size.
    output.write('font/SIMKAI.ttf', await subsetFont(regular, text, { targetFormat: 'woff2' }));
  },
};

function charactersNeeded(): string {
  const used = charactersIn(['src', 'resources', 'sandbox']);
  return [...new Set(commonCharacters() + used)].sort().join('');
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
