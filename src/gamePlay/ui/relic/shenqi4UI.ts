/*
 * Lays out the refining page: the current level on the left, an arrow, the next level on the
 * right, then the price and the button. The notice for the highest level lies on top of the right
 * box, so box2 has to be hidden when it shows.
 */
import { box, each, image, label, view } from '#engine';
import { pushButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { page, price } from './relicParts';

/**
 * Keeps the boxes symmetric on the page of 690: the first starts at 18, and the second ends at 382
 * + 290 = 672, again 18 from the edge.
 */
const boxWidth = 290;

/** A refining level: its number, what it adds, and the damage of the skill with it. */
const level = <const N extends string>(names: readonly [N, N, N], title: string) => ({
  imgRow: image({ ...skins.row, width: boxWidth, height: 112 }),
  labTitle: label({ x: 18, y: 12, text: title, color: textColor.onPaperTitle }),
  labAdded: label({ x: 18, y: 42, text: '伤害加成', color: textColor.onPaperSoft }),
  labTotal: label({ x: 18, y: 72, text: '技能伤害', color: textColor.onPaperSoft }),
  ...each(names, (index) =>
    label({
      x: 130,
      y: 12 + 30 * index,
      width: 142,
      align: 'right',
      fontSize: fontSize.normal,
      color: textColor.onPaper,
    }),
  ),
});

/** The page on which a relic is refined. */
export class shenqi4UI extends view(
  'shenqi4',
  {
    box1: box(
      { x: 18, y: 12, width: boxWidth, height: 112 },
      level(['labLev1', 'labSkill1', 'labDmg1'], '当前精炼'),
    ),
    imgArrow: image({ skin: 'ui/baseUI/arrow_right.png', centerX: 0, y: 48 }),
    box2: box(
      { x: 382, y: 12, width: boxWidth, height: 112 },
      level(['labLev2', 'labSkill2', 'labDmg2'], '下级精炼'),
    ),
    labFull: label({
      x: 430,
      y: 56,
      text: '已达最高等级',
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    ...price('labCost1', 'labCost2'),
    btnRefine: pushButton('精 炼', 'orange', { x: page.width / 2, y: 258 }),
  },
  page,
) {}
