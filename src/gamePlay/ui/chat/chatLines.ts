/*
 * Registers the row templates of the chat under the names ChatItemL, ChatItemR and SysMsgItem, and
 * exports the cell that the chat window's list of private partners uses. Both speaking sides build
 * on the same portrait parts and text style, and differ in the direction from which they are
 * measured. Nothing here fills in names, levels or words; the templates fix places, pictures and
 * fonts.
 */
import { custom, image, label, type Props, rich, scenes } from '#engine';
import type { Image } from '#src/customUI/Image';
import { redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Takes the file name with its extension, so 'di_lv3.png' becomes 'ui/baseUI/di_lv3.png'. Pictures
 * under ui/talk are written out in full instead.
 */
const path = (name: string) => `ui/baseUI/${name}`;

/** Where the portrait stands, seen from the side at which the line begins. */
const portrait = { x: 6, y: 8, width: 76, height: 76 };

/**
 * Shared by both sides, so that a name looks the same whoever speaks.
 */
const nameColor = '#493333';

/** The portrait with its border and the level. */
const speaker = (x: number) => ({
  head: custom('RoundImg', { ...portrait, x, input: 'on' }),
  imgBorder: image({ ...portrait, x }),
  imgLevel: image({ skin: path('di_lv3.png'), x: x + 14, y: 70, width: 48, height: 24 }),
  lev: label({
    x: x + 14,
    y: 72,
    width: 48,
    align: 'center',
    fontSize: 17,
    color: textColor.white,
  }),
});

/**
 * The system line spreads this and adds its own leading; a change here therefore reaches all three
 * kinds of line.
 */
const words = { fontSize: fontSize.normal, color: textColor.sentence } as const;

/**
 * The props come after y, so a caller could override the 42. The words start at y 54, 12 below the
 * top of the bubble, and both numbers have to move together.
 */
const bubble = (props: Props<Image>) => image({ y: 42, ...props });

/** What others say stands at the left, what the player says at the right edge of the panel. */
scenes.add(
  'ChatItemL',
  custom(
    'ChatMsgBox',
    {},
    {
      ...speaker(portrait.x),
      name: label({ x: 96, y: 10, fontSize: fontSize.normal, color: nameColor }),
      bg: bubble({ skin: 'ui/talk/duihuakuang.png', sizeGrid: '33,20,12,40', x: 90 }),
      msg: rich({ x: 112, y: 54, width: 380, style: words }),
    },
  ),
);
// The origin lies at x 620, so places here count leftwards and are negative. The portrait gets -6
// - 76 = -82 and ends 6 before the origin, as the left one begins 6 after it. The name ends at
// -496 + 400 = -96, the mirror of 96. With anchorX 1 the bubble's right edge stays at -90 and a
// wider bubble grows to the left.
scenes.add(
  'ChatItemR',
  custom(
    'ChatMsgBox',
    { x: 620 },
    {
      ...speaker(-portrait.x - portrait.width),
      name: label({
        x: -496,
        y: 10,
        width: 400,
        align: 'right',
        fontSize: fontSize.normal,
        color: nameColor,
      }),
      bg: bubble({ skin: 'ui/talk/duihuakuang1.png', sizeGrid: '32,20,13,40', x: -90, anchorX: 1 }),
      msg: rich({ y: 54, width: 380, style: words }),
    },
  ),
);

/** What the game itself says. */
scenes.add(
  'SysMsgItem',
  custom(
    'SysMsgItem',
    {},
    {
      imgLabel: image({ skin: 'ui/talk/xitong.png', x: 28, y: 14 }),
      msg: rich({ x: 110, y: 18, width: 460, style: { ...words, leading: 8 } }),
      imgLine: image({ skin: path('img_line2.png') }),
    },
  ),
);

/** Somebody with whom the player talks in private. */
export const partnerCell = custom(
  'ChatPMCell',
  { width: 206, height: 92 },
  {
    imgGround: image({ ...skins.row, width: 200, height: 92 }),
    selectBox: image({ ...skins.selected, width: 200, height: 92 }),
    imgPort: custom('RoundImg', { x: 10, y: 12, width: 64, height: 64 }),
    imgBorder: image({ x: 10, y: 12, width: 64, height: 64 }),
    labName: label({ x: 80, y: 18, width: 114, fontSize: 20, color: textColor.onPaper }),
    imgLevel: image({ skin: path('di_lv3.png'), x: 82, y: 50 }),
    labLev: label({
      x: 82,
      y: 53,
      width: 48,
      align: 'center',
      fontSize: 17,
      color: textColor.white,
    }),
    tip: redDot({ x: 70, y: 18 }),
    imgClose: image({ skin: 'ui/talk/btn_drop.png', x: 164, y: 50, input: 'on' }),
  },
);
