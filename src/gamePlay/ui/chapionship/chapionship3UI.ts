/*
 * Draws knockout trees from a few measures per column. Everything in a fight is derived from its
 * gap, and the gap doubles from one column to the next, which makes the middle of each fight meet
 * the name plate it leads to. pairing builds a fight that leads on and final the last one with its
 * portrait; both share fight and look. The group tree and the tree of the last four lie in the
 * same box under two tabs, as alternatives to each other.
 */
import { box, custom, each, image, label, type Props, tab, view } from '#engine';
import type { ChapionTop32Box } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/chapionship/ChapionTop32Box';
import { pushButton, roundButton, tabButton } from '../kit/frames';
import { fontSize, textColor } from '../kit/theme';
import { centred, openingTime, page, path, roundBanner } from './chapionParts';

const plateHeight = 46;
/**
 * Width of the lines that join two names. They start 2 inside the plate, so they leave no seam.
 */
const elbow = 20;

/** How a column of a tree is built: the width of a name, and how far the two of a fight stand apart. */
interface Column {
  /**
   * Left edge within the tree. pairing makes its box width + 40 wide, so the first column ends at
   * 12 + 192 = 204, where the second begins.
   */
  x: number;
  width: number;
  /**
   * Distance between the middles of the two plates, and half the height of the fight. The next
   * column needs twice this value.
   */
  gap: number;
}

/**
 * y is the top of the plate, not of the text. The label keeps 4 free on both sides.
 */
const playerName = (y: number, width: number) =>
  label({
    x: 4,
    y: y + 12,
    width: width - 8,
    align: 'center',
    fontSize: fontSize.small,
  });

/** The two names of a fight, and the lines that lead to the next one. */
const fight = ({ width, gap }: Column) => {
  // Turns the middles of the plates into their tops. For gap 62 the middles are 31 and 93 and the
  // tops 8 and 70. The cast only tells the compiler that map keeps the pair. Inside fight these
  // names hide the columns first and second declared further down.
  const [first, second] = [gap / 2, gap * 1.5].map((middle) => middle - plateHeight / 2) as [
    number,
    number,
  ];
  const plate = { skin: path('tx_di.png'), sizeGrid: '0,14,0,14', width, height: plateHeight };
  // The two lines meet at y gap. For gap 62 each is 35 high: the upper one runs from 27 to 62, the
  // lower one from 62 to 97, both reaching 4 past the middle of their plate.
  const line = { x: width - 2, width: elbow, height: gap / 2 + 4 };
  return {
    imgLine0: image({ skin: path('line_first.png'), sizeGrid: '8,8,4,4', ...line, y: gap / 2 - 4 }),
    imgLine1: image({ skin: path('line_second.png'), sizeGrid: '4,8,8,4', ...line, y: gap }),
    imgPlayer0: image({ ...plate, y: first }),
    imgPlayer1: image({ ...plate, y: second }),
    labAttackName: playerName(first, width),
    labEnemyName: playerName(second, width),
  };
};

/**
 * Sits at the height where the lines meet, near their right end: x 166 and y 62 in the first
 * column.
 */
const look = ({ width, gap }: Column) =>
  roundButton('', { skin: path('btn_look.png'), x: width + elbow - 6, y: gap });

/** A fight whose winner goes on to the next column. */
const pairing = (column: Column, at: Props<ChapionTop32Box>) =>
  custom(
    'ChapionTop32Box',
    { x: column.x, width: column.width + 40, height: 2 * column.gap, ...at },
    {
      ...fight(column),
      imgLine2: image({
        skin: path('line_out.png'),
        x: column.width + elbow - 6,
        y: column.gap - 4,
        width: 20,
      }),
      btnLook: look(column),
    },
  );

