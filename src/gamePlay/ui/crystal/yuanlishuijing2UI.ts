/*
 * Lays out the window in which pills are made: the furnace with the product in it, a progress bar,
 * a table of facts, the price and one button at the foot. `btnGet` and `btnMake` share the point
 * 320, 592, so collecting and making are alternatives and one must be hidden while the other
 * shows. The tap on the product belongs to `btnGetStuff`, since the icon inside has its input off.
 */
import { bar, box, image, label, view } from '#engine';
import { itemIcon, pricePlate } from '../kit/cells';
import { inMiddle, pushButton, redDot, roundButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { outlined, textColor } from '../kit/theme';

const size = { width: 640, height: 660 } as const;

/**
 * The caption of a fact. Each one is paired with a `value` that starts 98 further right and 1
 * higher, as 74, 370 goes with 172, 369; move both together.
 */
const name = (x: number, y: number, text: string) =>
  label({ x, y, text, fontSize: 20, color: textColor.onPaperSoft });
/**
 * Sets no font size, unlike `name`, so it takes the default of `label`. The text is empty until
 * the window is filled.
 */
const value = (x: number, y: number) => label({ x, y, color: textColor.onPaper });

/** Pills that are made of hero experience. */
export class yuanlishuijing2UI extends view(
  'yuanlishuijing2',
  {
    boxWindow: box(size, {
      ...windowFrame('炼 药', size.width, size.height),
      btnIntro: roundButton('btn_help.png', { x: 66, y: 92 }),
      imgFurnace: image({ skin: 'ui/yuanlishuijing/furnace.png', x: 200, y: 66 }),
      btnGetStuff: box(
        { x: 267, y: 120, width: 106, height: 106, input: 'on' },
        { boxStuff: itemIcon({ input: 'off' }) },
      ),
      imgTipGetStuff: redDot({ x: 366, y: 126 }),
      labDone: label({ y: 276, width: size.width, align: 'center', color: textColor.onPaperTitle }),
      imgProg: image({ ...skins.barBack, x: 120, y: 308, width: 400, height: 30 }),
      progUnitT: bar({ ...skins.barGold, x: 124, y: 312, width: 392, height: 22 }),
      labUnitT: label({ x: 120, y: 313, width: 400, align: 'center', fontSize: 18, ...outlined }),
      imgFacts: image({ ...skins.row, x: 50, y: 352, width: 540, height: 138 }),
      labLevName: name(74, 370, '加成等级'),
      labLev: value(172, 369),
      labTimeName: name(330, 370, '每瓶用时'),
      labMakeT: value(428, 369),
      labRateName: name(74, 410, '每瓶消耗'),
      labTransRate: value(172, 409),
      labRestTName: name(330, 450, '剩余时间'),
      labRestT: value(428, 449),
      labRestExpName: name(74, 450, '剩余经验'),
      labRestExp: value(172, 449),
      imgPrice: pricePlate('imgExp', 'labExp', { x: 202, y: 506 }),
      btnGet: pushButton('收 取', 'green', { x: 320, y: 592 }),
      btnMake: pushButton('炼 制', 'orange', { x: 320, y: 592 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
