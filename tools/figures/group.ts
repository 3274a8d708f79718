import type { Group } from '../pack/Group';
import { sourcesOf } from '../pack/sourcesOf';

const inputs = (file: string) => ['tools/figures/group.ts', 'tools/pack', ...sourcesOf(file)];

/** Skeletons: who fights and stands about, who walks through the town, and the life on its houses. */
export const figures: Group[] = [
  {
    name: 'figures',
    inputs: inputs('tools/figures/writeFigures.ts'),
    build: async (output) => (await import('./writeFigures')).writeFigures(output),
  },
  {
    name: 'town life',
    inputs: inputs('tools/figures/writeTownLife.ts'),
    build: async (output) => (await import('./writeTownLife')).writeTownLife(output),
  },
];
