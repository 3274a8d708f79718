/*
 * Lays out a window with both names and the score on top and a list of fights below. A fight cell
 * holds two equal sides, each with result, power and up to three heroes in a row, and a button for
 * the recording. Sizes are kept in shared constants, so that frame, cell and list agree. Parts for
 * remaining life and statistics are present but start hidden.
 */
import { bar, custom, image, label, list, view } from '#engine';
import { inMiddle, smallButton, windowFrame } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Window size; the list, 660 wide from x 30, leaves 30 on either side.
 */
const size = { width: 720, height: 640 } as const;
/**
 * Size of one fight and also of the whole list, so a single fight fills the visible part.
 */
const row = { width: 660, height: 440 } as const;
/**
 * Size of one side. The right one starts at 660 - 316 - 10 = 334, while the left one ends at 326,
 * so 8 stay between them. The hero list inside is scaled, and its width of 330 takes about 290 on
 * screen.
 */
const side = { width: 316, height: 290 } as const;

/**
 * Style for secondary text, spread before the place of a label so that single fields can still be
 * replaced.
 */
const soft = { fontSize: fontSize.small, color: textColor.onPaperSoft } as const;

/** One side with its heroes. */
const team = (x: number) =>
  custom(
    'KRFightRcdPlayerCell',
    { x, y: 52, ...side },
    {
      imgSide: image({ ...skins.inset, ...side }),
      imgRst: image({ x: 8, y: 6, width: 52, height: 52 }),
      imgPower: image({ skin: 'ui/baseUI/art_zhanli.png', x: 74, y: 20, width: 56, height: 26 }),
      labCP: label({ x: 138, y: 22, fontSize: fontSize.normal, color: textColor.gold }),
      listCard: list({
        x: 14,
        y: 72,
        width: 330,
        height: 230,
        scaleX: 0.88,
        scaleY: 0.88,
        columns: 3,
        spaceX: 6,
        spaceY: 10,
        cell: heroIcon(),
      }),
      // How much life was left is not told.
      prgRestHP: bar({ ...skins.barRed, x: 14, y: 276, width: 288, height: 10, visible: false }),
      labRestHP: label({ x: 14, y: 274, fontSize: fontSize.small, visible: false }),
    },
  );

/**
 * Cell of the list. Both sides come from the same helper and carry the same inner names, told
 * apart by boxLeft and boxRight.
 */
const fight = custom('KRFightRcdCell', row, {
  imgRow: image({ ...skins.row, ...row }),
  labChlgT: label({ ...soft, x: 20, y: 18 }),
  labRound: label({ ...soft, x: 400, y: 18, width: 240, align: 'right' }),
  boxLeft: team(10),
  boxRight: team(row.width - side.width - 10),
  btnFightRcd: smallButton('观看录像', 'yellow', {
    x: row.width / 2,
    y: 390,
    width: 190,
    height: 64,
  }),
  // Statistics of kept fights are not told yet.
  btnStatistics: smallButton('战斗统计', 'green', { x: 540, y: 390, visible: false }),
});

/**
 * Label for a name beside the score. The left one covers 40 to 300 and is aligned right, the right
 * one covers 420 to 680 and is aligned left, so both texts lean towards the score between 310 and
 * 410.
 */
const name = (x: number, align: 'left' | 'right') =>
  label({
    x,
    y: 84,
    width: 260,
    align,
    fontSize: fontSize.large,
    color: textColor.onPaper,
  });

/** A fight of the records with both teams. */
export class chaofanduanwei3UI extends view(
  'chaofanduanwei3',
  {
    ...windowFrame('战斗详情', size.width, size.height),
    labLeftName: name(40, 'right'),
    labScore: label({
      x: 310,
      y: 78,
      width: 100,
      align: 'center',
      fontSize: 36,
      color: textColor.onPaperTitle,
    }),
    labRightName: name(420, 'left'),
    listChlgRcd: list({ x: 30, y: 136, ...row, cell: fight }),
  },
  inMiddle(size.width, size.height),
) {}
