import { box, custom, each, image, label, type Picture, type Props } from '#engine';
import { skins } from './skins';
import { fontSize, textColor } from './theme';

const path = (name: string) => `ui/shop/${name}`;

export const goodsSize = { width: 218, height: 222 } as const;

/** A word on a ribbon at the corner of goods. */
export const goodsBadge = <const N extends string>(text: N, place: Props<Picture> = {}) =>
  image(
    { skin: path('badge.png'), ...place },
    each([text], () =>
      label({
        x: 2,
        y: 6,
        width: 62,
        align: 'center',
        fontSize: fontSize.small,
        color: textColor.white,
        stroke: 3,
        strokeColor: textColor.outline,
      }),
    ),
  );

/** Something to buy: its icon and name, how often it can be bought, and the price. */
export const goodsParts = () => ({
  imgCard: image({ ...skins.row, ...goodsSize }),
  name: label({
    y: 8,
    width: goodsSize.width,
    align: 'center',
    fontSize: fontSize.normal,
    color: textColor.onPaper,
  }),
  ctn: box({ x: 56, y: 34, width: 106, height: 106 }),
  ldesc: label({ x: 36, y: 144, fontSize: fontSize.small, color: textColor.onPaperSoft }),
  limit: label({ x: 130, y: 144, fontSize: fontSize.small }),
  imgPrice: image({ ...skins.coinPlate, x: 34, y: 169, width: 150, height: 42 }),
  wealthType: custom('EditorImg', { x: 38, y: 169, width: 42, height: 42, input: 'on' }),
  money: label({
    x: 80,
    y: 179,
    width: 92,
    align: 'center',
    fontSize: fontSize.normal,
    color: textColor.onLacquer,
  }),
  nil: image({ skin: path('stamp.png'), x: 109, y: 88, anchorX: 0.5, anchorY: 0.5 }),
  imgCount: goodsBadge('count', { x: -4, y: 36 }),
});
