import { box, rich, view } from '#engine';
import { cancelButton, inMiddle, pushButton, windowFrame } from '../kit/frames';

const size = { width: 600, height: 340 } as const;

/** Asks whether an item is to keep the player's cells safe. */
export class tishi5UI extends view(
  'tishi5',
  {
    boxWindow: box(size, {
      ...windowFrame('领地守护', size.width, size.height),
      // What is gained stands on a line of its own.
      labContent: rich({ x: 140, y: 100, width: 340 }),
      btnCancel: cancelButton({ x: 180, y: 256 }),
      btnConfirm: pushButton('使 用', 'orange', { x: 420, y: 256 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
