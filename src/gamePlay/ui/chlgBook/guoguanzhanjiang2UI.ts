/*
 * Shows a line-up of partner cards, three to a row, on an inset ground in a small window.
 */
import { image, list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { partnerCell } from '../kit/heroParts';
import { skins } from '../kit/skins';

/**
 * Ground and list are both centred in the 560. Two gaps of 41 in the list's 400 leave 106 for each
 * card.
 */
const size = { width: 560, height: 460 } as const;

/** Who fights beside a boss of the challenge book. */
export class guoguanzhanjiang2UI extends view(
  'guoguanzhanjiang2',
  {
    ...windowFrame('敌方阵容', size.width, size.height),
    imgGuards: image({ ...skins.inset, x: 34, y: 84, width: 492, height: 330 }),
    listCards: list({
      x: 80,
      y: 104,
      width: 400,
      columns: 3,
      spaceX: 41,
      spaceY: 8,
      cell: partnerCell(),
    }),
  },
  inMiddle(size.width, size.height),
) {}
