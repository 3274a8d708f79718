/*
 * Lays out a window with past fights, newest or not as the data comes, in a scrolling list. A
 * record is built from two `fighter` cells with the picture between them, a state and a time
 * above, and a replay button on the right. The note for an empty list stands over the list's own
 * area.
 */
import { custom, image, label, list, view } from '#engine';
import { emptyNote, inMiddle, smallButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { headParts, path } from './arenaParts';

/**
 * Used for the frame and for centring, so the two can't drift apart.
 */
const size = { width: 706, height: 1000 } as const;
/**
 * Cell, ground and list share this width, which leaves 30 px on both sides of the window.
 */
const row = { width: 646, height: 196 } as const;

/**
 * The head's border is 74 + 16 = 90 px wide, so x 70 centres it in 230. The names `border` and
 * `levl` become the keys of the children and must stay spelled this way for code that looks them
 * up.
 */
const fighter = (x: number) =>
  custom(
    'FighterBox',
    { x, y: 48, width: 230, height: 136 },
    {
      ...headParts('border', 'levl', 70, 0),
      labName: label({
        y: 104,
        width: 230,
        align: 'center',
        fontSize: fontSize.small,
        color: textColor.onPaper,
      }),
    },
  );

/**
 * The fighters span 0 to 230 and 266 to 496. The picture between them, at 212 to 284, overlaps
 * both by 18 px, which their centred heads leave free.
 */
const log = custom('ArenaRecordItem', row, {
  imgRow: image({ ...skins.row, ...row }),
  labState: label({ x: 18, y: 14, fontSize: fontSize.normal }),
  labYear: label({
    x: 330,
    y: 16,
    width: 300,
    align: 'right',
    fontSize: fontSize.small,
    color: textColor.onPaperSoft,
  }),
  boxMyInfo: fighter(0),
  imgVS: image({ skin: path('img_vs.png'), x: 212, y: 58, width: 72, height: 72 }),
  boxRivalInfo: fighter(266),
  imgScore: image({ skin: 'ui/baseUI/img_star.png', x: 204, y: 14, width: 26, height: 26 }),
  labArrow: label({ x: 234, y: 14, fontSize: fontSize.normal }),
  btnLook: smallButton('回 放', 'green', { x: 566, y: 94, width: 120 }),
});

/** The player's latest fights. */
export class PK1UI extends view(
  'PK1',
  {
    ...windowFrame('战 报', size.width, size.height),
    listRecord: list({ x: 30, y: 76, width: row.width, height: 890, spaceY: 8, cell: log }),
    imgNull: emptyNote({ y: 380 }),
  },
  inMiddle(size.width, size.height),
) {}
