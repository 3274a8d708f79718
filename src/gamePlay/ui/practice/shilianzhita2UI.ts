/*
 * Lays out a window with a list of battle records and, over it, a small panel of channels for
 * sharing. The panel comes after the list so that it lies on top, and its input is on so that it
 * takes presses itself.
 */
import { box, custom, image, label, list, view } from '#engine';
import { inMiddle, smallButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Rows of 576 with 32 on each side make up the 640.
 */
const size = { width: 640, height: 620 } as const;

/**
 * `labNoOne` sits at y 62, between the name at 40 and the state at 84, so it stands in for both
 * and would overlap them if shown together. `imgState` has a place but no skin yet.
 */
const record = custom(
  'PracticeTowerVideoItem',
  { width: 576, height: 150 },
  {
    imgRow: image({ ...skins.row, width: 576, height: 150 }),
    imgHeadBG: image({ ...skins.slot, x: 18, y: 24, width: 100, height: 100 }),
    imgHead: custom('RoundImg', { x: 24, y: 30, width: 88, height: 88 }),
    labName: label({ x: 140, y: 40, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    labState: label({ x: 140, y: 84, fontSize: fontSize.normal, color: textColor.onPaperSoft }),
    labNoOne: label({ x: 140, y: 62, fontSize: fontSize.normal, color: textColor.onPaperSoft }),
    imgState: image({ x: 300, y: 26, width: 84, height: 50 }),
    btnShare: smallButton('分 享', 'green', { x: 490, y: 46 }),
    btnLook: smallButton('观 看', 'yellow', { x: 490, y: 104 }),
  },
);

/**
 * Two of these with a gap of 8 take 112 of the panel's 160.
 */
const channel = custom(
  'ShareItem',
  { width: 188, height: 52, input: 'on' },
  {
    imgChannel: image({ ...skins.strip, width: 188, height: 52 }),
    labShare: label({ y: 14, width: 188, align: 'center', ...outlined }),
  },
);

/** The best battles on a floor of the tower. */
export class shilianzhita2UI extends view(
  'shilianzhita2',
  {
    ...windowFrame('战斗记录', size.width, size.height),
    listView: list({ x: 32, y: 84, width: 576, height: 490, spaceY: 12, cell: record }),
    boxShare: box(
      { x: 190, y: 402, width: 220, height: 160, input: 'on' },
      {
        imgBG: image({ ...skins.dark, width: 220, height: 160 }),
        listShare: list({ x: 16, y: 16, width: 188, spaceY: 8, cell: channel }),
      },
    ),
  },
  inMiddle(size.width, size.height),
) {}
