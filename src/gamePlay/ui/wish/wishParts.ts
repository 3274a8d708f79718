import { custom, image, label, type Props } from '#engine';
import type { ItemNumCell } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/runtime/ItemNumCell';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/** The room of the altar's pages. */
export const altarPage = { width: 750, height: 1140 } as const;

/** How many the player has of something that the altar takes. */
export const countCell = (place: Props<ItemNumCell>) =>
  custom(
    'ItemNumCell',
    { width: 150, height: 42, input: 'on', ...place },
    {
      imgPlate: image({ ...skins.coinPlate, width: 150, height: 42 }),
      icon: custom('EditorImg', { x: 6, y: 1, width: 40, height: 40, unloadedIcon: false }),
      num: label({
        x: 48,
        y: 10,
        width: 86,
        align: 'center',
        fontSize: fontSize.normal,
        color: textColor.onLacquer,
      }),
    },
  );
