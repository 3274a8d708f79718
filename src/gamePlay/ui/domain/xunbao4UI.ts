/*
 * Lays out a window with the player's totals and a claim button on top, and below them a scrolling
 * list with one tall cell for each domain held. The totals and the cells use the same earnings and
 * hoard lists, only with other widths.
 */
import { box, custom, image, label, list, view } from '#engine';
import { claimButton, helpButton, inMiddle, inRow, smallButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { defender, earnings, hoard, timePlate } from './domainParts';

/**
 * The domain list leaves 38 on both sides: 38 + 654 + 38 = 730.
 */
const size = { width: 730, height: 1080 } as const;

/**
 * The look of the quiet notes in a cell.
 */
const soft = { fontSize: fontSize.small, color: textColor.onPaperSoft } as const;

/**
 * The row picture is 6 lower than the cell, which adds to the list's gap of 6. Six defenders fit
 * across: 6 * 92 + 5 * 12 = 612 of 622. The label nothing lies over the place of the list item,
 * 244 to 350, so only one of the two should be shown at a time. The domain list is 722 high, so it
 * shows one whole cell and part of the next.
 */
const cell = custom(
  'MyDomainCell',
  { width: 654, height: 388 },
  {
    imgRow: image({ ...skins.row, width: 654, height: 382 }),
    labCell: label({ x: 20, y: 16, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    imgCPName: image({ skin: 'ui/baseUI/art_zhanli.png', x: 206, y: 16, width: 56, height: 26 }),
    cp: label({ x: 270, y: 18, color: textColor.onPaper }),
    labSince: label({ ...soft, x: 440, y: 20, text: '已驻守' }),
    time: label({ x: 506, y: 18, color: textColor.onPaper }),
    card: list({
      x: 20,
      y: 54,
      width: 622,
      height: 126,
      spaceX: 12,
      horizontal: true,
      cell: defender(),
    }),
    rwd: earnings({ x: 20, y: 188, width: 400 }),
    item: hoard({ x: 20, y: 244, width: 440 }),
    nothing: label({ ...soft, x: 20, y: 286, width: 440, align: 'center', text: '尚无收益' }),
    btnCancel: smallButton('撤 防', 'green', { x: 564, y: 262 }),
    btnRwd: claimButton({ ...inRow, x: 564, y: 328 }),
  },
);

/** All that earns for the player. */
export class xunbao4UI extends view(
  'xunbao4',
  {
    boxWindow: box(size, {
      ...windowFrame('我的领地', size.width, size.height),
      btnIntro: helpButton(),
      labName: label({ x: 44, y: 78, fontSize: fontSize.large, color: textColor.onPaperTitle }),
      imgTime: timePlate({ x: 200, y: 72 }),
      btnGetRwd: claimButton({ ...inRow, x: 620, y: 92 }),
      listRwd: earnings({ x: 44, y: 126, width: 650 }, 200),
      imgEarned: image({ ...skins.inset, x: 36, y: 176, width: 658, height: 126 }),
      listItem: hoard({ x: 46, y: 186, width: 638 }),
      listDomain: list({ x: 38, y: 316, width: 654, height: 722, spaceY: 6, cell }),
      labNobody: label({
        y: 640,
        width: size.width,
        align: 'center',
        text: '尚未占领其他领地',
        color: textColor.onPaperSoft,
      }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
