import { charactersIn } from '../pack/charactersIn';
import type { Group } from '../pack/Group';
import { sourcesOf } from '../pack/sourcesOf';
import { stampOf } from '../pack/stamp';

/**
 * The font of all texts: the characters that the game uses, and the 3,755 common ones, because
 * players type names and chat lines.
 */
export const font: Group = {
  name: 'font',
  inputs: () => charactersNeeded().join('') + stampOf(sourcesOf('tools/art/writeFont.ts')),
  build: async (output) => (await import('./writeFont')).writeFont(output, charactersNeeded()),
};

export function charactersNeeded(): string[] {
  const used = charactersIn(['src', 'resources', 'sandbox', 'tools/tables']);
  return [...new Set(commonCharacters() + used)].sort();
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
