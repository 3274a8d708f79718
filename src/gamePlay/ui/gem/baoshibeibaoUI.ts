/*
 * Fills a shared choice window with gem rows that add a check box to the common parts.
 */
import { box, checkBox, custom, view } from '#engine';
import { inMiddle } from '../kit/frames';
import { choiceParts, choiceRow, choiceWindow } from '../kit/runeParts';

/**
 * Handed over as a function, so that choiceWindow supplies the y.
 */
const gemRow = (y: number) =>
  custom('GemBagBox', choiceRow(y), {
    ...choiceParts(),
    checkState: checkBox({ x: 528, y: 46, skin: 'ui/baseUI/check.png' }),
  });

/** Gems to choose from, or for a piece of equipment. */
export class baoshibeibaoUI extends view(
  'baoshibeibao',
  { boxWindow: box({ width: 700, height: 900 }, choiceWindow('选择宝石', gemRow)) },
  inMiddle(700, 900),
) {}
