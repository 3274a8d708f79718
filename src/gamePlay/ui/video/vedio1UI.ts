/*
 * Lays out a window with a count at the top and a list of video rows below it. The rows and the
 * share menu come from `videoParts`, as in the hall, and the menu stays the last child.
 */
import { label, list, view } from '#engine';
import { emptyNote, inMiddle, windowFrame } from '../kit/frames';
import { fontSize, textColor } from '../kit/theme';
import { row, shareMenu, videoRow } from './videoParts';

/**
 * Goes to both the frame and the view, so that the two agree.
 */
const size = { width: 746, height: 1040 } as const;

/** The battle videos that the player has collected. */
export class vedio1UI extends view(
  'vedio1',
  {
    ...windowFrame('我的收藏', size.width, size.height),
    labCollected: label({
      x: 44,
      y: 74,
      text: '已收藏',
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    labCount: label({ x: 120, y: 74, fontSize: fontSize.normal, color: textColor.onPaperTitle }),
    listVideo: list({ x: 30, y: 108, width: row.width, height: 896, spaceY: 8, cell: videoRow() }),
    imgNothing: emptyNote({ y: 420 }),
    ...shareMenu(),
  },
  inMiddle(size.width, size.height),
) {}
