/*
 * Sets the teams of two players side by side before a fight. `side` builds one player's half and
 * is spread twice, with the player's number ending each child's name; the score next to the level
 * exists for the second player only. `btnChlg` and `btnChlg2` are given the same point, so showing
 * both at once would pile them up.
 */
import { checkBox, custom, each, image, label, list, view } from '#engine';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { centred, path } from './ringParts';

const size = { width: 720, height: 970 } as const;
/**
 * Three rows with gaps of 8 take 3 * 214 + 2 * 8 = 658 of the 660 that `side` gives its list, so a
 * taller row would no longer let three teams fit.
 */
const team = { width: 318, height: 214 } as const;
/**
 * Left edges of the two halves. The first ends at 30 + 318 = 348, the second at 372 + 318 = 690,
 * which leaves a margin of 30 on both sides of the 720 and 24 between them.
 */
const columns = [30, 372] as const;

/**
 * Six of these fill a team: three columns take 3 * 84 + 2 * 8 = 268 of 270, and two rows take 2 *
 * 84 + 2 = 170 of 172.
 */
const hero = custom(
  'FmtGrid',
  { width: 84, height: 84 },
  {
    imgSlot: image({ ...skins.slot, width: 84, height: 84 }),
    head: custom('EditorImg', { x: 5, y: 5, width: 74, height: 74 }),
    hide: image({ skin: path('img_hidden.png'), x: 6, y: 6 }),
  },
);

/** A team with its power and its heroes. */
const teamRow = custom('FormatBox', team, {
  imgRow: image({ ...skins.row, ...team }),
  name: label({ x: 16, y: 12, fontSize: fontSize.small, color: textColor.onPaperTitle }),
  imgPower: image({ skin: 'ui/baseUI/art_zhanli.png', x: 152, y: 8, width: 56, height: 26 }),
  cp: label({ x: 212, y: 12, fontSize: fontSize.small, color: textColor.onPaper }),
  cards: list({
    x: 24,
    y: 36,
    width: 270,
    height: 172,
    columns: 3,
    spaceX: 8,
    spaceY: 2,
    cell: hero,
  }),
});

/** Name and level of one of the two, over the teams. */
const side = <const N extends 1 | 2>(who: N) => {
  // `who` is 1 or 2, so the index is 0 or 1 and the assertion holds. The const type parameter
  // keeps the literal number, which gives the children exact names such as `labName2` in the type
  // of the view.
  const x = columns[who - 1]!;
  return {
    ...each([`labName${who}` as const], () =>
      label({ ...centred(x, 82, team.width), fontSize: fontSize.normal, ...outlined }),
    ),
    ...each([`labLevName${who}` as const], () =>
      label({
        x: x + 70,
        y: 114,
        text: '等级',
        fontSize: fontSize.small,
        color: textColor.onLacquerSoft,
      }),
    ),
    ...each([`labLev${who}` as const], () =>
      label({ x: x + 114, y: 114, fontSize: fontSize.small, ...outlined }),
    ),
    ...each([`listTeam${who}` as const], () =>
      list({ x, y: 152, ...team, height: 660, spaceY: 8, cell: teamRow }),
    ),
  };
};

/** Before a challenge: the three teams of both sides. */
export class kuafuleitai3UI extends view(
  'kuafuleitai3',
  {
    ...windowFrame('挑战对手', size.width, size.height),
    imgNames: image({ ...skins.dark, x: 30, y: 68, width: 660, height: 76 }),
    ...side(1),
    ...side(2),
    labRankName: label({
      x: columns[1] + 170,
      y: 114,
      text: '积分',
      fontSize: fontSize.small,
      color: textColor.onLacquerSoft,
    }),
    labRank2: label({ x: columns[1] + 214, y: 114, fontSize: fontSize.small, ...outlined }),
    btnSkip: checkBox({
      x: 44,
      y: 866,
      skin: 'ui/baseUI/check.png',
      label: '跳过战斗',
      labelSize: fontSize.normal,
      labelColor: textColor.onPaper,
    }),
    btnFmt: pushButton('布 阵', 'blue', { x: 350, y: 882 }),
    btnChlg: custom(
      'ScaleButton',
      {
        skin: 'ui/baseUI/sbtn_orange.png',
        x: 570,
        y: 882,
        width: 190,
        height: 68,
        anchorX: 0.5,
        anchorY: 0.5,
      },
      {
        imgIcon: custom('EditorImg', { x: 26, y: 8, width: 48, height: 48 }),
        labChlg: label({ x: 84, y: 16, text: '挑 战', fontSize: 28, ...outlined }),
      },
    ),
    btnChlg2: pushButton('免费挑战', 'orange', { x: 570, y: 882 }),
  },
  inMiddle(size.width, size.height),
) {}
