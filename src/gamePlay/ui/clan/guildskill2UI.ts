/*
 * Lays out a confirmation for a reset: the job, the price, what is given back, and a cancel and a
 * confirm button.
 */
import { label, list, view } from '#engine';
import { itemCell } from '../kit/cells';
import { cancelButton, inMiddle, pushButton, windowFrame } from '../kit/frames';
import { soft, strong } from './clanParts';

/**
 * The two buttons are placed by hand for this width.
 */
const size = { width: 560, height: 480 } as const;

/**
 * Spread after the text style so that its place and alignment win. From 50 to 510 it is centred in
 * the width of 560.
 */
const line = { x: 50, width: 460, align: 'center' } as const;

/** Asks whether what was learnt for a job is to be forgotten. */
export class guildskill2UI extends view(
  'guildskill2',
  {
    ...windowFrame('重 置', size.width, size.height),
    labJob: label({ ...strong, ...line, y: 86, fontSize: 26 }),
    labPrice: label({ ...soft, x: 150, y: 132, text: '消耗元宝' }),
    labCost: label({ ...strong, x: 256, y: 132 }),
    labBack: label({ ...soft, ...line, y: 176, text: '重置后返还' }),
    listBack: list({
      centerX: 0,
      y: 212,
      height: 136,
      spaceX: 10,
      horizontal: true,
      cell: itemCell(),
    }),
    btnCancel: cancelButton({ x: 160, y: 404 }),
    btnDone: pushButton('重 置', 'orange', { x: 400, y: 404, width: 220 }),
  },
  inMiddle(size.width, size.height),
) {}
