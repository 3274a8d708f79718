/*
 * Builds a page with six camp tabs above the shared hero page, and two lines of text at the
 * bottom. A tab's position and its picture number differ: the camps list translates one into the
 * other, so tab 0 shows camp2.png and tab 1 shows camp1.png.
 */
import { button, custom, each, label, tab, view } from '#engine';
import { redDot } from '../kit/frames';
import { heroCard, heroPage } from '../kit/heroCards';
import { fontSize, textColor } from '../kit/theme';

/**
 * Turns 'camp2.png' into 'ui/kapai/camp2.png'.
 */
const path = (name: string) => `ui/kapai/${name}`;

/** The numbers of the camps' signs. */
const camps = [2, 1, 3, 4, 5, 6];

/**
 * Takes the parts of the shared hero card and adds a red dot near its upper right corner. A part
 * of the same name in heroCard would be replaced, as tip2 comes after the spread.
 */
const cell = custom(
  'CardLibraGrid',
  { width: 128, height: 158 },
  {
    ...heroCard,
    tip2: redDot({ x: 118, y: 10 }),
  },
);

/** The page of all heroes that there are. */
export class tujianUI extends view(
  'tujian',
  {
    tabBelong: tab(
      { x: 31, y: 10 },
      each(['item0', 'item1', 'item2', 'item3', 'item4', 'item5'], (index) =>
        button(
          {
            skin: path(`camp${camps[index]}.png`),
            looks: 2,
            x: 18 + index * 103,
            width: 88,
            height: 88,
          },
          { tip: redDot({ x: 80, y: 10 }) },
        ),
      ),
    ),
    ...heroPage(cell),
    labLit: label({
      y: 792,
      width: 698,
      align: 'center',
      fontSize: fontSize.large,
      color: textColor.onLacquer,
    }),
    labHint: label({
      y: 823,
      width: 698,
      align: 'center',
      text: '点亮英雄后，可在人物志中领取奖励',
      fontSize: fontSize.small,
      color: textColor.onLacquerSoft,
    }),
  },
  { width: 698, height: 876 },
) {}
