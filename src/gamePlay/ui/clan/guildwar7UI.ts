/*
 * Builds the window for challenging one opponent: name and power on top, the hero cards on an
 * inset, the count of used challenges, then three difficulty rows. Each row is made by a helper
 * that returns three keyed controls, spread into one box; the literal type parameters keep the
 * exact keys, so the fields stay typed by name. The pursuit button is a sibling of that box, yet
 * its position lies within the box's area, so the two share one place in the window.
 */
import { box, each, image, label, list, rich, view } from '#engine';
import { inMiddle, pushButton, smallButton, windowFrame } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { soft, strong } from './clanParts';

/**
 * Goes to the frame and to the centring, which must get the same numbers. Difficulty rows are 126
 * apart and 118 high, so the third runs from 252 to 370 and still fits the box of 380.
 */
const size = { width: 706, height: 880 } as const;

/** A difficulty: what it brings, and the way into the battle. */
const difficulty = <const T extends string, const B extends string>(
  text: T,
  button: B,
  row: number,
) => ({
  ...each([`${button}Row`], () => image({ ...skins.row, y: row * 126, width: 622, height: 118 })),
  ...each([text], () =>
    rich({ x: 22, y: row * 126 + 18, width: 430, height: 90, style: { lineHeight: 30 } }),
  ),
  ...each([button], () => smallButton('挑 战', 'yellow', { x: 536, y: row * 126 + 58 })),
});

/** Somebody of the opposing clan, and how he can be challenged. */
export class guildwar7UI extends view(
  'guildwar7',
  {
    ...windowFrame('挑战对手', size.width, size.height),
    labName: label({ x: 44, y: 84, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    labCPTitle: label({ ...soft, x: 400, y: 88, text: '战力' }),
    labCP: label({ ...strong, x: 454, y: 88 }),
    imgTeam: image({ ...skins.inset, x: 30, y: 128, width: 646, height: 150 }),
    listCard: list({
      x: 44,
      y: 150,
      width: 618,
      height: 106,
      spaceX: 14,
      horizontal: true,
      cell: heroIcon({ width: 91, height: 106, scaleX: 0.86, scaleY: 0.86 }),
    }),
    labRest: label({ ...soft, x: 44, y: 298, text: '已用挑战次数' }),
    labRestT: label({ ...strong, x: 190, y: 298 }),
    boxStarChlg: box(
      { x: 42, y: 342, width: 622, height: 380, passThrough: true },
      {
        ...difficulty('labDescSimple', 'btnChlgSimple', 0),
        ...difficulty('labDescNormal', 'btnChlgNormal', 1),
        ...difficulty('labDescHard', 'btnChlgHard', 2),
      },
    ),
    btnPursuitChlg: pushButton('追 击', 'orange', { x: 353, y: 560, width: 240 }),
    labHint: label({
      ...soft,
      x: 30,
      y: 778,
      width: 646,
      align: 'center',
      text: '点亮的星星越多，家族越接近胜利',
    }),
  },
  inMiddle(size.width, size.height),
) {}
