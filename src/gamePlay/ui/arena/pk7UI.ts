/*
 * Lays out a ranking: a list of rank cells on top, then one fixed row for the player over an inset
 * plate, with a button and a small label underneath.
 */
import { custom, image, label, list, view } from '#engine';
import { textButton } from '../kit/frames';
import { rankParts, rankRow } from '../kit/rankParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { page, path } from './arenaParts';

/**
 * Shared by the cell and the list so that their widths agree. The list replaces the height after
 * the spread: 604 holds five full rows (5 * 96 + 4 * 6 = 504) and nearly a sixth, which would need
 * 606.
 */
const row = { width: 646, height: 96 } as const;

/** Somebody to bow to; the button says how many have. */
const rank = custom(
  'RankCell',
  { ...row, input: 'on' },
  {
    ...rankParts(540),
    btnBow: custom('ScaleButton', {
      x: 592,
      y: 48,
      width: 76,
      height: 76,
      anchorX: 0.5,
      anchorY: 0.5,
      skin: path('btn_bow.png'),
      labelSize: fontSize.normal,
      labelStroke: 4,
      labelY: 22,
    }),
  },
);

/** The rank list of the arena. */
export class pk7UI extends view(
  'pk7',
  {
    listRank: list({ x: 27, y: 16, ...row, height: 604, spaceY: 6, cell: rank }),
    imgMine: image({ ...skins.inset, x: 20, y: 624, width: 660, height: 112 }),
    boxMine: rankRow({ x: 27, y: 631 }),
    btnReward: textButton('全服成就', { x: 620, y: 752 }),
    labMyGood: label({
      x: 34,
      y: 742,
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
  },
  page,
) {}
