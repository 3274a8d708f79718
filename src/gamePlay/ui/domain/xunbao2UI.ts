/*
 * Shows a framed window with one scrolling column of areas, each a picture with its name, two
 * smaller labels and a button to choose it.
 */
import { box, custom, image, label, list, view } from '#engine';
import { goButton, inMiddle, inRow, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined } from '../kit/theme';

/**
 * The inset leaves 32 free on both sides: 32 + 646 + 32 = 710.
 */
const size = { width: 710, height: 900 } as const;

/**
 * Five cells fit the list: 5 * 146 + 4 * 8 = 762 of 766. The colour follows the spread of
 * outlined, so it wins over any colour set there.
 */
const area = custom(
  'DomainTypeBox',
  { width: 630, height: 146 },
  {
    imgArea: image({ width: 630, height: 140 }),
    labArea: label({ x: 28, y: 26, fontSize: 34, ...outlined }),
    labLev: label({ x: 28, y: 88, fontSize: fontSize.normal, ...outlined, color: '#ffb09a' }),
    labCP: label({ x: 116, y: 88, fontSize: fontSize.normal, ...outlined, color: '#ffb09a' }),
    btnChoose: goButton({ ...inRow, x: 540, y: 70 }),
  },
);

/** The areas in which cells can be taken. */
export class xunbao2UI extends view(
  'xunbao2',
  {
    boxWindow: box(size, {
      ...windowFrame('选择领域', size.width, size.height),
      imgPage: image({ ...skins.inset, x: 32, y: 72, width: 646, height: 790 }),
      listArea: list({ x: 40, y: 84, width: 630, height: 766, spaceY: 8, cell: area }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
