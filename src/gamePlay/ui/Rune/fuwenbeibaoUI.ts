/*
 * Fills the shared choice window with rows for runes; the frame and the arrangement come from
 * runeParts.
 */
import { box, custom, view } from '#engine';
import { inMiddle } from '../kit/frames';
import { choiceParts, choiceRow, choiceWindow } from '../kit/runeParts';

/**
 * Passed on uncalled, so that choiceWindow supplies each y.
 */
const runeRow = (y: number) => custom('RuneBagBox', choiceRow(y), choiceParts());

/** The runes for a hero's slot. */
export class fuwenbeibaoUI extends view(
  'fuwenbeibao',
  { boxWindow: box({ width: 700, height: 900 }, choiceWindow('选择符文', runeRow)) },
  inMiddle(700, 900),
) {}
