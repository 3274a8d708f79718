import { custom, label, type Props } from '#engine';
import type { FlatCardGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/runtime/FlatCardGrid';
import { textColor } from './theme';

/** A head with its frame, camp and level, for cells that show more besides. */
export const heroIconParts = () => ({
  ctn: custom('EditorImg', { width: 106, height: 106, baseUI: true }),
  icon: custom('EditorImg', { x: 7, y: 3, width: 92, height: 92 }),
  camp: custom('EditorImg', { x: -2, y: -4, width: 34, height: 43, baseUI: true }),
  level: label({
    x: 40,
    y: 76,
    width: 60,
    align: 'right',
    fontSize: 22,
    color: textColor.white,
    stroke: 3,
    strokeColor: textColor.outline,
  }),
});

/** The head of a hero or a monster with camp and level, to look at. */
export const heroIcon = (place: Props<FlatCardGrid> = {}) =>
  custom('FlatCardGrid', { width: 106, height: 106, ...place }, heroIconParts());
