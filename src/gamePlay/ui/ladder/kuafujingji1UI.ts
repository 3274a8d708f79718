/*
 * Lays out a podium of three figures, each with a count of votes and a button below it. The
 * columns stand at x 130, 350 and 570, and the helpers take that middle line, so the parts of one
 * column stay aligned. Suffix 0 is the middle column, whose figure is highest and largest; 1 is
 * left and 2 is right. `votes` returns an object keyed by the given name, which is why its results
 * are spread.
 */
import { box, custom, each, image, label, view } from '#engine';
import { inMiddle, pushButton, redDot, roundButton } from '../kit/frames';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * The columns don't follow this width: 350 is half of 700, and the others lie 220 to either side.
 */
const size = { width: 700, height: 940 } as const;

/** One of the three; `x` and `y` are where the figure stands. */
const hero = (x: number, y: number, scale: number) =>
  custom(
    'DazenTop3Box',
    { x: x - 115, y: y - 330, width: 230, height: 360 },
    {
      imgTitle: custom('EditorImg', { x: 11, width: 208, height: 58 }),
      labName: label({
        y: 60,
        width: 230,
        align: 'center',
        fontSize: fontSize.normal,
        ...outlined,
      }),
      labClan: label({
        y: 88,
        width: 230,
        align: 'center',
        fontSize: fontSize.small,
        color: textColor.onLacquerSoft,
      }),
      model: box({ x: 115, y: 330, width: 0, height: 0, scaleX: scale, scaleY: scale }),
    },
  );

/** How many have voted for the one above. */
const votes = <const N extends string>(name: N, x: number) =>
  each([name], () =>
    label({
      x: x - 100,
      y: 762,
      width: 200,
      align: 'center',
      fontSize: fontSize.title,
      ...outlined,
    }),
  );

/**
 * Takes the middle of the column: `caption(130)` spans 30 to 230, right above the count.
 */
const caption = (x: number) =>
  label({
    x: x - 100,
    y: 734,
    width: 200,
    align: 'center',
    text: '得 票',
    fontSize: fontSize.small,
    color: textColor.onLacquerSoft,
  });

/**
 * The red dots repeat these columns shifted by 72, as 130 + 72 = 202, so move them along with the
 * buttons.
 */
const vote = (x: number) => pushButton('投 票', 'orange', { x, y: 846, width: 160 });

/** The hall of heroes. */
export class kuafujingji1UI extends view(
  'kuafujingji1',
  {
    imgHall: image({ skin: 'ui/common/bg_podium.jpg' }),
    labTitle: label({
      centerX: 0,
      y: 26,
      text: '名人堂',
      fontSize: fontSize.title,
      ...outlined,
      color: textColor.gold,
    }),
    box1: hero(130, 520, 0.7),
    box2: hero(570, 550, 0.7),
    box0: hero(350, 450, 0.8),
    labVotes1: caption(130),
    labVotes0: caption(350),
    labVotes2: caption(570),
    ...votes('labWorship1', 130),
    ...votes('labWorship0', 350),
    ...votes('labWorship2', 570),
    btnWorship1: vote(130),
    btnWorship0: vote(350),
    btnWorship2: vote(570),
    imgTip1: redDot({ x: 202, y: 820 }),
    imgTip0: redDot({ x: 422, y: 820 }),
    imtTip2: redDot({ x: 642, y: 820 }),
    btnClose: roundButton('btn_close.png', { x: 654, y: 48 }),
  },
  inMiddle(size.width, size.height),
) {}
