/*
 * Lays out the page of the star bonus: the contributing heroes on top, the present bonus beside
 * the next one, and the cost with the upgrade button below. Both columns are built from `level`
 * and `attributes`, so they look alike. The arrow belongs to `boxNext`, so hiding that box at the
 * highest level would take the arrow and the column away together.
 */
import { box, custom, image, label, list, view } from '#engine';
import { pricePlate } from '../kit/cells';
import { pushButton, roundButton } from '../kit/frames';
import { heroIconParts } from '../kit/heroIcon';
import { starRow } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Two columns and the strip for the arrow fill the page: 312 + 50 + 312 = 674. `boxNext` is
 * therefore 362 wide.
 */
const column = { width: 312, height: 232 } as const;

/**
 * `labAdded` is the one label without an x, so its place along the row is left to the code that
 * fills the cell.
 */
const attribute = custom(
  'LCBuffAttrCell',
  { width: 284, height: 42 },
  {
    imgBG: image({ ...skins.attribute, width: 284, height: 38 }),
    imgIcon: image({ x: 8, y: 3, width: 32, height: 32 }),
    labName: label({ x: 48, y: 8, fontSize: 20, color: textColor.onPaperSoft }),
    labAttr: label({ x: 112, y: 8, fontSize: 20, color: textColor.onPaper }),
    labAdded: label({ y: 8, fontSize: 20, color: textColor.good }),
  },
);

/**
 * A function, so that each column gets a list definition of its own. Four rows of 42 take 168 of
 * the 170; the width of 284 leaves 14 on both sides of the column.
 */
const attributes = () => list({ x: 14, y: 60, width: 284, height: 170, cell: attribute });

const level = () =>
  label({ centerX: 0, y: 18, fontSize: fontSize.large, color: textColor.onPaperTitle });

/**
 * Six across take 6 * 106 + 5 * 5 = 661 of 666, and the height of 138 lets one row fit into the
 * list's 140. It has no selection mark, as this list only shows the heroes.
 */
const hero = custom(
  'FlatCardGrid',
  { width: 106, height: 138 },
  { ...heroIconParts(), star: starRow(20, { centerX: 0, y: 110 }) },
);

/** What the stars of the crystal's heroes give to all, a page beside the crystal. */
export class yuanlishuijingjiachengUI extends view(
  'yuanlishuijingjiacheng',
  {
    imgHeroes: image({ ...skins.row, y: 4, width: 674, height: 226 }),
    labHeroes: label({
      y: 22,
      width: 674,
      align: 'center',
      text: '星光汇聚，照耀所有英雄',
      color: textColor.onPaperTitle,
    }),
    listHero: list({ x: 6, y: 60, width: 666, height: 140, columns: 6, spaceX: 5, cell: hero }),
    btnBuffIntro: roundButton('btn_help.png', { x: 642, y: 34 }),
    labBuffStarRate: label({
      y: 244,
      width: 674,
      align: 'center',
      fontSize: 20,
      color: textColor.onPaperSoft,
    }),
    boxCur: box(
      { y: 284, ...column },
      {
        imgCur: image({ ...skins.row, ...column }),
        labCurBuffLev: level(),
        listCurBuffAttr: attributes(),
        labNoBuff: label({ centerX: 0, y: 116, text: '尚无加成', color: textColor.onPaperSoft }),
      },
    ),
    boxNext: box(
      { x: 312, y: 284, width: 362, height: 232 },
      {
        imgTo: image({ skin: 'ui/baseUI/arrow_right.png', x: 3, y: 94 }),
        boxThen: box(
          { x: 50, ...column },
          {
            imgNext: image({ ...skins.row, ...column }),
            labNextBuffLev: level(),
            listNextBuffAttr: attributes(),
          },
        ),
      },
    ),
    imgStuff: pricePlate('imgBuffStuff', 'labBuffStuff', { x: 90, y: 552 }),
    imgGold: pricePlate('imgBuffGold', 'labBuffGold', { x: 350, y: 552 }),
    btnUpgradeBuff: pushButton('升 级', 'green', { x: 337, y: 656 }),
  },
  { width: 674, height: 800 },
) {}
