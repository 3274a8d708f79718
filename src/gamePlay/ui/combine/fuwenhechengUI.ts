import { bar, box, custom, each, image, label, list, view } from '#engine';
import { itemIcon, pricePlate } from '../kit/cells';
import {
  emptyNote,
  numberPlate,
  pushButton,
  redDot,
  roundButton,
  smallButton,
  textButton,
} from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const path = (name: string) => `ui/baseUI/${name}`;

const width = 698;
const circle = { x: 69, y: 84, size: 560 };
const slotSize = 106;

/** The slots stand on the rim of the circle, the first one at the top. */
const slotPlace = (index: number) => {
  const angle = (index / 5) * 2 * Math.PI;
  const middle = (circle.size - slotSize) / 2;
  return {
    x: circle.x + middle + 208 * Math.sin(angle),
    y: circle.y + middle - 208 * Math.cos(angle),
  };
};

const fruitCell = custom(
  'FruitItem',
  { width: 120, height: 142 },
  {
    imgItem: custom(
      'IconGridNameCellL',
      { x: 7, width: 106, height: 106, input: 'off' },
      { ctn: box({ width: 106, height: 106 }) },
    ),
    select: image({ ...skins.selected, x: 2, y: -5, width: 116, height: 116, visible: false }),
    labCP: label({
      y: 110,
      width: 120,
      align: 'center',
      fontSize: fontSize.small,
      color: textColor.onPaper,
    }),
  },
);

/** The page that forges runes. */
export class fuwenhechengUI extends view(
  'fuwenhecheng',
  {
    boxFruit: box(
      { width, height: 876 },
      {
        btnSkill: textButton('符文技能>', { x: 74, y: 40 }),
        labWishName: label({ x: 206, y: 28, text: '祝福值：', color: textColor.onPaperSoft }),
        imgWish: image(
          { ...skins.barBack, x: 296, y: 26, width: 220, height: 28 },
          {
            proScore: bar({ ...skins.barRed, x: 4, y: 4, width: 212, height: 20 }),
            labWish: label({
              centerX: 0,
              centerY: 0,
              fontSize: 18,
              color: textColor.white,
              stroke: 2,
            }),
          },
        ),
        btnWish: smallButton('兑 换', 'yellow', { x: 606, y: 40 }),
        imgTipWish: redDot({ x: 668, y: 20 }),
        imgCircle: image({ skin: 'ui/combine/forge_circle.png', x: circle.x, y: circle.y }),
        ...each(['imgItem0', 'imgItem1', 'imgItem2', 'imgItem3', 'imgItem4'], (index) =>
          image(
            { width: slotSize, height: slotSize, input: 'on', ...slotPlace(index) },
            { [`imgAdd${index}`]: image({ skin: path('btn_add.png'), centerX: 0, centerY: 0 }) },
          ),
        ),
        boxFire: box({ x: 296, y: 311, width: slotSize, height: slotSize, passThrough: true }),
        imgItem: itemIcon({ x: 296, y: 311 }),
        labTip: label({
          centerX: 0,
          y: 672,
          text: '至少需要放入两个同品质符文',
          color: textColor.onPaperSoft,
        }),
        boxRate: box(
          { y: 660, width, height: 48 },
          {
            labSucRate: label({ x: 90, y: 12, fontSize: 24, color: textColor.onPaperTitle }),
            imgCost: pricePlate('imgCoin', 'labFruitCost', { x: 372 }, 'btnGold'),
          },
        ),
        btnDecrease: roundButton('arrow_left.png', { x: 72, y: 790 }),
        imgCount: numberPlate('labFruitCnt', { x: 96, y: 770, width: 76 }),
        btnAdd: roundButton('arrow_right.png', { x: 196, y: 790 }),
        btnAuto: pushButton('一键放入', 'green', { x: 330, y: 790 }),
        btnFruitCom: pushButton('合 成', 'orange', { x: 560, y: 790 }),
      },
    ),
    boxBag: box(
      { width, height: 876, input: 'on', visible: false },
      {
        imgBag: image({ ...skins.paper, width, height: 876 }),
        labBag: label({
          centerX: 0,
          y: 16,
          text: '选择同品质的符文',
          fontSize: fontSize.large,
          color: textColor.onPaperTitle,
        }),
        listBag: list({ x: 32, y: 60, width: 636, height: 710, spaceX: 8, cell: fruitCell }),
        imgNothing: emptyNote({ y: 320 }),
        btnSure: pushButton('确 定', 'orange', { x: width / 2, y: 820 }),
      },
    ),
  },
  { width, height: 876 },
) {}
