/*
 * Lays out a window with two tabs, a line for the player's own tier and a list of fights. A row
 * shows both players side by side, built by the same helper, with a sign and a button for details
 * to their right. The note for an empty list lies over the list's area and belongs to the case
 * without records.
 */
import { custom, each, image, label, list, tab, view } from '#engine';
import { emptyNote, inMiddle, smallButton, tabButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { path, portrait, tierIcon } from './kingsRoadParts';

/**
 * Window size; rows of 660 from x 30 leave 30 on both sides.
 */
const size = { width: 720, height: 1000 } as const;
/**
 * Shared by the cell, its ground and the list's width.
 */
const row = { width: 660, height: 206 } as const;
/**
 * Texts of the tabs, read by index, so their order has to match item0 and item1.
 */
const tabs = ['我的录像', '大神风采'];

/**
 * Style of captions and of the time of the fight.
 */
const soft = { fontSize: fontSize.small, color: textColor.onPaperSoft } as const;
/**
 * Style of the values next to the captions: same size, other colour, so both stand evenly on one
 * line.
 */
const strong = { fontSize: fontSize.small, color: textColor.onPaper } as const;

/** One of the two who have fought. */
const player = (x: number) =>
  custom(
    'KRChlgRcdPlayerCell',
    { x, y: 44, width: 270, height: 154 },
    {
      ...portrait(6, 0, 74),
      imgRst: image({ x: 62, y: 52, width: 44, height: 44 }),
      imgKRLev: tierIcon({ x: 112, y: 4, width: 60, height: 60 }),
      labLevName: label({ ...soft, x: 178, y: 12, text: '等级' }),
      labLev: label({ ...strong, x: 220, y: 12 }),
      labRankName: label({ ...soft, x: 178, y: 40, text: '排行' }),
      labRank: label({ ...strong, x: 220, y: 40 }),
      labName: label({
        x: 8,
        y: 110,
        width: 256,
        fontSize: fontSize.normal,
        color: textColor.onPaper,
      }),
    },
  );

/**
 * One fight. The players are 270 wide and start at 10 and 290, so they end at 280 and 560; the
 * sign at 562 and the button take the rest of the 660. A wider player would run into them.
 */
const fight = custom('KRChlgRcdCell', row, {
  imgRow: image({ ...skins.row, ...row }),
  labChlgT: label({ ...soft, x: 18, y: 14 }),
  boxLeft: player(10),
  boxRight: player(290),
  imgVS: image({ skin: path('img_vs.png'), x: 562, y: 26, width: 70, height: 70 }),
  btnDetail: smallButton('详 情', 'green', { x: 598, y: 140, width: 104 }),
});

/** The latest fights: the player's own, and those of the best. */
export class chaofanduanwei7UI extends view(
  'chaofanduanwei7',
  {
    ...windowFrame('挑战记录', size.width, size.height),
    tabRcdType: tab(
      { x: 36, y: 68 },
      each(['item0', 'item1'], (index) =>
        tabButton({ label: tabs[index], x: index * 176, width: 170 }),
      ),
    ),
    labMyLev: label({
      x: 400,
      y: 84,
      width: 284,
      align: 'right',
      fontSize: fontSize.normal,
      color: textColor.onPaper,
    }),
    listRcd: list({ x: 30, y: 122, width: row.width, height: 840, spaceY: 6, cell: fight }),
    imgNull: emptyNote({ y: 400 }),
  },
  inMiddle(size.width, size.height),
) {}
