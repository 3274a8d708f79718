/*
 * Lays out a page with one list of privilege packs, each with rewards, a term, a state and a price
 * button.
 */
import { custom, hbox, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { buyButton, rechargePage } from './rechargeParts';

const width = 658;
/**
 * Four cells fill the list exactly: 4 * 205 + 3 * 8 = 844.
 */
const height = 205;

/**
 * All marks land on the same spot, so a cell should show just one of them.
 */
const mark = (name: string) => image({ skin: `ui/vip/${name}.png`, x: 560, y: 10 });

/**
 * The acted picture overlaps the buy button, so the two are meant for different states of a pack.
 * The price row ignores input, which leaves presses to the button, and centres icon and number
 * together whatever the length of the price.
 */
const packCell = custom(
  'SPMallBox',
  { width, height },
  {
    imgRow: image({ ...skins.row, width, height }),
    name: label({ x: 20, y: 14, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    desc: label({ x: 20, y: 50, fontSize: fontSize.small, color: textColor.onPaper }),
    rwds: list({
      x: 18,
      y: 86,
      width: 440,
      height: 106,
      spaceX: 10,
      horizontal: true,
      cell: rewardCell(),
    }),
    forever: mark('forever'),
    month: mark('month'),
    week: mark('week'),
    acted: image({ skin: 'ui/vip/acted.png', x: 486, y: 84 }),
    time: label({
      x: 462,
      y: 166,
      width: 186,
      align: 'center',
      fontSize: fontSize.small,
      color: textColor.good,
    }),
    btnBuy: custom(
      'ScaleButton',
      { ...buyButton, x: 556, y: 128 },
      {
        boxPrice: hbox(
          { centerX: 0, y: 13, space: 4, input: 'off' },
          {
            yb: image({ skin: 'ui/baseUI/yuanbao.png', width: 34, height: 34 }),
            price: label({ y: 2, fontSize: fontSize.large, ...outlined }),
          },
        ),
      },
    ),
  },
);

/** Packs that open privileges for a time or for ever. */
export class tequanlibaoUI extends view(
  'tequanlibao',
  { listItem: list({ x: 20, y: 16, width, height: 844, spaceY: 8, cell: packCell }) },
  rechargePage,
) {}
