/*
 * Shows recorded fights in two lists, the player's own and those of others, with two tabs above
 * them. Both row kinds start from `fight`, which gives the ground, time and two sides, and add
 * their own heading and buttons. The lists share one rectangle, so only one can be readable at a
 * time. `boxShare` starts hidden and comes last, after the lists it may cover.
 */
import { box, custom, image, label, list, tab, view } from '#engine';
import { emptyNote, inMiddle, smallButton, tabButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * The 706 leaves 30 on either side of a row 646 wide.
 */
const size = { width: 706, height: 1000 } as const;
/**
 * Sizes both the cells and, through `fight`, their ground, so the two stay equal.
 */
const row = { width: 646, height: 176 } as const;

/**
 * Here `x` is the left edge: `side(6)` ends at 196 and `side(280)` starts 84 further on, which
 * leaves 8 on either side of the 68 wide `imgVS`.
 */
const side = (x: number) =>
  custom(
    'RoleInfoBox',
    { x, y: 44, width: 190, height: 120 },
    {
      imgHead: custom('RoundImg', { x: 59, y: 8, width: 72, height: 72 }),
      border: image({ x: 51, width: 88, height: 88 }),
      labName: label({
        y: 94,
        width: 190,
        align: 'center',
        fontSize: fontSize.small,
        color: textColor.onPaper,
      }),
    },
  );

/** What the player's own fights and those of others have in common. */
const fight = () => ({
  imgRow: image({ ...skins.row, ...row }),
  labTime: label({
    x: 400,
    y: 16,
    width: 230,
    align: 'right',
    fontSize: fontSize.small,
    color: textColor.onPaperSoft,
  }),
  boxLeft: side(6),
  imgVS: image({ skin: 'ui/pk/img_vs.png', x: 204, y: 62, width: 68, height: 68 }),
  boxRight: side(280),
});

/**
 * Two buttons stand 60 apart here, at 76 and 136.
 */
const own = custom('LadderReportBox', row, {
  ...fight(),
  labResult: label({ x: 20, y: 14, fontSize: fontSize.normal, color: textColor.onPaperTitle }),
  // It turns about its middle.
  imgArrow: image({
    skin: 'ui/baseUI/upjiantou.png',
    x: 152,
    y: 26,
    anchorX: 0.5,
    anchorY: 0.5,
  }),
  labArrow: label({ x: 172, y: 14, fontSize: fontSize.normal, color: textColor.onPaper }),
  btnLook: smallButton('回 放', 'green', { x: 562, y: 76, width: 120 }),
  btnShare: smallButton('分 享', 'yellow', { x: 562, y: 136, width: 120 }),
});

/**
 * The single button sits at 106, midway between the two heights used in `own`.
 */
const others = custom('LadderReportBox', row, {
  ...fight(),
  labWinner: label({ x: 20, y: 14, text: '胜 者', color: textColor.onPaperTitle }),
  btnLook: smallButton('回 放', 'green', { x: 562, y: 106, width: 120 }),
});

/**
 * With the gap of 2 a row takes 54, so four fit into the 216 of `listShare`.
 */
const reader = custom(
  'ShareBox',
  { width: 190, height: 52, input: 'on' },
  {
    imgShare: image({ ...skins.row, width: 190, height: 50 }),
    labShare: label({
      y: 14,
      width: 190,
      align: 'center',
      fontSize: fontSize.normal,
      color: textColor.onPaper,
    }),
  },
);

/**
 * A row with its gap takes 184, so 846 shows four whole rows and part of a fifth.
 */
const place = { x: 30, y: 122, width: row.width, height: 846, spaceY: 8 } as const;

/** Kept fights of the ladder. */
export class kuafujingji2UI extends view(
  'kuafujingji2',
  {
    ...windowFrame('战 报', size.width, size.height),
    tabReport: tab(
      { x: 36, y: 68 },
      {
        item0: tabButton({ label: '我的战报', width: 190 }),
        item1: tabButton({ label: '三甲战报', x: 194, width: 190 }),
      },
    ),
    listReport: list({ ...place, cell: own }),
    listDazen: list({ ...place, cell: others }),
    imgNothing: emptyNote({ y: 400 }),
    boxShare: box(
      { width: 210, height: 236, visible: false, input: 'on' },
      {
        imgShares: image({ ...skins.inset, width: 210, height: 236 }),
        listShare: list({ x: 10, y: 10, width: 190, height: 216, spaceY: 2, cell: reader }),
      },
    ),
  },
  inMiddle(size.width, size.height),
) {}
