/*
 * Lists the groups of skeleton files to be built, each with a name, the inputs it depends on and a
 * function that writes its output. The writers are imported only inside the build functions, so
 * loading this list does not load them.
 */
import type { Group } from '../pack/Group';
import { sourcesOf } from '../pack/sourcesOf';

/**
 * The writer's path is given by hand and must match the import in the same group's build, or the
 * inputs would describe another writer.
 */
const inputs = (file: string) => ['tools/figures/group.ts', 'tools/pack', ...sourcesOf(file)];

/** Skeletons: the figures, the life in the town, and lights that screens play by their number. */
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
  {
    name: 'screen effects',
    inputs: inputs('tools/figures/writeScreenEffects.ts'),
    build: async (output) => (await import('./writeScreenEffects')).writeScreenEffects(output),
  },
  {
    name: 'battle effects',
    inputs: inputs('tools/figures/writeBattleEffects.ts'),
    build: async (output) => (await import('./writeBattleEffects')).writeBattleEffects(output),
  },
  {
    name: 'relics',
    inputs: inputs('tools/figures/writeRelics.ts'),
    build: async (output) => (await import('./writeRelics')).writeRelics(output),
  },
  {
    name: 'fortunes',
    inputs: inputs('tools/figures/writeFortunes.ts'),
    build: async (output) => (await import('./writeFortunes')).writeFortunes(output),
  },
];
