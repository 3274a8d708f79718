/*
 * Lays out a page of palace size: camp tabs, a grid of heroes, and a bar with the counts and the
 * actions. The grid runs from y 118 to 694 and the bar starts at 700, so a taller grid would run
 * into it. `imgNull` and the pine lie within the grid's area, the note above the list and the pine
 * beneath it.
 */
import { custom, image, label, list, view } from '#engine';
import { emptyNote, numberPlate, pushButton, roundButton, smallButton } from '../kit/frames';
import { campTabs, heroCard } from '../kit/heroCards';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';
import { palacePage } from './palacePage';

/**
 * Order matters here: the card comes first, then the lock, the shade and the selection frame, so
 * the shade at 0.6 also dims a lock shown with it. The lock is centred across the card, 44 + 40 +
 * 44 = 128. Five cells and four gaps of 6 fill the list's 664 exactly.
 */
const hero = custom(
  'CardbackGrid',
  { width: 128, height: 158, input: 'on' },
  {
    boxHero: custom('FlatCardGrid', { width: 128, height: 158 }, heroCard),
    lock: image({ skin: 'ui/baseUI/img_lock.png', x: 44, y: 30, width: 40, height: 44 }),
    imgMask: image({ ...skins.shade, x: 8, y: 8, width: 112, height: 112, alpha: 0.6 }),
    selected: image({ ...skins.selected, x: -1, y: -1, width: 130, height: 160 }),
  },
);

/** Heroes are given back for items: a page of the palace. */
export class yingxiongshendianzi2UI extends view(
  'yingxiongshendianzi2',
  {
    tabBelong: campTabs({ x: 12, y: 10 }),
    btnTip: roundButton('btn_help.png', { x: 668, y: 52 }),
    imgLine: image({ skin: 'ui/baseUI/divider.png', x: 11, y: 100, width: 676, height: 12 }),
    imgPine: image({ skin: 'ui/kapai/ink_pine.png', x: 19, y: 304 }),
    listCard: list({
      x: 17,
      y: 118,
      width: 664,
      height: 576,
      columns: 5,
      spaceX: 6,
      spaceY: 8,
      cell: hero,
    }),
    imgNull: emptyNote({ y: 300 }),
    imgBar: image({ ...skins.row, x: 12, y: 700, width: 674, height: 166 }),
    labHeroes: label({ x: 30, y: 722, text: '英雄', color: textColor.onPaperSoft }),
    imgCount: numberPlate('labCount', { x: 84, y: 714, width: 90 }),
    labChosen: label({ x: 196, y: 722, text: '已选', color: textColor.onPaperSoft }),
    imgNum: numberPlate('labNum', { x: 250, y: 714, width: 110 }),
    btnUndo: smallButton('取消选择', 'yellow', {
      x: 450,
      y: 734,
      width: 140,
      height: 48,
      labelSize: 22,
    }),
    btnDetail: smallButton('预 览', 'green', {
      x: 600,
      y: 734,
      width: 120,
      height: 48,
      labelSize: 22,
    }),
    btnShop: pushButton('商 店', 'blue', { x: 130, y: 812 }),
    btnAuto: pushButton('一键放入', 'green', { x: 348, y: 812 }),
    btnDone: pushButton('献 祭', 'orange', { x: 566, y: 812 }),
  },
  palacePage,
) {}
