import { custom, image, list, view } from '#engine';
import { emptyNote, inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { gemCellSize, gemChoice } from './gemParts';

/** The gems that can be melted or recast. */
export class chongzhuUI extends view(
  'chongzhu',
  {
    ...windowFrame('宝石分解', 700, 900),
    imgList: image({ ...skins.inset, x: 36, y: 84, width: 628, height: 660 }),
    listGem: list({
      x: 44,
      y: 100,
      width: 612,
      height: 630,
      spaceX: 5,
      spaceY: 8,
      cell: custom('RecastBox', gemCellSize, gemChoice()),
    }),
    imgNull: emptyNote({ y: 300 }),
    btnCancel: pushButton('取消选择', 'blue', { x: 142, y: 804 }),
    btnAuto: pushButton('一键选择', 'green', { x: 350, y: 804 }),
    btnOper: pushButton('', 'orange', { x: 558, y: 804 }),
  },
  inMiddle(700, 900),
) {}
