import type { Group } from '../pack/Group';
import { atlasGroup } from './atlasGroup';
import { baseUI } from './ui/baseUI';

const shared = [
  'tools/art/paint.ts',
  'tools/art/theme.ts',
  'tools/art/icons.ts',
  'tools/art/lettering.ts',
];

/** All that is drawn. */
export const artGroups: Group[] = [atlasGroup('baseUI', [...shared, 'tools/art/ui'], baseUI)];
