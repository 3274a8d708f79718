import { box, custom, image, label, list, view } from '#engine';
import { inMiddle, pushButton } from '../kit/frames';
import { attributeCell } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined } from '../kit/theme';
import { path } from './relicParts';

/** A relic has woken up, or a skin: it stands in its light. */
export class shenqijihuotishiUI extends view(
  'shenqijihuotishi',
  {
    imgBand: image({ ...skins.dark, y: 96, width: 640, height: 560 }),
    imgHalo: image({ skin: path('halo.png'), centerX: 0, y: 60 }),
    imgTitle: image(
      { ...skins.titleBar, centerX: 0, y: 60, width: 400, height: 72 },
      {
        labTitle: label({
          centerX: 0,
          centerY: -2,
          text: '神器已唤醒',
          fontSize: fontSize.title,
          ...outlined,
        }),
      },
    ),
    imgPic: custom('EditorImg', { x: 190, y: 140, width: 260, height: 260 }),
    boxRelic: custom(
      'RelicGrid',
      { x: 320, y: 270, width: 0, height: 0 },
      {
        eff: box({ width: 0, height: 0, scaleX: 1.1, scaleY: 1.1 }),
        name: label({
          x: -200,
          y: 150,
          width: 400,
          align: 'center',
          fontSize: fontSize.title,
          ...outlined,
        }),
      },
    ),
    // One attribute alone stands in the middle.
    listAttr: list({ centerX: 0, y: 484, columns: 2, spaceX: 8, cell: attributeCell(276) }),
    btnClose: pushButton('确 定', 'orange', { x: 320, y: 590 }),
  },
  inMiddle(640, 680),
) {}
