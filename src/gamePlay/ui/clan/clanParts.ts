import { button, custom, image, label, type Props } from '#engine';
import type { Flipper } from '#src/game/bry/render/sysTools/comp/Flipper';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const path = (name: string) => `ui/baseUI/${name}`;

/** Pictures of the clan's own atlas. */
export const clanPicture = (name: string) => `ui/guild/${name}`;

export const soft = { fontSize: fontSize.normal, color: textColor.onPaperSoft } as const;
export const strong = { fontSize: fontSize.normal, color: textColor.onPaper } as const;
export const small = { fontSize: fontSize.small, color: textColor.onPaperSoft } as const;

export const rowWidth = 622;

/** One of several texts, between the arrows that lead to the others. */
export const chooser = (place: Props<Flipper>) =>
  custom(
    'Flipper',
    { width: 340, height: 56, ...place },
    {
      imgField: image({ ...skins.inputPaper, x: 50, width: 240, height: 56 }),
      labTxt: label({ ...strong, x: 50, y: 16, width: 240, align: 'center' }),
      btnPre: button({ skin: path('arrow_left.png'), looks: 1, x: 0, y: 6, width: 44, height: 44 }),
      btnNext: button({
        skin: path('arrow_right.png'),
        looks: 1,
        x: 296,
        y: 6,
        width: 44,
        height: 44,
      }),
    },
  );

/** The portrait of a player with his level, at the left of a row. */
export const portrait = () => ({
  imgIcon: custom('RoundImg', { x: 20, y: 14, width: 80, height: 80 }),
  imgLevel: image({ skin: path('di_lv3.png'), x: 36, y: 84 }),
  labLev: label({ x: 36, y: 87, width: 48, align: 'center', fontSize: 17, color: textColor.white }),
});
