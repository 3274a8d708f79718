/*
 * Lays out two cards, one below the other, from a single function that takes the number of the
 * card and its top. The number becomes part of each name, so code can reach a control by it; in
 * `listRwd12` the 1 is the card and the 2 is the list. `btnDone` and `btnGet` of a card share one
 * place, which has room for one of them at a time. The arrow starts hidden.
 */
import { box, each, image, label, list, rich, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { claimButton, pushButton, redDot, roundButton } from '../kit/frames';
import { fontSize, outlined, textColor } from '../kit/theme';
import { pageSize } from './pageSize';

/**
 * A row of rewards that is as wide as the cells it should show: 106 holds one, and 334 holds three
 * with their two gaps of 8.
 */
const items = (x: number, y: number, width: number) =>
  list({ x, y, width, height: 106, spaceX: 8, horizontal: true, cell: rewardCell() });

/**
 * A fixed text on a card. The y counts from the top of the page, so the caller adds that of the
 * card: 92 becomes 494 on the second one.
 */
const caption = (text: string, x: number, y: number) =>
  label({ text, x, y, fontSize: fontSize.normal, color: textColor.onPaperTitle });

/** A card whose controls end in that number. */
const card = <const N extends 1 | 2>(number: N, y: number) => ({
  ...each([`imgCard${number}`], () => image({ skin: `ui/fuli/card${number}.png`, y })),
  ...each([`labName${number}`], () =>
    label({ ...outlined, x: 36, y: y + 22, fontSize: fontSize.title }),
  ),
  ...each([`labRwd${number}`], () =>
    label({ ...outlined, x: 330, y: y + 28, width: 270, align: 'right', color: textColor.gold }),
  ),
  ...each([`labBought${number}`], () => caption('购买立得', 48, y + 92)),
  ...each([`listRwd${number}1`], () => items(40, y + 126, 106)),
  ...each([`labDesc${number}`], () =>
    rich({ x: 196, y: y + 90, width: 300, style: { color: textColor.onPaperTitle } }),
  ),
  ...each([`listRwd${number}2`], () => items(196, y + 126, 334)),
  ...each([`labGet${number}`], () =>
    rich({ x: 50, y: y + 300, width: 240, style: { color: textColor.onPaper } }),
  ),
  ...each([`btnDone${number}`], () => pushButton('', 'orange', { x: 540, y: y + 312 })),
  ...each([`btnGet${number}`], () => claimButton({ x: 540, y: y + 312 })),
  ...each([`imgTip${number}`], () => redDot({ x: 630, y: y + 284 })),
  ...each([`boxArrow${number}`], () =>
    box(
      { x: 330, y: y + 286, width: 100, height: 52, visible: false },
      { imgArrow: image({ skin: 'ui/baseUI/arrow_right.png' }) },
    ),
  ),
});

/** The month cards. */
export class yuekaUI extends view(
  'yueka',
  { ...card(1, 0), ...card(2, 402), btnTip: roundButton('btn_help.png', { x: 640, y: 40 }) },
  pageSize,
) {}
