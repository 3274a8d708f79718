import { custom, image, label, type Props } from '#engine';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { roundButton } from '../kit/frames';
import { fontSize, textColor } from '../kit/theme';

export const path = (name: string) => `ui/chaofanduanwei/${name}`;

/** The emblem of a tier; what lies below it is seen until it has loaded. */
export const tierIcon = (place: Props<EditorImg>) =>
  custom('EditorImg', { width: 72, height: 72, unloadedIcon: false, ...place });

/** Which season is shown, between the ways to the one before and the next. */
export const seasonChooser = (middle: number, y: number) => ({
  btnPreSeason: roundButton('btn_back.png', { x: middle - 112, y, skin: path('btn_last.png') }),
  labSeason: label({
    x: middle - 86,
    y: y - 14,
    width: 172,
    align: 'center',
    fontSize: fontSize.large,
    color: textColor.onPaperTitle,
  }),
  btnNextSeason: roundButton('btn_back.png', { x: middle + 112, y, skin: path('btn_next.png') }),
});

/** The portrait of somebody with its border. */
export const portrait = (x: number, y: number, size = 78) => ({
  imgPort: custom('RoundImg', { x: x + 8, y: y + 8, width: size, height: size }),
  imgBorder: image({ x, y, width: size + 16, height: size + 16 }),
});
