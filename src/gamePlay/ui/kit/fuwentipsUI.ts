import { box, custom, label, list, view } from '#engine';
import { pushButton, textButton } from './frames';
import { attrList, skillRow } from './runeParts';
import { fontSize, textColor } from './theme';
import { tipClose, tipGround, tipMargin, tipPlate, tipView, tipWidth } from './tipParts';

const listWidth = tipWidth - 2 * tipMargin;

const heading = (text: string) =>
  label({ x: tipMargin, y: 6, text, color: textColor.onPaperTitle });

/** The tip of a rune. */
export class fuwentipsUI extends view(
  'fuwentips',
  {
    backGround: tipGround(),
    boxHead: box(
      { width: tipWidth, height: 172 },
      {
        imgHead: tipPlate(),
        imgQuality: custom('EditorImg', { x: 38, y: 34, width: 106, height: 106, baseUI: true }),
        imgCtn: custom('EditorImg', { x: 46, y: 42, width: 90, height: 90 }),
        labName: label({ x: 164, y: 38, fontSize: fontSize.large }),
        labType: label({ x: 164, y: 78, color: textColor.onLacquerSoft }),
        labCPName: label({ x: 164, y: 110, color: textColor.onLacquerSoft }),
        labCP: label({ x: 220, y: 110, color: textColor.onLacquer }),
      },
    ),
    boxAttr: box(
      { y: 180, width: tipWidth },
      { labAttrTitle: heading('符文属性'), listAttr: attrList(tipMargin, 38, listWidth) },
    ),
    boxSkill: box(
      { y: 330, width: tipWidth },
      {
        labSkillType: heading(''),
        btnSkill: textButton('技能一览>', { x: tipWidth - tipMargin - 50, y: 18 }),
        listSkill: list({ x: tipMargin, y: 38, width: listWidth, cell: skillRow(listWidth) }),
      },
    ),
    boxAct: box(
      { y: 540, width: tipWidth, height: 115 },
      {
        btnMelt: pushButton('', 'blue', { x: tipWidth / 2 - 110, y: 56 }),
        btnAct: pushButton('', 'red', { x: tipWidth / 2 + 110, y: 56 }),
        btnRoll: pushButton('洗 练', 'orange', { x: tipWidth / 2, y: 134 }),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
