import { charactersIn } from '../pack/charactersIn';
import type { Group } from '../pack/Group';
import { sourcesOf } from '../pack/sourcesOf';
import { stampOf } from '../pack/stamp';

/** The characters of each file of the font of all texts. */
export interface FontFiles {
  [path: string]: string[];
}

/**
 * The font of all texts. What the game itself says comes first; the others of the 3,755 common
 * characters, because players type names and chat lines, come behind the login.
 */
export const font: Group = {
  name: 'font',
  inputs: () => JSON.stringify(fontFiles()) + stampOf(sourcesOf('tools/art/writeFont.ts')),
  build: async (output) => {
    const { writeFont } = await import('./writeFont');
    for (const [path, characters] of Object.entries(fontFiles())) {
      await writeFont(output, path, characters);
    }
  },
};

export function fontFiles(): FontFiles {
  const own = [...charactersIn(['src', 'resources', 'sandbox', 'tools/tables'])];
  const known = new Set(own);
  return {
    'font/SIMKAI.ttf': own,
    'font/SIMKAI.rare.ttf': [...commonCharacters()].filter((one) => !known.has(one)).sort(),
  };
}

/** The wide blank and the first level of the national standard, rows 16 to 55 of its table. */
function commonCharacters(): string {
  const bytes = [0xa1, 0xa1];
  for (let row = 0xb0; row <= 0xd7; row++) {
    const last = row === 0xd7 ? 0xf9 : 0xfe;
    for (let cell = 0xa1; cell <= last; cell++) bytes.push(row, cell);
  }
  return new TextDecoder('gbk').decode(Uint8Array.from(bytes));
}
