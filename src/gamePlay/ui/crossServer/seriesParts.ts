/*
 * Supplies the content of a result window as a plain object of named children, ready to be spread
 * into a view. `seriesResult` takes the file name of the verdict picture, which `path` puts into
 * the ring's folder, and adds the two fighters, a row of cards and the buttons. The price line
 * starts at 632, just below the cards, which end at 426 + 200 = 626.
 */
import { box, custom, image, label, list } from '#engine';
import { closeButton, pushButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { centred, fighters, path } from './ringParts';

/**
 * Exported so that a window showing the result can take the same size as the frame and the close
 * button.
 */
export const resultSize = { width: 690, height: 800 } as const;

/**
 * Three cards with gaps of 20 take 3 * 170 + 2 * 20 = 550, the full width of `listRoll`. The back,
 * `iMask`, has the same rectangle as the paper and comes last among the parts, so it covers the
 * item until it is taken away.
 */
const card = { width: 170, height: 200 } as const;

/** A card with an item; until one of the three is turned, all of them show their backs. */
const prize = custom(
  'RollBox',
  { ...card, input: 'on' },
  {
    imgCard: image({ ...skins.paper, x: 10, y: 6, width: 150, height: 186 }),
    ctn: box({ x: 32, y: 16, width: 106, height: 106 }),
    name: label({ ...centred(14, 128, 142), fontSize: fontSize.small }),
    got: image({ skin: 'ui/baseUI/img_got.png', x: 40, y: 42, input: 'off' }),
    done: box(
      { x: 10, y: 6, width: 150, height: 186, input: 'on' },
      {
        imgShade: image({ ...skins.shade, width: 150, height: 186, alpha: 0.35 }),
        labMore: label({ ...centred(0, 150, 150), text: '再翻一张', fontSize: 18, ...outlined }),
      },
    ),
    iMask: image({
      skin: path('card_back.png'),
      x: 10,
      y: 6,
      width: 150,
      height: 186,
      input: 'on',
    }),
  },
);

/** The result of a series: the verdict, both players with their points, and three cards. */
export const seriesResult = (verdict: string) => ({
  imgFrame: image({ ...skins.dialog, ...resultSize }),
  imgVerdict: image({ skin: path(verdict), x: 195, y: 14 }),
  boxRes: fighters(126),
  imgPrizes: image({ ...skins.inset, x: 40, y: 376, width: 610, height: 286 }),
  labFree: label({
    centerX: 0,
    y: 392,
    text: '请选一张牌，首张免费',
    fontSize: fontSize.normal,
    color: textColor.onLacquer,
  }),
  listRoll: list({
    x: 70,
    y: 426,
    width: 550,
    height: card.height,
    spaceX: 20,
    horizontal: true,
    cell: prize,
  }),
  labPrice: label({
    centerX: 0,
    y: 632,
    fontSize: fontSize.small,
    color: textColor.onLacquerSoft,
  }),
  btnStatistics: pushButton('战斗统计', 'green', { x: 220, y: 718 }),
  btnDone: pushButton('确 定', 'orange', { x: 470, y: 718 }),
  btnClose: closeButton(resultSize.width),
});
