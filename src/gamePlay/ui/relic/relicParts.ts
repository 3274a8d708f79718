import { box, custom, each, image, label, list } from '#engine';
import { claimButton, goButton, inRow } from '../kit/frames';
import { attributeCell } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

export const path = (name: string) => `ui/shenqi/${name}`;

/** The page on which a relic grows. */
export const page = { width: 690, height: 318 } as const;

/** Two of them stand side by side on a page. */
export const task = { width: 338, height: 132 } as const;

const costPaper = '#493333';

/** What a step costs: an icon, and on paper what the player has of what is needed. */
export const cost = <const I extends string, const L extends string>(
  icon: I,
  text: L,
  x: number,
  y: number,
) => ({
  ...each([icon], () => custom('EditorImg', { x, y, width: 44, height: 44 })),
  ...each([text], () =>
    label({ x: x + 50, y: y + 10, width: 150, fontSize: fontSize.normal, color: costPaper }),
  ),
});

/** The price of the next level, or what the relic lacks for it. */
export const price = <const A extends string, const B extends string>(item: A, coin: B) => ({
  labDesc: label({ centerX: 0, y: 152, color: textColor.bad }),
  boxCost: box(
    { x: 14, y: 132, width: 662, height: 72 },
    {
      imgCosts: image({ ...skins.row, width: 662, height: 72 }),
      ...cost('imgCost1', item, 76, 12),
      ...cost('imgCost2', coin, 376, 12),
    },
  ),
});

/** Attributes side by side. */
export const attributes = (x: number, y: number, width: number, columns = 2) =>
  list({
    x,
    y,
    width,
    columns,
    spaceX: 8,
    spaceY: 6,
    cell: attributeCell((width - 8 * (columns - 1)) / columns),
  });

/** A round button of these windows; `x` and `y` place its middle. */
export const roundKnob = (picture: string, x: number, y: number) =>
  custom('ScaleButton', { x, y, anchorX: 0.5, anchorY: 0.5, skin: path(picture) });

/** A round button with its name below it; `x` and `y` place the middle of the button. */
export const namedButton = (picture: string, name: string, x: number, y: number) =>
  custom(
    'ScaleButton',
    { x, y, width: 84, height: 84, anchorX: 0.5, anchorY: 0.5, skin: path(picture) },
    {
      labButton: label({
        centerX: 0,
        y: 72,
        text: name,
        fontSize: fontSize.small,
        color: textColor.onLacquer,
        stroke: 3,
        strokeColor: textColor.outline,
      }),
    },
  );

/** A task that wakes something: what is to do, its reward, and the way to it. */
export const taskParts = () => ({
  imgRow: image({ ...skins.row, width: task.width, height: task.height }),
  ctn: box({ x: 10, y: 12, width: 106, height: 106 }),
  name: label({
    x: 126,
    y: 14,
    width: task.width - 142,
    wordWrap: true,
    fontSize: fontSize.small,
    color: textColor.onPaper,
  }),
  done: claimButton({ ...inRow, x: 232, y: 96 }),
  action: goButton({ ...inRow, x: 232, y: 96 }),
  acted: image({ skin: 'ui/baseUI/img_got.png', x: 180, y: 68 }),
});
