import { custom, label, type Props } from '#engine';
import type { FateGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/fate/runtime/FateGrid';
import { fontSize, outlined } from './theme';

// Fortunes, wherever they are shown.

/** The icon, the level on its lower edge, and the name below it. */
export const fateParts = (width: number, size = 92) => ({
  ctn: custom('EditorImg', {
    x: (width - size) / 2,
    width: size,
    height: size,
    unloadedIcon: false,
  }),
  lev: label({
    y: size - 24,
    width,
    align: 'center',
    fontSize: fontSize.small,
    ...outlined,
  }),
  name: label({ y: size + 3, width, align: 'center', fontSize: fontSize.small }),
});

/** A fortune to look at; a tap explains it. */
export const fateCell = (place: Props<FateGrid> = {}) =>
  custom('FateGrid', { width: 104, height: 118, input: 'on', ...place }, fateParts(104));
