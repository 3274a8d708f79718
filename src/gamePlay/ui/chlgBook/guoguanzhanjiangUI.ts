/*
 * Builds a whole-screen page with a ground, the head bar and one window box that holds all the
 * rest. Places inside that box count from its own corner, so the window moves as one piece when
 * the box is centred on the screen. A horizontal list of selectable chapters stands at the top,
 * with an arrow at each of its ends, and the prizes and the two buttons for records and challenge
 * follow below. The arrows are at y 394, about the middle of the list, which runs from 180 to 610.
 */
import { box, custom, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import {
  helpButton,
  pageGround,
  pushButton,
  roundButton,
  smallButton,
  wholeScreen,
  windowFrame,
} from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Three cells of 216 and two gaps of 8 make 664, the exact width of the list, so a wider cell
 * would cut off the third chapter. The pictures are 4 smaller than the cell, and things are
 * centred on 106, half of their 212. The model is a box without size: its x and y are the point
 * where the figure is put, in the middle of the shadow, which spans 36 to 176.
 */
const chapter = custom(
  'ChlgBookBox',
  { width: 216, height: 430, input: 'on' },
  {
    imgGround: image({ ...skins.dark, width: 212, height: 426 }),
    imgChosen: image({ ...skins.selected, width: 212, height: 426 }),
    imgShadow: image({ skin: 'ui/baseUI/touying.png', x: 36, y: 276, width: 140, height: 34 }),
    model: box({ x: 106, y: 294, width: 0, height: 0, scaleX: 0.7, scaleY: 0.7 }),
    name: label({ y: 22, width: 212, align: 'center', fontSize: fontSize.large, ...outlined }),
    cp: label({
      y: 326,
      width: 212,
      align: 'center',
      fontSize: fontSize.small,
      color: textColor.onLacquerSoft,
    }),
    fmts: smallButton('阵 容', 'green', { x: 106, y: 380 }),
    pass: image({ skin: 'ui/richangfuben/passed.png', x: 64, y: 170 }),
  },
);

/** The challenge book. */
export class guoguanzhanjiangUI extends view(
  'guoguanzhanjiang',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('闯关宝典', 750, 1030),
        btnTip: helpButton(),
        labRound: label({
          y: 84,
          width: 750,
          align: 'center',
          fontSize: fontSize.title,
          color: textColor.onPaperTitle,
        }),
        labTimeName: label({ x: 262, y: 134, text: '剩余时间', color: textColor.onPaperSoft }),
        labTime: label({ x: 362, y: 134 }),
        listItems: list({
          x: 43,
          y: 180,
          width: 664,
          height: 430,
          spaceX: 8,
          horizontal: true,
          selectEnable: true,
          cell: chapter,
        }),
        btnPrev: roundButton('btn_left.png', {
          skin: 'ui/richangfuben/btn_left.png',
          x: 44,
          y: 394,
        }),
        btnNext: roundButton('btn_right.png', {
          skin: 'ui/richangfuben/btn_right.png',
          x: 706,
          y: 394,
        }),
        imgPrizes: image({ ...skins.paper, x: 43, y: 634, width: 664, height: 184 }),
        labPrizes: label({ x: 66, y: 650, text: '关卡奖励', color: textColor.onPaper }),
        listRwds: list({
          centerX: 0,
          y: 690,
          height: 106,
          spaceX: 14,
          horizontal: true,
          cell: rewardCell(),
        }),
        btnRec: pushButton('通关记录', 'blue', { x: 230, y: 894 }),
        btnChlg: pushButton('挑 战', 'orange', { x: 520, y: 894 }),
      },
    ),
  },
  wholeScreen,
) {}
