/*
 * Lays out the list of server goals; a row joins the first player to reach the goal, a button to
 * the list of achievers, the rewards and the claim state. Names, icons and rewards have no values
 * here and must be set for each row.
 */
import { custom, image, label, list, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { claimButton, inMiddle, inRow, redDot, smallButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

const size = { width: 706, height: 860 } as const;
/**
 * Three rows fill the list exactly: 3 * 236 + 2 * 4 = 716. A change of height needs a new list
 * height too.
 */
const row = { width: 646, height: 236 } as const;

const soft = { fontSize: fontSize.small, color: textColor.onPaperSoft } as const;

/**
 * Order matters here: the shade follows the slot, icon and rewards to dim them, while the claim
 * button, dot and stamp come after it and stay bright. The shade takes no input, so what lies
 * under it can still be pressed.
 */
const goal = custom('RankRewardCell', row, {
  imgRow: image({ ...skins.row, ...row }),
  imgStrip: image({ ...skins.strip, x: 8, y: 10, width: 630, height: 42 }),
  labRewTips: label({ x: 34, y: 20, fontSize: fontSize.normal, ...outlined }),
  labFirst: label({ ...soft, x: 30, y: 66, text: '首位达成' }),
  imgSlot: image({ ...skins.slot, x: 30, y: 96, width: 84, height: 84 }),
  imgIcon: custom('RoundImg', { x: 34, y: 100, width: 76, height: 76, input: 'on' }),
  labName: label({ x: 128, y: 106, width: 190, color: textColor.onPaper }),
  lev: label({ ...soft, x: 128, y: 142 }),
  scaBtnLook: smallButton('达成名单', 'green', {
    x: 82,
    y: 206,
    width: 128,
    height: 44,
    labelSize: 20,
  }),
  rwds: list({
    x: 330,
    y: 66,
    width: 300,
    height: 106,
    spaceX: 8,
    horizontal: true,
    input: 'on',
    cell: itemIcon(),
  }),
  mask1: image({ ...skins.shade, x: 6, y: 54, width: 634, height: 172, alpha: 0.35, input: 'off' }),
  btnGet: claimButton({ ...inRow, x: 550, y: 204, height: 50 }),
  tip: redDot({ x: 616, y: 184 }),
  imgGet: image({ skin: 'ui/baseUI/img_got.png', x: 500, y: 120 }),
});

/** The goals that the whole server reaches together. */
export class paihangjiangliUI extends view(
  'paihangjiangli',
  {
    ...windowFrame('全服成就', size.width, size.height),
    labDesc: label({
      centerX: 0,
      y: 76,
      text: '首位少侠达成后，全服皆可领取奖励',
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    listRank: list({ x: 30, y: 112, width: row.width, height: 716, spaceY: 4, cell: goal }),
  },
  inMiddle(size.width, size.height),
) {}
