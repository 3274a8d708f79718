import { box, custom, each, image, label } from '#engine';
import { fontSize, textColor } from '../kit/theme';

export const path = (name: string) => `ui/kuafuleitai/${name}`;

/** Text in the middle of a place that is so wide. */
export const centred = (x: number, y: number, width: number) =>
  ({ x, y, width, align: 'center' }) as const;

/** One of the two who have fought, with the points after it and how they have changed. */
const fighter = (x: number) =>
  box(
    { x, width: 260, height: 226 },
    {
      head: custom('RoundImg', { x: 82, y: 2, width: 96, height: 96 }),
      imgBorder: image({ skin: 'icon/border_wood.png', x: 70, y: -10 }),
      imgLevel: image({ skin: 'ui/baseUI/di_lv3.png', x: 106, y: 90 }),
      lev: label({
        x: 106,
        y: 93,
        width: 48,
        align: 'center',
        fontSize: 17,
        color: textColor.white,
      }),
      name: label({ ...centred(0, 122, 260), fontSize: fontSize.normal, color: textColor.onPaper }),
      rank: label({ ...centred(0, 154, 260), fontSize: fontSize.title }),
      arrow: image({ x: 92, y: 194 }),
      num: label({ x: 126, y: 197, fontSize: fontSize.normal }),
    },
  );

/** Both of them, 640 wide. */
export const fighters = (y: number) =>
  custom(
    'RankResBox',
    { centerX: 0, y, width: 640, height: 226 },
    {
      box1: fighter(10),
      ...each(['imgVS'], () => image({ skin: path('img_vs.png'), x: 272, y: 16 })),
      box2: fighter(370),
    },
  );
