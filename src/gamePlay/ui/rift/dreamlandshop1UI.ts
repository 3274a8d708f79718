/*
 * Lays out a scrolling shop window with goods in four columns, each cell drawn at 0.97 of its
 * size. The note for an empty shop sits within the list's area, so the two are meant for different
 * states.
 */
import { label, list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { fontSize, textColor } from '../kit/theme';
import { goods } from './dreamParts';

/**
 * Feeds both the frame and the centring.
 */
const size = { width: 720, height: 720 } as const;

/** What all merchants of the journey had to offer. */
export class dreamlandshop1UI extends view(
  'dreamlandshop1',
  {
    ...windowFrame('冒险商店', size.width, size.height),
    listGoods: list({
      x: 40,
      y: 92,
      width: 640,
      height: 580,
      columns: 4,
      spaceX: 6,
      spaceY: 10,
      cell: goods({ scaleX: 0.97, scaleY: 0.97 }),
    }),
    labNoGoodsTip: label({
      centerX: 0,
      y: 310,
      text: '召来商人，或在路边小铺逛逛，\n他们的商品都会留在这里',
      align: 'center',
      leading: 12,
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
  },
  inMiddle(size.width, size.height),
) {}
