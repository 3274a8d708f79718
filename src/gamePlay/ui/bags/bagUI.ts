/*
 * Lays out the bag: a row of picture tabs, a page with a grid of item cells, and a strip below for
 * a description and a count. The tabs are built by index, which picks both the picture and the
 * place, and the red dots reckon their places from the same step. One list serves the page
 * whichever tab is chosen.
 */
import { bar, box, button, custom, each, image, label, list, rich, tab, view } from '#engine';
import {
  emptyNote,
  numberPlate,
  pageGround,
  redDot,
  smallButton,
  wholeScreen,
  windowFrame,
} from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

const path = (name: string) => `ui/baseUI/${name}`;

/** Pictures of the tabs, and the room that each takes. */
const tabs = ['daoju', 'zhuangbei', 'suipian', 'teshu', 'baoshi'];
/**
 * Distance from the left edge of one tab to the next. The five tabs start at 0, 134, 268, 402 and
 * 536 within their own box.
 */
const tabStep = 134;
/**
 * Left edge of the tab box in the window. The buttons are placed inside that box and leave it out,
 * while the dots stand beside the box and have to add it.
 */
const tabLeft = 41;

/**
 * Puts a dot 16 short of where the next tab begins: index 0 gives 41 + 134 - 16 = 159, index 2
 * gives 427.
 */
const tabDot = (index: number) => redDot({ x: tabLeft + (index + 1) * tabStep - 16, y: 78 });

/**
 * Six of these fill a line of the list exactly: 6 * 106 + 5 * 8 = 676. A wider cell or gap would
 * leave room for five.
 */
const bagCell = custom(
  'BagCell',
  { width: 106, height: 141, anchorX: 0.5, anchorY: 0.5 },
  {
    imgCtn: box({ width: 106, height: 106 }),
    imgProBG: image(
      { ...skins.barBack, y: 111, width: 106, height: 24 },
      {
        proFragment: bar({ ...skins.barJade, x: 4, y: 4, width: 98, height: 16 }),
        labProgress: label({
          centerX: 0,
          centerY: 0,
          fontSize: 18,
          color: textColor.white,
          stroke: 2,
        }),
      },
    ),
    imgTipUse: redDot({ x: 98, y: 8 }),
  },
);

/** The bag: five tabs of items. */
export class bagUI extends view(
  'bag',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('背 包', 750, 1030),
        tabBagType: tab(
          { x: tabLeft, y: 70 },
          each(['item0', 'item1', 'item2', 'item3', 'item4'], (index) =>
            button({ skin: path(`btn_${tabs[index]}.png`), looks: 2, x: index * tabStep }),
          ),
        ),
        imgPage: image({ ...skins.paper, x: 26, y: 124, width: 698, height: 776 }),
        imgHills: image({ skin: 'ui/common/ink_hills.png', x: 33, y: 590 }),
        imgTipProp: tabDot(0),
        imgTipEquip: tabDot(1),
        imgTipCom: tabDot(2),
        boxPage: box(
          { x: 37, y: 42, width: 676 },
          {
            btnSellEquips: smallButton('出 售', 'yellow', { x: 600, y: 126 }),
            imgLine: image({ skin: path('divider.png'), y: 154, width: 676, height: 12 }),
            boxBag: box(
              { y: 93 },
              {
                listItems: list({
                  marksMore: false,
                  width: 676,
                  height: 754,
                  spaceX: 8,
                  cell: bagCell,
                }),
              },
            ),
          },
        ),
        imgNull: emptyNote({ y: 420 }),
        imgArrow: image({ skin: path('more_mark.png'), centerX: 0, y: 882 }),
        imgDesc: image(
          { skin: 'ui/bag/tip_plate.png', x: 28, y: 906, width: 560, height: 64, input: 'on' },
          { htmlDesc: rich({ x: 72, y: 18, width: 470 }) },
        ),
        imgCount: numberPlate('labCount', { x: 600, y: 916 }),
      },
    ),
  },
  wholeScreen,
) {}
