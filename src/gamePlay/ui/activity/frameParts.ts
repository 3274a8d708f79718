import { custom, image, label, list } from '#engine';
import { redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

// What the windows of events have in common.

/** A page stands below the tabs, and has this room. */
export const pageSize = { width: 678, height: 756 } as const;

const tabCell = custom(
  'ActTabCell',
  { width: 116, height: 116, input: 'on' },
  {
    icon: custom('EditorImg', { x: 2, y: 2, width: 112, height: 112, unloadedIcon: false }),
    selectBox: image({ ...skins.selected, width: 116, height: 116, visible: false }),
    dot: redDot({ x: 104, y: 14 }),
  },
);

/** A tab for each event. */
export const eventTabList = list({
  ...{ x: 36, y: 72, width: 678, height: 122, spaceX: 6 },
  horizontal: true,
  selectEnable: true,
  cell: tabCell,
});

/** How long the event on the page goes on. */
export const eventTime = label(
  { x: 510, y: 204, width: 200, visible: false, color: textColor.good },
  { labTimeName: label({ x: -96, text: '剩余时间', color: textColor.onPaperSoft }) },
);
