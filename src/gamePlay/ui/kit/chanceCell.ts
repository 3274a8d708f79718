import { custom, image, label, type Props } from '#engine';
import type { SummonRetBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/summon/SummonRetBox';
import type { ChanceGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/wish/ChanceGrid';
import { starRow } from './heroParts';
import { skins } from './skins';
import { fontSize, textColor } from './theme';

/** What can be drawn, with its chance. */
export const chanceCell = (place: Props<ChanceGrid> = {}) =>
  custom(
    'ChanceGrid',
    { width: 130, height: 160, input: 'on', ...place },
    {
      ctn: custom('EditorImg', { x: 12, width: 106, height: 106, baseUI: true }),
      icon: custom('EditorImg', { x: 19, y: 3, width: 92, height: 92 }),
      camp: custom('EditorImg', { x: 8, y: -4, width: 34, height: 43, baseUI: true }),
      count: label({
        y: 62,
        width: 114,
        align: 'right',
        fontSize: fontSize.small,
        color: textColor.white,
        stroke: 3,
      }),
      star: starRow(22, { centerX: 0, y: 84 }),
      imgPlate: image({ ...skins.strip, x: 5, y: 116, width: 120, height: 30 }),
      oppo: label({
        y: 120,
        width: 130,
        align: 'center',
        fontSize: fontSize.normal,
        color: textColor.onLacquer,
      }),
    },
  );

export const drawnSize = { width: 130, height: 150 } as const;

/** What a summon has brought. */
export const drawnCell = (place: Props<SummonRetBox> = {}) =>
  custom(
    'SummonRetBox',
    { ...drawnSize, ...place },
    {
      ctn: custom('EditorImg', { x: 12, width: 106, height: 106, baseUI: true }),
      icon: custom('EditorImg', { x: 19, y: 3, width: 92, height: 92 }),
      camp: custom('EditorImg', { x: 8, y: -4, width: 34, height: 43, baseUI: true }),
      count: label({
        x: 50,
        y: 8,
        width: 60,
        align: 'right',
        fontSize: 22,
        color: textColor.white,
        stroke: 3,
      }),
      star: starRow(22, { centerX: 0, y: 84 }),
      name: label({ y: 114, width: 130, align: 'center', fontSize: fontSize.normal, stroke: 2 }),
    },
  );
