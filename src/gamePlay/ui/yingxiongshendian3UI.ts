import { box, custom, image, label, list, view } from '#engine';
import { attributeCell, outlined, skillCell } from './heroParts';
import { skins } from './skins';
import { fontSize, textColor } from './theme';
import { tipClose, tipGround, tipMargin, tipView, tipWidth } from './tipParts';

const light = { fontSize: fontSize.normal, ...outlined } as const;

const columns = { x: tipMargin, width: tipWidth - 2 * tipMargin, columns: 2, spaceX: 8, spaceY: 6 };

/** A hero that could come of a star. */
export class yingxiongshendian3UI extends view(
  'yingxiongshendian3',
  {
    backGround: tipGround(),
    boxHead: box(
      { width: tipWidth, height: 176 },
      {
        imgHead: image({ ...skins.dark, x: 15, y: 14, width: tipWidth - 30, height: 146 }),
        boxCard: custom(
          'FlatCardGrid',
          { x: 38, y: 34, width: 106, height: 106 },
          {
            ctn: custom('EditorImg', { width: 106, height: 106, baseUI: true }),
            icon: custom('EditorImg', { x: 7, y: 3, width: 92, height: 92 }),
          },
        ),
        labName: label({ x: 164, y: 38, fontSize: fontSize.large, color: textColor.onLacquer }),
        labType: label({ ...light, x: 164, y: 76 }),
        labGrade: label({ ...light, x: 250, y: 76 }),
        labPower: label({ ...light, x: 164, y: 112, text: '战力' }),
        labCP: label({ ...light, x: 220, y: 112 }),
      },
    ),
    boxAttr: box(
      { y: 180, width: tipWidth },
      {
        listAttr: list({
          ...columns,
          cell: attributeCell((columns.width - columns.spaceX) / 2),
        }),
      },
    ),
    boxSkills: box(
      { y: 300, width: tipWidth, height: 130 },
      { listSkill: list({ x: tipMargin, y: 14, horizontal: true, cell: skillCell() }) },
    ),
    ...tipClose(),
  },
  tipView,
) {}
