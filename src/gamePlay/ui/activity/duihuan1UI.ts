/*
 * Lays out an event's shop window: the time left and the coins held on top, and below them the
 * goods in a grid of three columns whose cells come from goodsParts.
 */
import { custom, image, label, list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { goodsParts, goodsSize } from '../kit/goodsParts';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

/**
 * The list leaves 32 on each side: 740 - 64 = 676. Less two gaps of 11, that gives 654 for three
 * columns, so goodsSize can be at most 218 wide.
 */
const size = { width: 740, height: 940 } as const;

/** Sells for the coins of an event. */
export class duihuan1UI extends view(
  'duihuan1',
  {
    ...windowFrame('兑换商店', size.width, size.height),
    labTimeName: label({ x: 40, y: 74, text: '剩余兑换时间', color: textColor.onPaperSoft }),
    labTime: label({ x: 186, y: 74 }),
    imgCoins: image({ ...skins.coinPlate, x: 520, y: 64, width: 180, height: 44 }),
    imgIcon: custom('EditorImg', { x: 524, y: 66, width: 40, height: 40 }),
    labNum: label({ x: 566, y: 75, width: 126, align: 'center', color: textColor.onLacquer }),
    listItem: list({
      x: 32,
      y: 120,
      width: 676,
      height: 770,
      columns: 3,
      spaceX: 11,
      spaceY: 8,
      cell: custom('AfkItemCell', goodsSize, goodsParts()),
    }),
  },
  inMiddle(size.width, size.height),
) {}
