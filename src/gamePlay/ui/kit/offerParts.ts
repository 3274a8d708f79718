/*
 * Builds the parts of a card for something on sale: ground, room for the item, name, discount
 * mark, price plate and buy button. Each call makes new nodes, and `path` turns the names of the
 * two atlas pictures into skins, so windows with different atlases can share the layout.
 */
import { box, custom, image, label } from '#engine';
import { smallButton } from './frames';
import { skins } from './skins';
import { fontSize, textColor } from './theme';

/**
 * Makes `x` and `y` name the middle of a picture, so `imgSold` at 80, 222 is centred across the
 * 160 wide card.
 */
const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

/**
 * `offerParts` repeats these measures as plain numbers, so change both together.
 */
export const offerSize = { width: 160, height: 256 } as const;

/** Something that is sold once. The atlas of the window has "discount.png" and "sold.png". */
export const offerParts = (path: (name: string) => string) => ({
  imgCard: image({ ...skins.row, width: 160, height: 252 }),
  imgBg: box({ x: 27, y: 20, width: 106, height: 106 }),
  labName: label({ y: 134, width: 160, align: 'center', fontSize: fontSize.small }),
  imgDiscount: image(
    { skin: path('discount.png'), x: -4, y: -4 },
    {
      labDiscount: label({
        x: 2,
        y: 27,
        width: 64,
        align: 'center',
        fontSize: 20,
        color: textColor.white,
        stroke: 3,
        strokeColor: textColor.outline,
        rotation: -14,
      }),
    },
  ),
  boxPrice: image(
    { ...skins.coinPlate, x: 16, y: 162, width: 128, height: 34 },
    {
      imgMoneyType: custom('EditorImg', { x: 4, y: 1, width: 32, height: 32 }),
      labCost: label({
        x: 36,
        y: 7,
        width: 84,
        align: 'center',
        fontSize: 20,
        color: textColor.onLacquer,
      }),
    },
  ),
  btnBuy: smallButton('购 买', 'yellow', { x: 80, y: 222, width: 120, height: 44 }),
  imgSold: image({ skin: path('sold.png'), x: 80, y: 222, ...byMiddle }),
});
