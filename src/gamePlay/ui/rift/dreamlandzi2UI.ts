/*
 * Lays out a chest window: the chest on a dark stage, a rich text, a grid of items, and an open
 * button with a key and its count beside it.
 */
import { image, label, list, rich, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize } from '../kit/theme';
import { dreamPath } from './dreamParts';

/**
 * In the item list, three columns with two gaps of 18 leave 354 - 36 = 318, or 106 for each icon.
 * The button's x of 320 is the middle of this width.
 */
const size = { width: 640, height: 760 } as const;

/** A chest that a key opens. */
export class dreamlandzi2UI extends view(
  'dreamlandzi2',
  {
    ...windowFrame('宝 箱', size.width, size.height),
    imgStage: image({ ...skins.dark, x: 32, y: 74, width: 576, height: 230 }),
    imgChest: image({ skin: dreamPath('chest.png'), centerX: 0, y: 88 }),
    labQuest: rich({ x: 60, y: 318, width: 520, style: { align: 'center', lineHeight: 30 } }),
    listItems: list({
      centerX: 0,
      y: 392,
      width: 354,
      height: 230,
      columns: 3,
      spaceX: 18,
      spaceY: 12,
      cell: itemIcon(),
    }),
    btnOpen: pushButton('开 启', 'orange', { x: 320, y: 686, width: 240, height: 74 }),
    imgKey: image({ skin: dreamPath('key.png'), x: 456, y: 664 }),
    labKeyCnt: label({ x: 508, y: 674, fontSize: fontSize.large, stroke: 3 }),
  },
  inMiddle(size.width, size.height),
) {}
