/*
 * Lays out a window with five relic cards, each with its own name so that code can reach it,
 * placed by index from a fixed table. A sixth card would need a sixth entry there.
 */
import { box, custom, each, image, label, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { fontSize, outlined } from '../kit/theme';
import { path } from './relicParts';

/**
 * With this width the upper row is even: cards start 211 apart, and 44 stays free left and right
 * of 700.
 */
const size = { width: 190, height: 250 } as const;

/** Three stand above, two below them. */
const places = [
  [44, 78],
  [255, 78],
  [466, 78],
  [150, 344],
  [360, 344],
] as const;

/** All relics. */
export class shenqi1UI extends view(
  'shenqi1',
  {
    ...windowFrame('神器录', 700, 640),
    ...each(['box1', 'box2', 'box3', 'box4', 'box5'], (index) =>
      custom(
        'RelicSelectBox',
        { x: places[index]![0], y: places[index]![1], ...size, input: 'on' },
        {
          imgCard: image({ skin: path('card.png') }),
          eff: box({ x: 94, y: 104, width: 0, height: 0, scaleX: 0.72, scaleY: 0.72 }),
          name: label({
            y: 203,
            width: 188,
            align: 'center',
            fontSize: fontSize.normal,
            ...outlined,
          }),
          selectBox: image({ skin: 'ui/baseUI/arrow_down.png', centerX: 0, y: -10 }),
        },
      ),
    ),
  },
  inMiddle(700, 640),
) {}
