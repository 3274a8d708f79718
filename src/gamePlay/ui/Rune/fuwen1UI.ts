/*
 * Lays out the re-roll window, with the rune on top and two equal columns that compare its
 * attributes and skills before and after. Below them come the counter with its progress bar, two
 * price plates and the buttons. Small helper functions build what the columns share, so a change
 * to one of them alters both sides alike. The parts sit in boxWindow, not directly in the view, so
 * the window can be moved or scaled as one piece.
 */
import { bar, box, custom, image, label, list, view } from '#engine';
import { pricePlate } from '../kit/cells';
import { inMiddle, pushButton, roundButton, windowFrame } from '../kit/frames';
import { attrList, skillRow } from '../kit/runeParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Two columns and their gap fill the window: the first runs from 30 to 334, the second from 346 to
 * 650, which leaves 30 at each edge of the 680.
 */
const columnWidth = 304;
/**
 * Leaves 12 on each side, matching the x of 12 given to the attribute and skill lists.
 */
const listWidth = columnWidth - 24;

/**
 * Centred on its column, not on the window, because it is placed inside boxBefore or boxAfter.
 */
const columnTitle = (text: string) =>
  label({ centerX: 0, y: 14, text, fontSize: fontSize.large, color: textColor.onPaperTitle });

/**
 * The list ends at 172 + 200 = 372, within the ground's height of 386. The row gets the same
 * listWidth as the list, so the two can't drift apart.
 */
const skillList = () =>
  list({ x: 12, y: 172, width: listWidth, height: 200, cell: skillRow(listWidth) });

/**
 * Stands where a list will be: y 100 falls between the attribute list's start at 56 and the skills
 * at 172, and y 250 falls within the skill list. The column of old values has none of these.
 */
const nothingYet = (text: string, y: number) =>
  label({ centerX: 0, y, text, color: textColor.onPaperSoft });

/**
 * Has the same size as the box around it. The height of 386 is repeated in boxBefore and boxAfter
 * and has to change with them.
 */
const ground = () => image({ ...skins.paper, width: columnWidth, height: 386 });

/** The re-roll of a rune. */
export class fuwen1UI extends view(
  'fuwen1',
  {
    boxWindow: box(
      { width: 680, height: 860 },
      {
        ...windowFrame('符文洗练', 680, 860),
        btnTip: roundButton('btn_help.png', { x: 62, y: 92 }),
        boxItem: custom(
          'IconGridNameCellL',
          { x: 240, y: 64, width: 200, height: 140, input: 'off' },
          {
            ctn: box({ x: 47, width: 106, height: 106 }),
            name: label({ y: 112, width: 200, align: 'center', fontSize: fontSize.normal }),
          },
        ),
        boxBefore: box(
          { x: 30, y: 214, width: columnWidth, height: 386 },
          {
            imgBefore: ground(),
            labBefore: columnTitle('重铸前'),
            listAttr1: attrList(12, 56, listWidth),
            listSkill1: skillList(),
          },
        ),
        boxAfter: box(
          { x: 346, y: 214, width: columnWidth, height: 386 },
          {
            imgAfter: ground(),
            labAfter: columnTitle('重铸后'),
            listAttr2: attrList(12, 56, listWidth),
            listSkill2: skillList(),
            labAttrNil: nothingYet('【随机属性】', 100),
            labSkillNil: nothingYet('随机技能', 250),
          },
        ),
        boxSuper: box(
          { x: 30, y: 612, width: 620, height: 60 },
          {
            labSuper: label({ x: 6, y: 8, text: '再洗练', color: textColor.onPaper }),
            labCnt: label({
              x: 74,
              y: 8,
              width: 40,
              align: 'center',
              color: textColor.onPaperTitle,
            }),
            labSuper2: label({ x: 114, y: 8, text: '次触发超级洗练', color: textColor.onPaper }),
            imgBar: image(
              { ...skins.barBack, x: 316, y: 8, width: 300, height: 26 },
              {
                proVal: bar({ ...skins.barGold, x: 4, y: 4, width: 292, height: 18 }),
                labPro: label({
                  centerX: 0,
                  centerY: 0,
                  fontSize: 18,
                  color: textColor.white,
                  stroke: 2,
                }),
              },
            ),
          },
        ),
        imgCostItem: pricePlate('imgIconItem', 'labNumItem', { x: 50, y: 680 }, 'btnItemAdd'),
        imgCostCoin: pricePlate('imgIconCoin', 'labNumCoin', { x: 364, y: 680 }, 'btnCoinAdd'),
        btnRoll: pushButton('洗 练', 'orange', { x: 340, y: 780 }),
        btnSave: pushButton('保 存', 'green', { x: 460, y: 780 }),
        // Falls onto the lines after a good roll.
        imgSuccess: image({
          skin: 'ui/baseUI/art_chenggong.png',
          x: 340,
          y: 400,
          anchorX: 0.5,
          anchorY: 0.5,
          alpha: 0,
          input: 'off',
        }),
      },
    ),
  },
  inMiddle(680, 860),
) {}
