import { custom, each, type Label, label, type Props } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { fontSize, outlined, textColor } from './theme';

/** A number with what it is, on a dark ground. */
export const figure = <const N extends string>(
  name: N,
  caption: string,
  x: number,
  y: number,
  width = 150,
) => ({
  ...each([`${name}Name` as const], () =>
    label({ x, y: y + 4, text: caption, fontSize: fontSize.small, color: textColor.onLacquerSoft }),
  ),
  ...each([name], () => label({ x: x + 76, y, width, fontSize: fontSize.large, ...outlined })),
});

/**
 * A round button with its name below it, which can be tapped too; `x` and `y` place the middle of the
 * button. On a dark ground the name is `outlined`.
 */
export const signButton = (
  skin: string,
  name: string,
  place: Props<ScaleButton>,
  words: Props<Label> = { color: textColor.onPaper },
) =>
  custom(
    'ScaleButton',
    { width: 84, height: 84, anchorX: 0.5, anchorY: 0.5, skin, ...place },
    { labSign: label({ centerX: 0, y: 80, text: name, fontSize: 20, input: 'on', ...words }) },
  );
