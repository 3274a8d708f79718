/*
 * Lays out the tip of an item as boxes stacked from top to bottom: item, power, base attributes,
 * gems, gem skill, suit, description and buttons. Each section has its own box with places counted
 * from its top, so a section can be moved or hidden as a whole. In the last one, boxOper is as
 * large as the strip and comes after btnSell, so its three buttons lie over that one if both are
 * shown.
 */
import { box, custom, label, list, rich, view } from '#engine';
import { pushButton } from '../kit/frames';
import { attrList, skillRow } from '../kit/runeParts';
import { fontSize, textColor } from '../kit/theme';
import { itemInfo, tipClose, tipGround, tipMargin, tipView, tipWidth } from '../kit/tipParts';

/**
 * Room between the two side margins. The lists, the skill row, the suit cell and the description
 * share it, so their edges line up.
 */
const listWidth = tipWidth - 2 * tipMargin;

/**
 * Starts 8 to the left of the margin that the lists keep to. The lists below begin at y 38, so a
 * larger font must still end above that.
 */
const heading = (text: string) =>
  label({ x: tipMargin - 8, y: 6, text, color: textColor.onPaperTitle });

/**
 * As wide as its list, so the steps stand one below another.
 */
const suitStep = custom(
  'SuitStepCell',
  { width: listWidth, height: 34 },
  {
    labName: label({ x: 6, y: 6, fontSize: 20 }),
    labAttr: label({ y: 6, fontSize: 20 }),
  },
);

/** The tip of a piece of equipment. */
export class daojutips8UI extends view(
  'daojutips8',
  {
    backGround: tipGround(),
    boxItem: itemInfo(),
    boxPower: box(
      { y: 210, width: tipWidth, height: 34 },
      {
        labCPName: label({ x: tipMargin, y: 4, text: '战力', color: textColor.onPaperTitle }),
        labCP: label({ x: tipMargin + 56, y: 2, fontSize: fontSize.large, color: textColor.good }),
      },
    ),
    boxBaseAttr: box(
      { y: 250, width: tipWidth },
      { labAttrTitle: heading('【基础属性】'), listBaseAttr: attrList(tipMargin, 38, listWidth) },
    ),
    boxGemAttr: box(
      { y: 360, width: tipWidth },
      { labGemTitle: heading('【宝石属性】'), listGemAttr: attrList(tipMargin, 38, listWidth) },
    ),
    boxGemSkill: box(
      { y: 440, width: tipWidth, height: 104 },
      { skillGem: skillRow(listWidth, { x: tipMargin }) },
    ),
    boxSuit: box(
      { y: 560, width: tipWidth },
      {
        labSuit: heading(''),
        listSuitAttr: list({ x: tipMargin, y: 38, width: listWidth, cell: suitStep }),
      },
    ),
    boxDesc: box(
      { y: 660, width: tipWidth },
      { htmlDesc2: rich({ x: tipMargin, y: 6, width: listWidth }) },
    ),
    boxBtn: box(
      { y: 760, width: tipWidth, height: 90 },
      {
        btnSell: pushButton('出 售', 'orange', { x: tipWidth / 2, y: 46 }),
        boxOper: box(
          { width: tipWidth, height: 90, passThrough: true },
          {
            btnOff: pushButton('脱 下', 'blue', { x: 110, y: 46, width: 150 }),
            btnChange: pushButton('更 换', 'orange', { x: 280, y: 46, width: 150 }),
            btnInlay: pushButton('镶 嵌', 'green', { x: 450, y: 46, width: 150 }),
          },
        ),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
