import { box, custom, image, label, list, type Props } from '#engine';
import type { RankRwdsCell } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/runtime/RankRwdsCell';
import type { RankCell } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/rank/shared/RankCell';
import { itemIcon } from './cells';
import { heroIcon } from './heroIcon';
import { skins } from './skins';
import { fontSize, outlined, textColor } from './theme';

// What rank windows are built from. They are 646 wide, which is the room in a window of 706.

const width = 646;
const rowHeight = 96;

const path = (name: string) => `ui/baseUI/${name}`;

/** The medal of the first three, or the places; "101 - 250" takes two lines. */
const place = (height: number) => ({
  imgRank: image({ x: 18, y: (height - 64) / 2, width: 64, height: 64 }),
  labRank: label({
    x: 4,
    width: 92,
    height,
    align: 'center',
    valign: 'middle',
    wordWrap: true,
    fontSize: fontSize.normal,
    color: textColor.onPaperTitle,
  }),
});

/** What a row of a rank list shows; the value ends at `valueEnd`. */
export const rankParts = (valueEnd = 624) => ({
  imgRow: image({ ...skins.row, width, height: rowHeight }),
  ...place(rowHeight),
  imgHead: custom('RoundImg', { x: 110, y: 13, width: 70, height: 70 }),
  imgBorder: image({ x: 103, y: 6, width: 84, height: 84 }),
  name: label({
    x: 204,
    y: 20,
    width: 216,
    fontSize: fontSize.normal,
    color: textColor.onPaper,
  }),
  labNote: label({ x: 204, y: 54, fontSize: fontSize.small, color: textColor.onPaperSoft }),
  val: label({
    x: valueEnd - 204,
    width: 204,
    height: rowHeight,
    align: 'right',
    valign: 'middle',
    fontSize: fontSize.large,
    color: textColor.onPaperTitle,
  }),
});

/** Somebody's place, portrait, name and value: a `Ranked`. */
export const rankRow = (at: Props<RankCell> = {}) =>
  custom(
    'RankCell',
    { width, height: rowHeight, input: 'on', ...at },
    {
      ...rankParts(),
      card: heroIcon({ x: 426, y: 11, width: 106, height: 106, scaleX: 0.7, scaleY: 0.7 }),
    },
  );

/** One of the first three, on a step of that height. */
const winner = (x: number, y: number, medal: string) =>
  custom(
    'RankRoleBox',
    { x, y, width: 190, height: 240, input: 'on' },
    {
      imgShadow: image({ skin: path('touying.png'), x: 35, y: 172, width: 120, height: 28 }),
      // The figure stands on its zero point.
      model: box({ x: 95, y: 186, width: 0, height: 0, scaleX: 0.62, scaleY: 0.62 }),
      imgMedal: image({ skin: path(medal), x: 4, y: 150, width: 48, height: 48 }),
      imgName: image({ ...skins.strip, y: 202, width: 190, height: 36 }),
      name: label({
        y: 210,
        width: 190,
        align: 'center',
        fontSize: fontSize.small,
        ...outlined,
      }),
    },
  );

const headHeight = 272;
const captionHeight = 40;

/**
 * A rank list with the first three on top and the player's own line below; `showRanks` fills it.
 * `caption` says what the value is.
 */
export const rankList = (x: number, y: number, height: number, caption: string) => ({
  imgWinners: image({ ...skins.dark, x, y, width, height: headHeight }),
  box1: winner(x + 22, y + 24, 'mark_2nd.png'),
  box2: winner(x + width - 212, y + 24, 'mark_3rd.png'),
  box0: winner(x + (width - 190) / 2, y + 6, 'mark_1st.png'),
  labPlace: columnTitle(x + 18, y, '排名', 'left'),
  labValue: columnTitle(x + width - 220, y, caption, 'right'),
  listRank: list({
    x,
    y: y + headHeight + captionHeight,
    width,
    height: height - headHeight - captionHeight - rowHeight - 14,
    spaceY: 6,
    cell: rankRow(),
  }),
  imgMine: image({
    ...skins.inset,
    x: x - 6,
    y: y + height - rowHeight - 6,
    width: width + 12,
    height: rowHeight + 12,
  }),
  boxMine: rankRow({ x, y: y + height - rowHeight }),
});

const columnTitle = (x: number, y: number, text: string, align: 'left' | 'right') =>
  label({
    x,
    y: y + headHeight + 10,
    width: 200,
    align,
    text,
    fontSize: fontSize.normal,
    color: textColor.onPaperSoft,
  });

/** What some places are rewarded with: a `Band`. */
export const bandRow = (at: Props<RankRwdsCell> = {}) =>
  custom(
    'RankRwdsCell',
    { width, height: 128, ...at },
    {
      imgRow: image({ ...skins.row, width, height: 128 }),
      ...place(128),
      rwds: list({
        x: 110,
        y: 11,
        width: 520,
        height: 106,
        spaceX: 10,
        horizontal: true,
        cell: itemIcon(),
      }),
    },
  );

/** What the player's own place is rewarded with. */
export const ownRewards = (x: number, y: number) => ({
  imgMine: image({ ...skins.inset, x, y, width: 660, height: 136 }),
  labMine: label({
    x: x + 14,
    y: y + 20,
    width: 104,
    align: 'center',
    text: '我的排名',
    fontSize: fontSize.small,
    color: textColor.onLacquerSoft,
  }),
  labMyRank: label({
    x: x + 4,
    y: y + 58,
    width: 124,
    align: 'center',
    fontSize: fontSize.large,
    color: textColor.onLacquer,
  }),
  listMyRwd: list({
    x: x + 130,
    y: y + 15,
    width: 520,
    height: 106,
    spaceX: 10,
    horizontal: true,
    cell: itemIcon(),
  }),
});
