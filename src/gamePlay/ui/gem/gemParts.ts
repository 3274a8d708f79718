import { box, custom, image, label } from '#engine';
import { skins } from '../kit/skins';
import { fontSize } from '../kit/theme';

/** What a cell for choosing gems shows: icon and name, and a mark over a chosen gem. */
export const gemChoice = () => ({
  boxItem: custom(
    'IconGridNameCellL',
    { x: 6, width: 106, height: 132, input: 'off' },
    {
      ctn: box({ width: 106, height: 106 }),
      name: label({ x: -6, y: 110, width: 118, align: 'center', fontSize: fontSize.small }),
    },
  ),
  imgMask: image({ ...skins.selected, x: 1, y: -5, width: 116, height: 116, visible: false }),
});

export const gemCellSize = { width: 118, height: 140 } as const;
