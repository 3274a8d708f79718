import { bar, box, custom, each, image, label, list, tab, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { inMiddle, pushButton, redDot, tabButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const path = (name: string) => `ui/baseUI/${name}`;

const size = { width: 710, height: 1010 } as const;

const tabs = ['每 日', '每 周', '成 就'];
const tabStep = 196;
const tabLeft = 62;

const tabDot = (index: number) => redDot({ x: tabLeft + (index + 1) * tabStep - 22, y: 80 });

/** Rewards on the left, the button on the right, and between them what is to do. */
const taskBox = custom(
  'TaskBox',
  { width: 630, height: 132 },
  {
    imgRow: image({ ...skins.row, width: 630, height: 130 }),
    listRwd: list({ x: 14, y: 12, height: 106, spaceX: 6, horizontal: true, cell: rewardCell() }),
    boxText: box(
      { y: 20, width: 200, height: 90 },
      {
        labDesc: label({ width: 200, color: textColor.onPaper, overflow: 'hidden' }),
        imgProBack: image({ ...skins.barBack, y: 44, width: 190, height: 28 }),
        proTask: bar({ ...skins.barJade, x: 4, y: 48, width: 182, height: 20 }),
        labProgress: label({
          y: 47,
          width: 190,
          align: 'center',
          fontSize: fontSize.small,
          color: '#ffffff',
          stroke: 3,
          strokeColor: textColor.outline,
        }),
      },
    ),
    btnGet: pushButton('领 取', 'red', { x: 545, y: 66, width: 140, height: 56, labelSize: 24 }),
    imgTip: redDot({ x: 610, y: 42 }),
    imgGet: image({ skin: path('img_got.png'), x: 498, y: 44 }),
  },
);

/** A box over the bar, which stands on it and hops while it can be opened. */
const taskRwdBox = custom(
  'TaskRwdBox',
  { width: 66, height: 176 },
  {
    btnRwd: image({ x: 33, y: 110, width: 86, height: 90, anchorX: 0.5, anchorY: 1, input: 'on' }),
    imgTipRwd: redDot({ x: 66, y: 36 }),
    labCnt: label({ y: 142, width: 66, align: 'center', color: textColor.onPaperTitle }),
  },
);

/** Goals of the day and the week with the boxes of their points, and achievements. */
export class dailyTaskUI extends view(
  'dailyTask',
  {
    ...windowFrame('任 务', size.width, size.height),
    tabTask: tab(
      { x: tabLeft, y: 70 },
      each(['item0', 'item1', 'item2'], (index) =>
        tabButton({ ...skins.tabWide, width: 188, x: index * tabStep, label: tabs[index] }),
      ),
    ),
    imgPage: image({ ...skins.paper, x: 28, y: 124, width: 654, height: 846 }),
    imgTipTab1: tabDot(0),
    imgTipWeek: tabDot(1),
    imgTipTab2: tabDot(2),
    boxPro: box(
      { x: 40, y: 136, width: 630, height: 184 },
      {
        imgRes: image({ x: 10, y: 10, width: 120, height: 120 }),
        labProRwd: label({
          x: 10,
          y: 132,
          width: 120,
          align: 'center',
          fontSize: fontSize.large,
          color: textColor.onPaperTitle,
        }),
        imgProBack: image({ ...skins.barBack, x: 140, y: 114, width: 440, height: 28 }),
        proRwd: bar({ ...skins.barGold, x: 144, y: 118, width: 432, height: 20 }),
        listRwd: list({
          x: 204,
          y: 6,
          height: 176,
          spaceX: 47,
          horizontal: true,
          cell: taskRwdBox,
        }),
      },
    ),
    boxTasks: box(
      { x: 40, y: 136 },
      { listTask: list({ width: 630, height: 590, spaceY: 6, cell: taskBox }) },
    ),
    labTip: label({
      y: 932,
      width: size.width,
      align: 'center',
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
    imgArrow: image({ skin: path('arrow_down.png'), centerX: 0, y: 924 }),
    imgPreview: image(
      { ...skins.bubble, y: 314, height: 136, anchorX: 0.5, visible: false, input: 'on' },
      {
        listShowItem: list({
          x: 15,
          y: 15,
          height: 106,
          spaceX: 5,
          horizontal: true,
          cell: rewardCell(),
        }),
      },
    ),
  },
  inMiddle(size.width, size.height),
) {}
