/*
 * Lays out a window of gift packs with a strip of tabs on top and a single page below. The page
 * exists once and is not repeated for each tab, so its picture, percentage, time, text and rewards
 * have to be filled again when another pack is chosen.
 */
import { box, custom, image, label, list, view } from '#engine';
import { itemCell } from '../kit/cells';
import { inMiddle, pushButton, redDot, roundButton, tabButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

const size = { width: 700, height: 720 } as const;

/**
 * Three tabs of 176 with two gaps of 6 fill the strip's 540 exactly; further packs lie beyond its
 * edge. The arrows at 54 and 646 stand equally far from the middle at 350, and at 96, half a tab
 * below the strip's top at 68.
 */
const tabSize = { width: 176, height: 56 } as const;

/**
 * The box takes the input as the cell of the list and wraps the button that gives the look.
 * tabSize is spread after the skin so that its width and height win over any that the skin brings.
 */
const packTab = box(
  { ...tabSize, input: 'on' },
  { btn: tabButton({ ...skins.tabWide, ...tabSize }) },
);

/** The packs that are offered for a short time. */
export class qiangzhebaozangUI extends view(
  'qiangzhebaozang',
  {
    ...windowFrame('奇遇礼包', size.width, size.height),
    listTab: list({
      x: 80,
      y: 68,
      width: 540,
      height: 56,
      spaceX: 6,
      horizontal: true,
      selectEnable: true,
      cell: packTab,
    }),
    btnLast: roundButton('arrow_left.png', { x: 54, y: 96 }),
    btnNext: roundButton('arrow_right.png', { x: 646, y: 96 }),
    imgPage: image({ ...skins.paper, x: 28, y: 122, width: 644, height: 560 }),
    imgBG: image({ skin: 'ui/kaifujingji/pack.png', x: 31, y: 126 }),
    imgPercent: image(
      { skin: 'ui/kaifujingji/percent.png', x: 60, y: 142 },
      {
        labPercent: label({
          ...outlined,
          y: 42,
          width: 116,
          align: 'center',
          fontSize: fontSize.large,
          rotation: -8,
        }),
      },
    ),
    imgTime: image(
      { ...skins.coinPlate, x: 60, y: 330, width: 250, height: 40 },
      {
        labTimeName: label({ x: 24, y: 9, text: '剩余时间', color: textColor.onLacquerSoft }),
        labTime: label({ x: 126, y: 9, color: textColor.onLacquer }),
      },
    ),
    labDesc: label({ x: 40, y: 412, width: 620, align: 'center', color: textColor.onPaperTitle }),
    boxPay: custom(
      'HitRwdBox',
      { x: 40, y: 446, width: 620, height: 220 },
      {
        rwds: list({
          y: 0,
          centerX: 0,
          height: 136,
          spaceX: 12,
          horizontal: true,
          cell: itemCell(),
        }),
        btnGet: pushButton('', 'orange', { x: 310, y: 184 }),
        tip: redDot({ x: 400, y: 158 }),
      },
    ),
  },
  inMiddle(size.width, size.height),
) {}
