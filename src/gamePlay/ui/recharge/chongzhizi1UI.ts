/*
 * Lays out a page for the recharge window: a daily gift strip on top, a list of single packs in
 * the middle and a bundle of all packs at the bottom. Prices, counts and rewards are left empty
 * for the code that opens the page. The line through the old bundle price is a picture of fixed
 * width, 58, and does not follow the length of the number.
 */
import { box, custom, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { pushButton, redDot, smallButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { rechargePage } from './rechargeParts';

/**
 * Leaves 20 on both sides of the page: 20 + 658 + 20 = 698.
 */
const width = 658;

/**
 * Three cells fill the list without a rest: 3 * 196 + 2 * 8 = 604. The count label spans 468 to
 * 648, so its centre is 558, the x of the buy button above it.
 */
const packCell = custom(
  'ChoicenessBox',
  { width, height: 196 },
  {
    imgRow: image({ ...skins.row, width, height: 196 }),
    name: label({ x: 20, y: 14, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    desc: label({ x: 20, y: 48, fontSize: fontSize.small, color: textColor.onPaperSoft }),
    listItem: list({
      x: 18,
      y: 78,
      width: 440,
      height: 106,
      spaceX: 10,
      horizontal: true,
      cell: rewardCell(),
    }),
    btnCharge: pushButton('', 'orange', { x: 558, y: 112, width: 164 }),
    count: label({
      x: 468,
      y: 152,
      width: 180,
      align: 'center',
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
  },
);

/** The packs of the day, and all of them together for less. */
export class chongzhizi1UI extends view(
  'chongzhizi1',
  {
    imgDaily: image(
      { ...skins.strip, x: 20, y: 20, width: 500, height: 48 },
      {
        labDaily: label({ centerX: 0, centerY: 0, text: 'VIP每日福利，每天可领一次', ...outlined }),
      },
    ),
    btnDaily: smallButton('每日福利', 'yellow', { x: 590, y: 43 }),
    imgTipDaily: redDot({ x: 652, y: 24 }),
    listItem: list({ x: 20, y: 84, width, height: 604, spaceY: 8, cell: packCell }),
    box4: box(
      { x: 20, y: 700, width, height: 160 },
      {
        imgBundle: image({ skin: 'ui/chongzhi/bundle.png' }),
        labAll: label({ x: 30, y: 22, text: '今日精选全部打包', fontSize: 30, ...outlined }),
        labPreHead: label({ x: 30, y: 78, text: '原价', ...outlined }),
        labPrePrice: label({ x: 80, y: 78, ...outlined }),
        imgStrike: image({ skin: 'ui/vip/strike.png', x: 76, y: 88, width: 58, height: 4 }),
        labNowHead: label({ x: 170, y: 78, text: '现价', ...outlined, color: textColor.gold }),
        labNowPrice: label({ x: 220, y: 72, fontSize: 32, ...outlined, color: textColor.gold }),
        btn4: pushButton('一键购买', 'orange', { x: 540, y: 68 }),
        labCount: label({
          x: 440,
          y: 112,
          width: 200,
          align: 'center',
          fontSize: fontSize.small,
          ...outlined,
        }),
      },
    ),
  },
  rechargePage,
) {}
