/*
 * Lays out a small fixed window with two wide buttons on one line: x is half of the width of 560,
 * so 280, for both.
 */
import { view } from '#engine';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';

const size = { width: 560, height: 380 } as const;

/** The choice between the two groups of rankings. */
export class paihang1UI extends view(
  'paihang1',
  {
    ...windowFrame('排行榜', size.width, size.height),
    btnRank1: pushButton('进度排行', 'orange', { x: size.width / 2, y: 150, width: 300 }),
    btnRank2: pushButton('成长排行', 'green', { x: size.width / 2, y: 260, width: 300 }),
  },
  inMiddle(size.width, size.height),
) {}
