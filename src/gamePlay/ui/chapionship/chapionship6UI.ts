/*
 * Shows one fight with its two teams and buttons to go back or watch; the teams end at y 30 + 132
 * + 204 = 366, clear of the buttons at 460.
 */
import { box, view } from '#engine';
import { pushButton } from '../kit/frames';
import { page, versus } from './chapionParts';

const size = { width: page.width, height: 600 } as const;

/** A fight of the brackets with both teams. */
export class chapionship6UI extends view(
  'chapionship6',
  {
    boxInfo: box({ ...size, passThrough: true }, versus(30, 'boxLost')),
    btnClose: pushButton('返 回', 'blue', { x: 220, y: 460 }),
    btnLook: pushButton('观看比赛', 'orange', { x: 480, y: 460 }),
  },
  size,
) {}
