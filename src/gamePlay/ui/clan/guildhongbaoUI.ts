/*
 * Lays out three pages in one place, for sending a red bag, grabbing one and the ranking, with a
 * tab bar above them. Only boxSend starts visible, so a change of tab has to show one box and hide
 * the other two. The tabs come from a list of names, and their captions are picked by index from a
 * second list, so both lists need the same length and order. The sending and grabbing lists share
 * the single cell redBag, and a change to its size affects both.
 */
import { box, custom, each, image, label, list, rich, tab, view } from '#engine';
import { itemCell } from '../kit/cells';
import {
  emptyNote,
  inMiddle,
  pushButton,
  redDot,
  roundButton,
  smallButton,
  tabButton,
  windowFrame,
} from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { rowWidth, small, soft, strong } from './clanParts';

/**
 * Width and height go to the frame and the centring alike. The page below ends at 132 + 890 =
 * 1022, which leaves 38 for the lower edge of the frame.
 */
const size = { width: 706, height: 1060 } as const;
/**
 * The paper and the three boxes are spread from this one place, so they cover each other exactly
 * and move together. Positions inside a box count from its corner: listItem at x 28 lies at 58 in
 * the window. The widths inside are worked out for this page too: three envelopes of 190 with two
 * gaps of 20 fill the 610 of listGet, and with gaps of 10 the 590 of listItem.
 */
const page = { x: 30, y: 132, width: 646, height: 890 } as const;
const tabStep = 150;

/** An envelope with its sender below the seal. */
const redBag = custom(
  'ClanRBBox',
  { width: 190, height: 240, anchorX: 0.5, anchorY: 0.5, input: 'on' },
  {
    iconLight: image({ x: 5, y: 4 }),
    labSender: rich({ x: 5, y: 148, width: 180, height: 50 }),
    iconDark: image({ x: 5, y: 4 }),
  },
);

/**
 * The name becomes part of the picture's file name, so 'left' gives arrow_left.png. The fixed y of
 * 150 is the middle of listItem, which starts at 30 and is 240 high; if that list moves, this
 * number has to follow.
 */
const arrow = (name: string, x: number) => roundButton(`arrow_${name}.png`, { x, y: 150 });

/** Red bags of the clan: one's own, those of others, and who has sent most. */
export class guildhongbaoUI extends view(
  'guildhongbao',
  {
    ...windowFrame('家族红包', size.width, size.height),
    tabRedBag: tab(
      { x: 40, y: 78 },
      each(['item0', 'item1', 'item2'], (index) =>
        tabButton({
          x: index * tabStep,
          width: tabStep - 6,
          height: 54,
          label: ['发红包', '抢红包', '排 行'][index]!,
        }),
      ),
    ),
    imgTip: redDot({ x: 40 + 2 * tabStep - 12, y: 86 }),
    imgPage: image({ ...skins.paper, ...page }),
    boxSend: box(
      { ...page, passThrough: true },
      {
        imgStage: image({ ...skins.dark, x: 8, y: 8, width: 630, height: 420 }),
        listItem: list({
          x: 28,
          y: 30,
          width: 590,
          height: 240,
          spaceX: 10,
          horizontal: true,
          cell: redBag,
        }),
        btnPrev: arrow('left', 40),
        btnNext: arrow('right', 606),
        labSumTitle: label({ ...outlined, x: 130, y: 290, text: '红包总额', fontSize: 22 }),
        imgIcon: image({ x: 240, y: 282, width: 44, height: 44, input: 'on' }),
        labSum: label({ ...outlined, x: 292, y: 286, fontSize: fontSize.large }),
        labNumTitle: label({ ...outlined, x: 430, y: 290, text: '份数', fontSize: 22 }),
        labNum: label({ ...outlined, x: 490, y: 286, fontSize: fontSize.large }),
        labDesc: label({
          x: 63,
          y: 344,
          width: 520,
          align: 'center',
          wordWrap: true,
          leading: 6,
          fontSize: fontSize.normal,
          color: textColor.onLacquerSoft,
        }),
        htmlDesc: rich({ x: 123, y: 384, width: 400, height: 34 }),
        labRwd: label({ ...soft, x: 28, y: 448, text: '发红包可得' }),
        listRwd: list({
          centerX: 0,
          y: 486,
          height: 136,
          spaceX: 20,
          horizontal: true,
          cell: itemCell(),
        }),
        btnRedBag: pushButton('发红包', 'orange', { x: 323, y: 720, width: 260 }),
        labHint: label({
          ...small,
          x: 23,
          y: 780,
          width: 600,
          align: 'center',
          text: '红包发出后，家族成员每人可抢一份，先到先得',
        }),
      },
    ),
    boxGet: box(
      { ...page, passThrough: true, visible: false },
      {
        imgNull: emptyNote({ y: 280 }),
        listGet: list({
          x: 18,
          y: 18,
          width: 610,
          height: 854,
          columns: 3,
          spaceX: 20,
          spaceY: 16,
          cell: redBag,
        }),
      },
    ),
    boxRank: box(
      { ...page, passThrough: true, visible: false },
      {
        imgTop: image({ ...skins.dark, x: 8, y: 8, width: 630, height: 150 }),
        boxTop: box(
          { x: 40, y: 28, width: 110, height: 110 },
          { imgTopIcon: image({ ...skins.slot, width: 110, height: 110 }) },
        ),
        labTopTitle: label({
          x: 176,
          y: 46,
          text: '红包王',
          color: textColor.gold,
          fontSize: fontSize.large,
        }),
        labTopName: label({ ...outlined, x: 176, y: 88, fontSize: fontSize.large }),
        btnDetail: smallButton('查 看', 'green', { x: 560, y: 84, width: 110 }),
        listRank: list({
          x: 12,
          y: 172,
          width: rowWidth,
          height: 704,
          spaceY: 8,
          cell: custom(
            'ClanRBRankCell',
            { width: rowWidth, height: 104 },
            {
              imgRow: image({ ...skins.row, width: rowWidth, height: 104 }),
              imgRank: image({ x: 18, y: 22, width: 60, height: 60 }),
              labRank: label({ ...strong, x: 18, y: 38, width: 60, align: 'center', fontSize: 28 }),
              head: custom('RoundImg', { x: 96, y: 14, width: 76, height: 76 }),
              name: label({ ...strong, x: 190, y: 38, width: 190 }),
              valSend: label({ ...soft, x: 390, y: 20 }),
              numSend: label({ ...soft, x: 390, y: 56 }),
            },
          ),
        }),
      },
    ),
  },
  inMiddle(size.width, size.height),
) {}
