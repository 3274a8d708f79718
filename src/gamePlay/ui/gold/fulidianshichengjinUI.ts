/*
 * Lays out a window with three equal boxes of gold side by side: the first is free, the other two
 * carry a price. Both kinds start from the same parts in option, and priced adds a coin and a
 * price label to them. The counts, prices and time have no text until they are filled in.
 */
import { custom, image, label, view } from '#engine';
import { closeButton, inMiddle, pushButton, roundButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

const size = { width: 690, height: 560 } as const;

const boxSize = { width: 202, height: 330 } as const;

const middle = { width: boxSize.width, align: 'center' } as const;

/** What an option gives, and the button that takes it. */
const option = (index: number) => ({
  imgGround: image({ ...skins.row, ...boxSize }),
  imgGold: image({ skin: `ui/fuli/gold${index}.png`, x: 31, y: 20 }),
  labCount: label({ ...middle, y: 162, fontSize: fontSize.large, color: textColor.onPaperTitle }),
  labLeftCnt: label({ ...middle, y: 200 }),
  btnGet: pushButton(index === 0 ? '免费领取' : '', 'orange', {
    x: 101,
    y: 278,
    width: 176,
    height: 64,
    labelSize: 24,
  }),
});

/**
 * Steps of 218 leave a gap of 16 between boxes of 202: they start at 26, 244 and 462, and the last
 * ends at 664, again 26 from the window's edge.
 */
const place = (index: number) => ({ x: 26 + index * 218, y: 122, ...boxSize });

/**
 * The coin and the price lie on the button, whose own caption is empty for these boxes. Their
 * input is off so that they don't take the press meant for the button.
 */
const priced = (index: number) =>
  custom('GoldBox', place(index), {
    ...option(index),
    imgCoin: image({ skin: 'ui/baseUI/yuanbao.png', x: 48, y: 256, input: 'off' }),
    labPrice: label({ ...outlined, x: 96, y: 264, fontSize: fontSize.large, input: 'off' }),
  });

/** Gold at once. */
export class fulidianshichengjinUI extends view(
  'fulidianshichengjin',
  {
    imgFrame: image({ ...skins.dialog, ...size }),
    imgTitleBar: titleBar('点 金'),
    btnClose: closeButton(size.width),
    btnIntro: roundButton('btn_help.png', { x: 60, y: 84 }),
    labHead: label({ x: 224, y: 74, text: '刷新时间', color: textColor.onPaper }),
    labTime: label({ x: 330, y: 74, color: textColor.good }),
    box0: custom('GoldBox', place(0), option(0)),
    box1: priced(1),
    box2: priced(2),
    labVip: label({
      x: 40,
      y: 482,
      text: '提升VIP等级可增加金币收益',
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    btnGo: pushButton('点金活动', 'green', {
      x: 564,
      y: 492,
      width: 176,
      height: 60,
      labelSize: 24,
    }),
  },
  inMiddle(size.width, size.height),
) {}
