import { custom, image, label } from '#engine';
import { smallButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/** The row of a player in a list. */
export const personRow = { width: 610, height: 118 } as const;

const path = (name: string) => `ui/baseUI/${name}`;

/** What all rows of players show. */
export const personParts = () => ({
  imgGround: image({ ...skins.row, ...personRow }),
  imgPort: custom('RoundImg', { x: 22, y: 16, width: 80, height: 80, input: 'on' }),
  imgBorder: image({ x: 14, y: 8, width: 96, height: 96 }),
  imgLevel: image({ skin: path('di_lv3.png'), x: 38, y: 86 }),
  labLev: label({ x: 38, y: 89, width: 48, align: 'center', fontSize: 17, color: textColor.white }),
  labName: label({
    x: 124,
    y: 26,
    width: 236,
    fontSize: fontSize.large,
    color: textColor.onPaper,
  }),
  labCP: label({ x: 124, y: 68, fontSize: fontSize.small, color: textColor.onPaperSoft }),
});

export const onlineTime = () => ({
  labOffT: label({ x: 296, y: 68, width: 120, align: 'right', fontSize: fontSize.small }),
});

/** One or two buttons at the right of a row. */
export const rowButton = (text: string, color: 'yellow' | 'green', x: number) =>
  smallButton(text, color, { x, y: 58, width: 112 });
