/*
 * Builds the portrait page: a grid that allows selection and one button that applies the choice.
 * The page takes its size from the shared look page, so that it fits the box of the window around
 * it.
 */
import { custom, image, list, view } from '#engine';
import { pushButton } from '../kit/frames';
import { lookPage } from '../kit/lookParts';
import { skins } from '../kit/skins';

/**
 * Five of these with gaps of 2 need 5 * 118 + 4 * 2 = 598 of the list's 600. The selection frame
 * reaches 3 beyond each side.
 */
const headCell = custom(
  'LookCell',
  { width: 118, height: 118 },
  {
    imgSlot: image({ ...skins.slot, width: 118, height: 118 }),
    icon: custom('EditorImg', { x: 9, y: 9, width: 100, height: 100 }),
    selectBox: image({ ...skins.selected, x: -3, y: -3, width: 124, height: 124 }),
    tip: image({ skin: 'ui/xingxiang/worn.png', x: 62, y: 0 }),
  },
);

/** The portraits that the player can choose. */
export class changeappearance1UI extends view(
  'changeappearance1',
  {
    imgList: image({ ...skins.inset, x: 16, y: 18, width: 632, height: 752 }),
    listHead: list({
      x: 34,
      y: 36,
      width: 600,
      height: 716,
      columns: 5,
      spaceX: 2,
      spaceY: 10,
      selectEnable: true,
      cell: headCell,
    }),
    btnChange: pushButton('替 换', 'orange', { x: 332, y: 824 }),
  },
  lookPage,
) {}
