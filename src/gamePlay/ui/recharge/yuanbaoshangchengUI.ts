/*
 * Lays out the ingot page: a banner with the VIP level and progress above a two-column list of
 * goods. The banner pairs the current level with a bar, and beside it the next level with the
 * money still needed. Pictures without a skin and labels without a text get their content at run
 * time.
 */
import { bar, box, custom, hbox, image, label, list, rich, view } from '#engine';
import { redDot, smallButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { rechargePage } from './rechargeParts';

const path = (name: string) => `ui/vip/${name}`;

/**
 * Shared by the three labels of boxNeed so that they read as one sentence; the amount in the
 * middle can grow, since the row places the labels one after another.
 */
const need = { fontSize: fontSize.small, ...outlined } as const;

/**
 * Two columns fill the list width: 2 * 323 + 12 = 658. Four rows take 4 * 152 + 3 * 8 = 632 of its
 * 634.
 */
const goodsSize = { width: 323, height: 152 } as const;

/**
 * The inner box is anchored at its middle, (161.5, 76), so scaling it keeps the cell centred
 * instead of pulling it to a corner. In bonus the gold colour comes after the outlined props,
 * because a later key wins over an earlier one.
 */
const goodsCell = custom('RechargeBox', goodsSize, {
  boxGoods: box(
    { ...goodsSize, x: goodsSize.width / 2, y: goodsSize.height / 2, anchorX: 0.5, anchorY: 0.5 },
    {
      imgRow: image({ ...skins.row, ...goodsSize }),
      imgIconGround: image({ ...skins.slot, x: 14, y: 20, width: 112, height: 112 }),
      icon: image({ x: 20, y: 26, width: 100, height: 100 }),
      num: label({ x: 140, y: 16, fontSize: fontSize.large, color: textColor.onPaperTitle }),
      tip: image(
        { skin: path('bonus.png'), x: 136, y: 48 },
        {
          labFirst: label({ x: 10, y: 7, text: '首充赠', fontSize: fontSize.small, ...outlined }),
          bonus: label({
            x: 72,
            y: 5,
            fontSize: fontSize.normal,
            ...outlined,
            color: textColor.gold,
          }),
        },
      ),
      imgPrice: image(
        { skin: 'ui/baseUI/sbtn_huang2.png', x: 140, y: 90, width: 150, height: 50 },
        { price: label({ centerX: 0, centerY: -2, fontSize: fontSize.large, ...outlined }) },
      ),
    },
  ),
});

/** Ingots for money, and how far the next VIP level is. */
export class yuanbaoshangchengUI extends view(
  'yuanbaoshangcheng',
  {
    imgBanner: image(
      { skin: path('banner.png'), x: 20, y: 16 },
      {
        boxVip: hbox(
          { x: 24, y: 14, space: 10 },
          {
            imgVIP: image(),
            labVIP: label({ y: 2, fontSize: 46, ...outlined, color: textColor.gold }),
          },
        ),
        btnVIP: smallButton('VIP特权', 'yellow', { x: 566, y: 48, width: 140 }),
        imgTipVip: redDot({ x: 630, y: 28 }),
        imgProgress: image(
          { ...skins.barBack, x: 24, y: 92, width: 396, height: 34 },
          {
            progVal: bar({ ...skins.barGold, x: 5, y: 5, width: 386, height: 24 }),
            labVal: label({
              centerX: 0,
              centerY: 0,
              fontSize: fontSize.normal,
              ...outlined,
              stroke: 5,
            }),
          },
        ),
        boxMaxLev: box(
          { x: 444, y: 78, width: 200, height: 62 },
          {
            boxNext: hbox(
              { space: 6 },
              {
                imgNext: image(),
                labNextVip: label({ y: 2, fontSize: 26, ...outlined, color: textColor.gold }),
              },
            ),
            boxNeed: hbox(
              { y: 38 },
              {
                labNeedHead: label({ text: '再充', ...need }),
                labNeedNum: label(need),
                labNeedUnit: label({ text: '元即可升级', ...need }),
              },
            ),
          },
        ),
        htmlDesc: rich({ x: 24, y: 144, width: 610 }),
      },
    ),
    listItem: list({
      x: 20,
      y: 226,
      width: 658,
      height: 634,
      spaceX: 12,
      spaceY: 8,
      cell: goodsCell,
    }),
  },
  rechargePage,
) {}
