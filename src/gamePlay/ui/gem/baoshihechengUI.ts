/*
 * Lays out two pages, upgrading and refining, above one gem list that serves both, with three
 * buttons below it. Each page runs from left to right, from the slots for gems through an arrow to
 * the outcome, with a hint, a price plate and the buttons underneath. Small helpers fix the height
 * of the repeated parts, so a page gives only their x.
 */
import { box, custom, each, image, label, list, type Props, tab, view } from '#engine';
import type { Image } from '#src/customUI/Image';
import { pricePlate } from '../kit/cells';
import { emptyNote, pushButton, roundButton, smallButton, tabButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';
import { gemCellSize, gemChoice } from './gemParts';

const path = (name: string) => `ui/baseUI/${name}`;

/**
 * The gem list is made to fit: five cells of 118 with four gaps of 8 take 622, which leaves 38 on
 * either side.
 */
const width = 698;
const slotSize = 106;
/**
 * Shared by slots, outcomes and arrows, so that the row moves as one; the arrows stand 32 lower,
 * at 124.
 */
const slotTop = 92;

/** Leads to the choice of a gem; the plus lies under the gem. */
const slot = (x: number) =>
  image(
    { skin: path('icon_yuan3.png'), x, y: slotTop, width: slotSize, height: slotSize, input: 'on' },
    { imgAdd: image({ skin: path('btn_add.png'), centerX: 0, centerY: 0 }) },
  );

/** What the gem becomes. */
const outcome = (x: number) =>
  image({ skin: path('icon_yuan3.png'), x, y: slotTop, width: slotSize, height: slotSize });

const arrow = (x: number) => image({ skin: path('arrow_right.png'), x, y: slotTop + 32 });

/**
 * Stands in the strip of the price plate, which begins at y 214.
 */
const hint = (text: string) => label({ centerX: 0, y: 226, text, color: textColor.onPaperSoft });

/**
 * Both pages take the same area. It ends at 360, where the inset of the gem list begins, so a
 * higher page would reach into the list.
 */
const page: Props<Image> = { width, height: 360 };

/** The page that makes gems better. */
export class baoshihechengUI extends view(
  'baoshihecheng',
  {
    tabType: tab(
      { x: 30, y: 20 },
      each(['btnTabUp', 'btnTabRefine'], (index) =>
        tabButton({ x: index * 150, width: 146, label: ['宝石升级', '宝石神炼'][index] }),
      ),
    ),
    btnIntro: roundButton('btn_help.png', { x: 650, y: 44 }),
    boxUp: box(page, {
      imgItem0: slot(40),
      imgItem1: slot(176),
      imgItem2: slot(312),
      imgArrowUp: arrow(448),
      imgItemUp: outcome(552),
      labTipUp: hint('请先放入需要升级的宝石'),
      boxUpSrc: pricePlate('imgUpSrc', 'labUpSrc', { x: 231, y: 214 }),
      btnUpAuto: pushButton('一键放入', 'green', { x: 230, y: 308 }),
      btnUp: pushButton('升 级', 'orange', { x: 468, y: 308 }),
    }),
    boxRefine: box(page, {
      imgItem3: slot(112),
      imgItem4: outcome(248),
      imgArrowRefine: arrow(404),
      imgItemRefine: outcome(500),
      labTipRefine: hint('请先放入需要神炼的宝石'),
      boxCount: pricePlate('imgCntIcon', 'labCnt', { x: 231, y: 214 }),
      btnRefine: pushButton('神 炼', 'orange', { x: width / 2, y: 308 }),
    }),
    imgList: image({ ...skins.inset, x: 24, y: 360, width: 650, height: 420 }),
    listGem: list({
      x: 38,
      y: 376,
      width: 622,
      height: 390,
      spaceX: 8,
      spaceY: 8,
      cell: custom('GemOperBox', gemCellSize, gemChoice()),
    }),
    imgNull: emptyNote({ y: 430 }),
    btnMelt: smallButton('分 解', 'yellow', { x: 160, y: 824 }),
    btnRecast: smallButton('重 铸', 'yellow', { x: 349, y: 824 }),
    btnShop: smallButton('宝石商店', 'green', { x: 538, y: 824 }),
  },
  { width, height: 876 },
) {}
