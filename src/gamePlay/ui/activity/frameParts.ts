import { image, label, list, rich } from '#engine';
import { rewardCell } from '../kit/cells';
import { claimButton, inRow, redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

// What the windows of events have in common.

/** A page stands below the tabs, and has this room. */
export const pageSize = { width: 678, height: 756 } as const;

/** How long the event on the page goes on. */
export const eventTime = (y = 204) =>
  label(
    { x: 510, y, width: 200, visible: false, color: textColor.good },
    { labTimeName: label({ x: -96, text: '剩余时间', color: textColor.onPaperSoft }) },
  );

export const rowSize = { width: 666, height: 172 } as const;

/** What a row of a page is made of: rewards below a text, and on the right the button that takes them. */
export const rowParts = {
  ground: image({ ...skins.row, width: 666, height: 170 }),
  text: rich({ x: 26, y: 16, width: 480 }),
  progress: label({ x: 496, y: 18, width: 140, align: 'center', color: textColor.onPaperSoft }),
  rewards: list({ x: 24, y: 50, height: 106, spaceX: 8, horizontal: true, cell: rewardCell() }),
  button: claimButton({ ...inRow, x: 566, y: 102 }),
  dot: redDot({ x: 630, y: 78 }),
};
