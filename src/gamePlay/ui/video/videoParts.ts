/*
 * Builds the row of a battle video and the menu for sharing it, used by both the hall and the
 * collection. A row has a line of text at the top, the two players side by side, and the counts
 * and buttons at the bottom. Both players come from one function and differ just in their x, and
 * each count is a sign with its text placed from the same x. The rows and the menu are made by
 * functions, so each view asks for its own.
 */
import { custom, image, label, list } from '#engine';
import { redDot, smallButton } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Pictures of the video views; the hall uses it too, for the sign of its likes.
 */
export const path = (name: string) => `ui/vedio/${name}`;

/**
 * Size of a row. The lists of both views take their width from here, and the place of the right
 * player is reckoned from it.
 */
export const row = { width: 686, height: 240 } as const;

/**
 * The look of the plain notes in a row. It is spread first, so a label can still override it.
 */
const soft = { fontSize: fontSize.small, color: textColor.onPaperSoft } as const;
/**
 * Size of one player. In a row of 686 the left one spans 12 to 338 and the right one 348 to 674,
 * which leaves 10 between them.
 */
const side = { width: 326, height: 128 } as const;
/**
 * Six icons of 106 come to 636, far more than a side has. Scaled they take about 305 by 51, which
 * fits from x 10 and y 70 into 326 by 128.
 */
const iconScale = 0.48;

/** One side with its heroes. */
const player = (x: number) =>
  custom(
    'VideoPlayerBox',
    { x, y: 46, ...side },
    {
      imgSide: image({ ...skins.inset, ...side }),
      name: label({
        x: 62,
        y: 10,
        width: 158,
        fontSize: fontSize.normal,
        color: textColor.onLacquer,
      }),
      lev: label({ y: 14, fontSize: fontSize.small, color: textColor.onLacquerSoft }),
      state: image({ x: 6, y: 4, width: 52, height: 52 }),
      cp: label({ x: 92, y: 40, fontSize: fontSize.small, color: textColor.gold }),
      labPower: label({
        x: 62,
        y: 40,
        text: '战',
        fontSize: fontSize.small,
        color: textColor.onLacquerSoft,
      }),
      rank: label({
        x: 176,
        y: 40,
        width: 100,
        align: 'right',
        fontSize: fontSize.small,
        color: textColor.onLacquerSoft,
      }),
      // The icons are smaller here than elsewhere.
      card: list({
        x: 10,
        y: 70,
        width: 6 * 106,
        height: 106,
        scaleX: iconScale,
        scaleY: iconScale,
        horizontal: true,
        cell: heroIcon(),
      }),
    },
  );

/** A sign with a number, below the two sides. */
const count = (picture: string, x: number) =>
  image({ skin: path(picture), x, y: 190, width: 30, height: 30 });

/**
 * Takes the x of its sign, not its own: the sign is 30 wide, so the number starts 6 behind it. For
 * 16 that is 52.
 */
const countText = (x: number) =>
  label({ x: x + 36, y: 194, fontSize: fontSize.small, color: textColor.onPaper });

/**
 * The cell for a list of videos. `cha` and `def` lie over the right end of the left and the right
 * player, each ending 4 before its edge, at 334 and 670. Their x is written out, so it has to be
 * changed by hand together with `side` or the margin of 12.
 */
export const videoRow = () =>
  custom('VideoBox', row, {
    imgRow: image({ ...skins.row, ...row }),
    type: label({ x: 18, y: 14, fontSize: fontSize.normal, color: textColor.onPaperTitle }),
    round: label({ ...soft, x: 290, y: 17 }),
    time: label({ ...soft, x: 480, y: 17, width: 190, align: 'right' }),
    boxLeft: player(12),
    boxRight: player(row.width - side.width - 12),
    cha: image({ skin: path('img_attack.png'), x: 294, y: 52, width: 40, height: 40 }),
    def: image({ skin: path('img_defend.png'), x: 630, y: 52, width: 40, height: 40 }),
    imgReplay: count('img_replay.png', 16),
    replay: countText(16),
    imgLike: count('img_like.png', 96),
    like: countText(96),
    imgShare: count('img_share.png', 176),
    share: countText(176),
    btnLike: smallButton('赞', 'yellow', { x: 300, y: 206, width: 76, height: 46, labelSize: 20 }),
    btnCollect: smallButton('收藏', 'yellow', {
      x: 386,
      y: 206,
      width: 88,
      height: 46,
      labelSize: 20,
    }),
    btnShare: smallButton('分享', 'yellow', {
      x: 474,
      y: 206,
      width: 80,
      height: 46,
      labelSize: 20,
    }),
    btnData: smallButton('统计', 'green', { x: 556, y: 206, width: 80, height: 46, labelSize: 20 }),
    btnLook: smallButton('观看', 'green', { x: 638, y: 206, width: 80, height: 46, labelSize: 20 }),
    tip: redDot({ x: 334, y: 188 }),
  });

/**
 * One button of the share menu. Its middle, 80, is that of the menu, which is 160 wide; steps of
 * 66 in y leave 14 between buttons 52 high.
 */
const channel = (text: string, y: number) =>
  smallButton(text, 'yellow', { x: 80, y, width: 132, height: 52 });

/** Channels to share a video in; `ShareMenu` opens it. The last of the children. */
export const shareMenu = () => ({
  imgOpt: image(
    { ...skins.dark, width: 160, height: 159, visible: false, input: 'on' },
    {
      btnjob1: channel('世 界', 46),
      btnjob2: channel('家 族', 112),
      btnjob3: channel('跨 服', 178),
    },
  ),
});
