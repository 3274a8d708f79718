import { box, custom, image, label, list, rich, view } from '#engine';
import { itemCell } from '../kit/cells';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const dark = { color: textColor.onPaper, fontSize: fontSize.normal } as const;

/** What the party earns of one thing in a minute. */
const rate = (name: string, x: number, y: number) =>
  label({ ...dark, x, y: y + 9, text: name, color: textColor.onPaperSoft });

const rateValue = (x: number, y: number) => label({ ...dark, x: x + 100, y: y + 9 });

const [left, right] = [74, 330];
const [first, second, third] = [214, 256, 298];

/** Quick battles: some hours of hunting at once. */
export class zhandou6UI extends view(
  'zhandou6',
  {
    boxWindow: box(
      { width: 620, height: 760 },
      {
        ...windowFrame('快速作战', 620, 760),
        imgLantern: image({ ...skins.row, x: 40, y: 74, width: 540, height: 86 }),
        labDesc: rich({ x: 60, y: 90, width: 500, height: 60, style: { align: 'center' } }),
        labRates: label({
          ...dark,
          x: 50,
          y: 176,
          text: '每分钟收益',
          color: textColor.onPaperTitle,
        }),
        imgRow0: image({ ...skins.attribute, x: 46, y: first, width: 528, height: 38 }),
        imgRow1: image({ ...skins.attributeLight, x: 46, y: second, width: 528, height: 38 }),
        imgRow2: image({ ...skins.attribute, x: 46, y: third, width: 528, height: 38 }),
        labExp: rate('角色经验', left, first),
        labExpEff: rateValue(left, first),
        labGold: rate('金币', right, first),
        labGoldEff: rateValue(right, first),
        labCardExp: rate('英雄经验', left, second),
        labCardExpEff: rateValue(left, second),
        labEnergy: rate('精力', right, second),
        labEngrgyEff: rateValue(right, second),
        labPrestige: rate('声望', left, third),
        labPrest: rateValue(left, third),
        labDrops: label({
          ...dark,
          x: 50,
          y: 352,
          text: '可能获得',
          color: textColor.onPaperTitle,
        }),
        imgDrops: image({ ...skins.inset, x: 40, y: 386, width: 540, height: 156 }),
        listItems: list({ x: 58, y: 396, columns: 4, rows: 1, spaceX: 8, cell: itemCell() }),
        labRestT: rich({ x: 40, y: 560, width: 540, style: { align: 'center' } }),
        btnFreeCombat: pushButton('', 'orange', { x: 310, y: 640, width: 230 }),
        boxCost: box(
          { x: 250, y: 618, width: 130, height: 44, input: 'off' },
          {
            imgCoin: image({ skin: 'ui/baseUI/yuanbao.png' }),
            labCost: label({
              x: 52,
              y: 6,
              fontSize: 28,
              color: textColor.onLacquer,
              stroke: 4,
              strokeColor: textColor.outline,
            }),
          },
        ),
        btnAct: custom('ScaleButton', {
          anchorX: 0.5,
          anchorY: 0.5,
          x: 310,
          y: 700,
          width: 300,
          height: 34,
          label: '激活特权，每日多战几次',
          labelSize: 20,
          labelColor: textColor.link,
        }),
        imgAct: image(
          { ...skins.coinPlate, x: 150, y: 682, width: 320, height: 38 },
          { labAct: label({ centerX: 0, centerY: 0, fontSize: 20, color: textColor.onLacquer }) },
        ),
      },
    ),
  },
  inMiddle(620, 760),
) {}
