/*
 * Lays out the window with the player's past bets as a list of records, plus a note for when there
 * are none. Each record shows two fighters built by the same side function, then the outcome in a
 * column on the right. side takes the part names as arguments and turns each into a key, so the
 * two fighters get different names from one layout.
 */
import { custom, each, image, label, list, view } from '#engine';
import { emptyNote, inMiddle, roundButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { path } from './chapionParts';

/**
 * As wide as the list. Four rows and three gaps take 4 * 176 + 18 = 722 of its height of 750.
 */
const row = { width: 646, height: 176 } as const;

/** One of the two; the stamp stands on the winner's portrait. */
const side = <
  const H extends string,
  const B extends string,
  const N extends string,
  const W extends string,
>(
  [head, border, name, won]: [H, B, N, W],
  x: number,
) => ({
  ...each([head], () => custom('RoundImg', { x: x - 37, y: 56, width: 74, height: 74 })),
  ...each([border], () => image({ x: x - 45, y: 48, width: 90, height: 90 })),
  ...each([name], () =>
    label({
      x: x - 100,
      y: 144,
      width: 200,
      align: 'center',
      fontSize: fontSize.small,
      color: textColor.onPaper,
    }),
  ),
  ...each([won], () =>
    image({ skin: path('tx_sheng.png'), x: x + 20, y: 42, width: 48, height: 48 }),
  ),
});

/**
 * The fighters are centred on x 110 and 310, with the VS picture midway at 210. Their names are
 * 200 wide, so they cover 10 to 210 and 210 to 410 and just touch; the outcome starts at 420.
 */
const cell = custom('QuizRecordBox', row, {
  imgRow: image({ ...skins.row, ...row }),
  labType: label({ x: 24, y: 10, fontSize: fontSize.normal, color: textColor.onPaperTitle }),
  ...side(['imgAttackHead', 'border', 'labAttackName', 'imgAttackWin'], 110),
  imgVS: image({ skin: path('img_vs.png'), x: 180, y: 56, width: 60, height: 60 }),
  ...side(['imgEnemyHead', 'rivalBorder', 'labEnemyName', 'imgEnemyWin'], 310),
  labChangeState: label({ x: 420, y: 62, fontSize: fontSize.normal }),
  labChangeCnt: label({ x: 420, y: 94, fontSize: fontSize.large }),
  btnLook: roundButton('', { skin: path('btn_look.png'), x: 590, y: 88, width: 60, height: 60 }),
});

/** The player's bets and what has come of them. */
export class chapionship7UI extends view(
  'chapionship7',
  {
    ...windowFrame('我的竞猜', 706, 860),
    listRecord: list({ x: 30, y: 70, width: 646, height: 750, spaceY: 6, cell }),
    imgNone: emptyNote({ y: 320 }),
  },
  inMiddle(706, 860),
) {}
