import { label } from '#engine';
import { textColor } from '../kit/theme';

// What the windows of events have in common.

/** A page stands below the tabs, and has this room. */
export const pageSize = { width: 678, height: 756 } as const;

/** How long the event on the page goes on. */
export const eventTime = label(
  { x: 510, y: 204, width: 200, visible: false, color: textColor.good },
  { labTimeName: label({ x: -96, text: '剩余时间', color: textColor.onPaperSoft }) },
);
