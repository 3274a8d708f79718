import { image, label, list, rich } from '#engine';
import { rewardCell } from '../kit/cells';
import { claimButton, inRow, redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

export const rowSize = { width: 654, height: 168 } as const;

/** A gift in a row: what it is for over its items, and the button that takes it. */
export const giftRow = {
  imgRow: image({ ...skins.row, ...rowSize }),
  desc: rich({ x: 20, y: 14, width: 440, style: { color: textColor.onPaperTitle } }),
  rwds: list({
    x: 16,
    y: 48,
    width: 452,
    height: 106,
    spaceX: 8,
    horizontal: true,
    cell: rewardCell(),
  }),
  done: claimButton({ ...inRow, x: 560, y: 96 }),
  tip: redDot({ x: 630, y: 70 }),
};

/** Stands over the button. */
export const rowNote = label({
  x: 470,
  y: 22,
  width: 174,
  align: 'center',
  fontSize: fontSize.small,
  color: textColor.onPaperSoft,
});
