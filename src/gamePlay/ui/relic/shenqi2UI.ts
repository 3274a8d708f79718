import { bar, box, image, label, view } from '#engine';
import { pushButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { attributes, cost, page } from './relicParts';

/** The page on which the level of a relic rises. */
export class shenqi2UI extends view(
  'shenqi2',
  {
    listAttrLev: attributes(14, 16, 662),
    imgExp: image(
      { ...skins.barBack, x: 14, y: 74, width: 662, height: 30 },
      {
        barExp: bar({ ...skins.barJade, x: 4, y: 4, width: 654, height: 22 }),
        labExp: label({ ...outlined, centerX: 0, centerY: 0, fontSize: fontSize.small }),
      },
    ),
    labFull: label({
      centerX: 0,
      y: 76,
      text: '已达最高等级',
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    imgCosts: image({ ...skins.row, x: 14, y: 122, width: 662, height: 72 }),
    ...cost('imgCost1', 'labLevCost1', 90, 134),
    ...cost('imgCost2', 'labLevCost2', 390, 134),
    boxBtn: box(
      { y: 212, width: page.width, height: 90 },
      {
        btnLevUp: pushButton('强 化', 'orange', { x: 200, y: 44 }),
        btnLevUpAll: pushButton('一键升级', 'green', { x: 490, y: 44 }),
      },
    ),
  },
  page,
) {}
