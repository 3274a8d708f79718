/*
 * Stacks a hero's scene, name, story and reward in a tip, at fixed y values. boxModel has no size:
 * it is the point where the figure hangs, at x 280 and y 380, which is the middle of the shadow
 * picture (180 + 100 and 356 + 23). Move the two together, or the figure leaves its shadow. The
 * story box states no height and has 110 pixels, from 490 to 600, before the reward box starts.
 */
import { box, image, label, rich, view } from '#engine';
import { claimButton, redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { tipClose, tipGround, tipMargin, tipView, tipWidth } from '../kit/tipParts';

/**
 * Leaves tipMargin free on both sides of the story, so its lines break before the right edge of
 * the tip.
 */
const textWidth = tipWidth - 2 * tipMargin;

/** The story of a hero. */
export class tujian1UI extends view(
  'tujian1',
  {
    backGround: tipGround(),
    boxHero: box(
      { width: tipWidth, height: 430 },
      {
        imgScene: image({ x: 15, y: 14, width: tipWidth - 30, height: 400 }),
        imgShadow: image({ skin: 'ui/baseUI/touying.png', x: 180, y: 356, width: 200, height: 46 }),
        boxModel: box({ x: 280, y: 380, width: 0, height: 0, scaleX: 1.15, scaleY: 1.15 }),
      },
    ),
    boxName: box(
      { y: 432, width: tipWidth, height: 50 },
      {
        labName: label({
          y: 8,
          width: tipWidth,
          align: 'center',
          fontSize: fontSize.large,
          color: textColor.onPaperTitle,
        }),
      },
    ),
    boxDesc: box(
      { y: 490, width: tipWidth },
      { htmlDesc: rich({ x: tipMargin, width: textWidth, style: { leading: 8 } }) },
    ),
    boxPrize: box(
      { y: 600, width: tipWidth, height: 120 },
      {
        imgPrize: image(
          { ...skins.coinPlate, x: tipMargin, y: 44, width: 170, height: 44 },
          {
            imgCoin: image({ skin: 'ui/baseUI/yuanbao.png', x: 10, centerY: 0 }),
            labPrize: label({ x: 60, y: 9, fontSize: fontSize.normal, color: textColor.onLacquer }),
          },
        ),
        btnGet: claimButton({ x: 406, y: 66 }),
        imgTip: redDot({ x: 494, y: 40 }),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
