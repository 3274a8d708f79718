/*
 * Lays out a framed window that shows owned fortunes in a scrolling grid of five columns, each
 * cell built from the shared fate parts. The note for an empty bag lies over the same area as the
 * grid, so the two are meant to take turns.
 */
import { box, custom, image, label, list, view } from '#engine';
import { fateParts } from '../kit/fateParts';
import { emptyNote, inMiddle, redDot, smallButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

/**
 * The frame, the box and the centring all read this size, so they change together. The grid does
 * not follow: five cells of 118 need 590 of its 592 width.
 */
const size = { width: 680, height: 800 } as const;

/** The bag of fortunes. */
export class yunshitips3UI extends view(
  'yunshitips3',
  {
    boxWindow: box(size, {
      ...windowFrame('运势背包', size.width, size.height),
      imgBag: image({ ...skins.inset, x: 34, y: 70, width: 612, height: 640 }),
      listBag: list({
        x: 44,
        y: 84,
        width: 592,
        height: 612,
        columns: 5,
        spaceY: 6,
        cell: custom('FateBagGrid2', { width: 118, height: 118, input: 'on' }, fateParts(118)),
      }),
      imgNil: emptyNote({ y: 280 }),
      labHint: label({
        x: 84,
        y: 722,
        text: '在英雄的「运势」中佩戴',
        fontSize: 20,
        color: textColor.onPaperSoft,
      }),
      btnWear: smallButton('去佩戴', 'yellow', { x: 402, y: 734, width: 110, height: 46 }),
      imgTipWear: redDot({ x: 452, y: 716 }),
      labSize: label({ x: 438, y: 722, width: 130, align: 'right', color: textColor.onPaper }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
