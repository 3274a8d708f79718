/*
 * Describes a full-screen shop page as a tree of named parts handed to `view`; the class body is
 * empty, so all of it is layout. The frame pieces come first in the window box and the goods,
 * captions and buttons follow, so the later ones lie on top. `btnRefresh` and `btnRefreshByYB`
 * have the same place and width, so just one of them can be seen at a time. `imgYB` has its input
 * off, so it takes no presses itself.
 */
import { box, custom, image, label, list, view } from '#engine';
import { pageGround, pushButton, wholeScreen, windowFrame } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { offerParts, offerSize } from '../kit/offerParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Serves the images here and is also handed to `offerParts` as a function. The name needs its
 * extension: `counter.png` becomes `ui/shop/counter.png`.
 */
const path = (name: string) => `ui/shop/${name}`;

/**
 * Style of the fixed captions at x 52. It is spread last, so its size and colour would win over
 * the same keys written before it.
 */
const note = { fontSize: fontSize.normal, color: textColor.onPaperSoft } as const;
/**
 * Style of the texts at x 212, each on the same y as its caption (908 and 944). They start without
 * text.
 */
const value = { fontSize: fontSize.normal, color: textColor.onPaperTitle } as const;

/** The mystic shop: its keeper, a few goods, and the buttons that bring others. */
export class mysticalshopUI extends view(
  'mysticalshop',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('神秘商店', 750, 1030),
        imgStage: image({ ...skins.dark, x: 30, y: 64, width: 690, height: 250 }),
        imgModel: box({ x: 190, y: 310, width: 0, height: 0 }),
        imgCounter: image({ skin: path('counter.png'), x: 30, y: 232 }),
        imgWords: image({
          skin: path('words.png'),
          sizeGrid: '40,40,40,60',
          x: 300,
          y: 156,
          width: 380,
          height: 130,
          anchorY: 0.5,
        }),
        labWords: label({
          x: 350,
          y: 118,
          width: 310,
          height: 80,
          wordWrap: true,
          leading: 8,
          text: '嘘——这些可是别处见不到的好货，错过就没有了。',
          color: textColor.onPaper,
        }),
        imgPage: image({ ...skins.paper, x: 26, y: 352, width: 698, height: 536 }),
        listGoods: list({
          x: 37,
          y: 364,
          width: 676,
          height: 516,
          columns: 4,
          spaceX: 12,
          spaceY: 4,
          cell: custom('MythShopCell', offerSize, offerParts(path)),
        }),
        labNextNote: label({ x: 52, y: 908, text: '下次免费刷新：', ...note }),
        labCD4Chance: label({ x: 212, y: 908, ...value }),
        labPayNote: label({ x: 52, y: 944, text: '今日元宝刷新：', ...note }),
        labPayChance: label({ x: 212, y: 944, ...value }),
        btnRefresh: pushButton('刷新', 'green', { x: 590, y: 934, width: 220 }),
        btnRefreshByYB: pushButton('刷新', 'orange', { x: 590, y: 934, width: 220, labelX: 18 }),
        imgYB: custom('EditorImg', { x: 500, y: 912, width: 40, height: 40, input: 'off' }),
      },
    ),
  },
  wholeScreen,
) {}