/** The last fight of a tree, with the portrait of whoever has won it. */
const final = (column: Column, at: Props<ChapionTop32Box>, size: number) => {
  const { width, gap } = column;
  // Left edge of the portrait, 40 past the plates. Everything else here hangs on it: the line ends
  // 4 inside the portrait's edge, gap - size / 2 centres the portrait on the meeting point, and
  // the head is inset by 8 on each side to leave room for the border.
  const x = width + 40;
  return custom(
    'ChapionTop32Box',
    { x: column.x, width: x + size, height: 2 * gap, ...at },
    {
      ...fight(column),
      imgLine2: image({ skin: path('line_out.png'), x: x - 26, y: gap - 4, width: 30 }),
      imgCrown: image({ skin: path('crown.png'), x: x + size / 2 - 42, y: gap - size / 2 - 62 }),
      imgNobody: image({
        skin: path('uk_head.png'),
        x,
        y: gap - size / 2,
        width: size,
        height: size,
      }),
      imgHead: custom('RoundImg', {
        x: x + 8,
        y: gap - size / 2 + 8,
        width: size - 16,
        height: size - 16,
      }),
      imgBorder: image({ x, y: gap - size / 2, width: size, height: size }),
      btnLook: look(column),
    },
  );
};

/**
 * Four fights of height 2 * 62 = 124 stand at y 0, 124, 248 and 372. Their middles, 62, 186 and so
 * on, are where the next column has its plates. These columns have to be declared before the
 * class, whose layout uses them as soon as the module loads.
 */
const first: Column = { x: 12, width: 152, gap: 62 };
const second: Column = { x: 204, width: 152, gap: 124 };
/**
 * 2 * 248 = 496 is the height of boxTop32. With its portrait of 92 this column ends at 396 + 192 +
 * 92 = 680, within the page width of 700.
 */
const third: Column = { x: 396, width: 152, gap: 248 };
const semis: Column = { x: 20, width: 190, gap: 110 };
/**
 * Twice the gap of semis: its plates are centred on 110 and 330, the middles of the two fights at
 * y 0 and 220.
 */
const last: Column = { x: 252, width: 190, gap: 220 };

/** The trees of the last 32, a group at a time, and of the last 4. */
export class chapionship3UI extends view(
  'chapionship3',
  {
    ...roundBanner(),
    tabTop: tab(
      { x: 14, y: 116 },
      each(['item0', 'item1'], (index) =>
        tabButton({ label: ['32强赛', '4强赛'][index], x: index * 154, width: 150 }),
      ),
    ),
    btnQuiz: pushButton('我的竞猜', 'blue', { x: 594, y: 138, width: 160, height: 56 }),
    labNone: label({
      ...centred(360),
      text: '对阵尚未产生',
      fontSize: fontSize.large,
      color: textColor.onPaperSoft,
    }),
    ...openingTime(),
    boxTop: box(
      { y: 172, width: page.width, height: 600 },
      {
        boxTop32: box(
          { y: 74, width: page.width, height: 496 },
          {
            ...each(['box1', 'box2', 'box3', 'box4'], (index) =>
              pairing(first, { y: index * 124 }),
            ),
            ...each(['box5', 'box6'], (index) => pairing(second, { y: index * 248 })),
            box7: final(third, {}, 92),
          },
        ),
        boxTop4: box(
          { y: 60, width: page.width, height: 440 },
          {
            ...each(['boxTop4_1', 'boxTop4_2'], (index) => pairing(semis, { y: index * 220 })),
            boxTop4_3: final(last, {}, 150),
          },
        ),
        btnLast: roundButton('', { skin: path('btn_last.png'), x: 250, y: 28 }),
        labGroup: label({
          ...centred(14, 120),
          fontSize: 28,
          color: textColor.onPaperTitle,
        }),
        btnNext: roundButton('', { skin: path('btn_next.png'), x: 450, y: 28 }),
      },
    ),
    boxInfo: box({ y: 172, width: page.width, height: 600, visible: false, passThrough: true }),
  },
  page,
) {}
