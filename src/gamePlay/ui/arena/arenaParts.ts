import { custom, each, image, label } from '#engine';
import { signButton } from '../kit/contestParts';
import { roundButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

export const path = (name: string) => `ui/pk/${name}`;

/** The room for a contest in the window of all, and that for one of its pages. */
export const contest = { width: 700, height: 940 } as const;
export const page = { width: 700, height: 780 } as const;

/** `x` and `y` place the middle of the button. */
export const namedButton = (picture: string, name: string, x: number, y: number) =>
  signButton(path(picture), name, { x, y });

/** Tickets for challenges: how many the player has, and the way to more. */
export const tickets = <const N extends string>(name: N, x: number, y: number) => ({
  imgTickets: image({ ...skins.coinPlate, x, y, width: 170, height: 42 }),
  imgTicket: custom('EditorImg', { x: x - 6, y: y - 4, width: 48, height: 48 }),
  ...each([name], () =>
    label({
      x: x + 44,
      y: y + 10,
      width: 80,
      align: 'center',
      fontSize: fontSize.normal,
      color: textColor.onLacquer,
    }),
  ),
  btnGetItem: roundButton('btn_add.png', { x: x + 148, y: y + 21 }),
});

/** The head of somebody with border and level, named as the class of the cell wants it. */
export const headParts = <const B extends string, const L extends string>(
  border: B,
  level: L,
  x: number,
  y: number,
  size = 74,
) => ({
  imgHead: custom('RoundImg', { x: x + 8, y: y + 8, width: size, height: size, input: 'on' }),
  ...each([border], () => image({ x, y, width: size + 16, height: size + 16 })),
  imgLevel: image({ skin: 'ui/baseUI/di_lv3.png', x: x + size / 2 - 16, y: y + size - 8 }),
  ...each([level], () =>
    label({
      x: x + size / 2 - 16,
      y: y + size - 5,
      width: 48,
      align: 'center',
      fontSize: 17,
      color: textColor.white,
    }),
  ),
});
