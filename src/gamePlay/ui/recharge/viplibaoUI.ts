/*
 * Lays out a page with one list of VIP gifts, each with its rewards, a struck-out old price and a
 * button that carries the new price.
 */
import { box, custom, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { buyButton, rechargePage } from './rechargeParts';

const width = 658;

/**
 * Five cells need 5 * 160 + 4 * 8 = 832 of the list height of 844. The strike is 60 wide whatever
 * the old price is. The coin box takes no input, so a press on the icon or number still reaches
 * the button, and the dot sits at the button's upper right corner.
 */
const giftCell = custom(
  'VipGiftCell',
  { width, height: 160 },
  {
    imgRow: image({ ...skins.row, width, height: 160 }),
    desc: label({ x: 20, y: 12, fontSize: fontSize.normal, color: textColor.onPaperTitle }),
    rwds: list({
      x: 18,
      y: 44,
      width: 420,
      height: 106,
      spaceX: 10,
      horizontal: true,
      cell: rewardCell(),
    }),
    labOrig: label({ x: 466, y: 32, text: '原价', color: textColor.onPaperSoft }),
    orig: label({ x: 520, y: 32, color: textColor.onPaperSoft }),
    imgStrike: image({ skin: 'ui/vip/strike.png', x: 514, y: 42, width: 60, height: 4 }),
    done: custom(
      'ScaleButton',
      { ...buyButton, x: 548, y: 100 },
      {
        coin: box(
          { width: 184, height: 60, input: 'off' },
          {
            imgCoin: image({ skin: 'ui/baseUI/yuanbao.png', x: 8, y: 12, width: 36, height: 36 }),
            money: label({ x: 46, y: 16, width: 130, align: 'center', fontSize: 22, ...outlined }),
          },
        ),
      },
    ),
    tip: redDot({ x: 636, y: 70 }),
  },
);

/** Packs for ingots, once each, from a VIP level on. */
export class viplibaoUI extends view(
  'viplibao',
  {
    listRwds: list({ x: 20, y: 16, width, height: 844, spaceY: 8, cell: giftCell }),
  },
  rechargePage,
) {}
