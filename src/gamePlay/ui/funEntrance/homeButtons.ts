import { box, custom, each, image, label, type Props, type SceneNode } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { redDot } from '../kit/frames';
import { outlined, textColor } from '../kit/theme';
import { activities, type Entrance, entrances } from './entrances';

// The buttons around the town of the home screen.

const path = (name: string) => `ui/zhujieperson/${name}.png`;

const dot = () => redDot({ x: 78, y: 14 });

/** How long an offer lasts. */
const time = () =>
  label({
    x: -9,
    y: 91,
    width: 110,
    align: 'center',
    fontSize: 18,
    ...outlined,
    // It stands over roofs and trees.
    stroke: 6,
  });

type Name = keyof typeof entrances;
type Activity = keyof typeof activities;

/** The marks that an entrance names. */
type Marks<E> = {
  readonly [D in E extends { dot: infer D } ? keyof D : never]: ReturnType<typeof dot>;
} & {
  readonly [T in E extends { time: infer T extends string } ? T : never]: ReturnType<typeof time>;
};

const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** A button is 92 x 112; `x` and `y` place its middle. */
function entrance<N extends Name>(
  name: N,
  place: Props<ScaleButton> = {},
): SceneNode<ScaleButton, Marks<(typeof entrances)[N]>> {
  const { dot: dots = {}, time: label }: Entrance = entrances[name];
  const marks = { ...each(Object.keys(dots), dot), ...each(label ? [label] : [], time) };
  const button = custom('ScaleButton', { ...byMiddle, skin: path(name), ...place });
  return { ...button, children: marks as Marks<(typeof entrances)[N]> };
}

/** The group at the upper left, which folds up under the player's bar. */
export const leftTop = {
  boxLT1: custom('GridBox', {
    x: 12,
    y: 88,
    passThrough: true,
    Cols: [{ num: 5, dir: 1 }, { num: 5 }, { num: 5 }],
  }),
  btnActPanel: custom('ScaleButton', {
    ...byMiddle,
    x: 566,
    y: 64,
    skin: 'ui/baseUI/sbtn_shouqi.png',
  }),
  boxTipAct: box({ x: 588, y: 42 }, { imgTipActPanel: redDot({}) }),
};

/** The column at the upper right, which rolls up; its knob hangs below the last button. */
export const rightTop = {
  pBox2: box(
    { y: -30 },
    {
      boxRT1: custom('GridBox', {
        y: 54,
        passThrough: true,
        Cols: Array(7).fill({ num: 1 }),
        SpaceY: -20,
      }),
    },
  ),
  btnRecharge2: entrance('btnRecharge2', { x: 46, y: 80, visible: false }),
  boxFold2: box(
    { x: 46, y: 78 },
    {
      btnFold2: custom('ScaleButton', {
        ...byMiddle,
        y: 70,
        width: 46,
        height: 46,
        skin: 'ui/baseUI/sbtn_zhankai.png',
      }),
    },
  ),
};

/** The fixed buttons above the bottom bar: a row and a column that meet at the button that folds them. */
export const corners = {
  boxLDH: box(
    { x: 6, y: 218 },
    {
      btnDailyTask: entrance('btnDailyTask', { x: 46, y: 56 }),
      btnMail: custom(
        'ScaleButton',
        { ...byMiddle, x: 136, y: 56, skin: path('btnMail') },
        {
          imgTipMail: image({ x: 60, y: 0, skin: 'ui/baseUI/img_number_dot.png', visible: false }),
          labMail: label({
            x: 60,
            y: 4,
            width: 36,
            align: 'center',
            fontSize: 17,
            color: textColor.onLacquer,
            visible: false,
          }),
        },
      ),
      btnFriend: entrance('btnFriend', { x: 226, y: 56 }),
    },
  ),
  boxLDV: box(
    { x: 280, y: 10 },
    {
      btnRank: entrance('btnRank', { x: 46, y: 56 }),
      btnVideo: entrance('btnVideo', { x: 46, y: 154 }),
    },
  ),
  btnExpend: custom('ScaleButton', { ...byMiddle, x: 326, y: 264, skin: path('btnExpend') }),
  boxTip: box({ x: 348, y: 242 }, { imgTipExpend: redDot({}) }),
};

/** What features raise into the two columns. */
export const raised = each(Object.keys(activities) as Activity[], (_index, name) =>
  entrance(name),
) as { readonly [N in Activity]: ReturnType<typeof entrance<N>> };
