/*
 * Builds the growth guide: two tabs over a sheet of paper with a list of ways, each with icon,
 * name, description and a go button. An info box of height 0 starts at the same corner as the
 * list.
 */
import { box, custom, each, image, label, list, tab, view } from '#engine';
import { goButton, inMiddle, inRow, tabButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Indexed by tab, so a further page needs a further item key too; tabs stand 180 apart.
 */
const pages = ['我要变强', '我要资源'];

/**
 * The ground takes 120 of 126, which leaves 6 between rows.
 */
const wayCell = custom(
  'LeftBox',
  { width: 590, height: 126 },
  {
    imgGround: image({ ...skins.row, width: 590, height: 120 }),
    imgIcon: custom('EditorImg', { x: 20, y: 14, width: 92, height: 92 }),
    labName: label({ x: 130, y: 24, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    labDesc: label({ x: 130, y: 66, fontSize: 20, color: textColor.onPaperSoft }),
    btnGo: goButton({ ...inRow, x: 506, y: 58 }),
  },
);

/** The guide to growth. */
export class bianqiangUI extends view(
  'bianqiang',
  {
    boxWindow: box(
      { width: 680, height: 860 },
      {
        ...windowFrame('我要变强', 680, 860, 'btnReturn'),
        tabType: tab(
          { x: 50, y: 66 },
          each(['item0', 'item1'], (index) =>
            tabButton({ ...skins.tabWide, x: index * 180, label: pages[index] }),
          ),
        ),
        imgPage: image({ ...skins.paper, x: 32, y: 118, width: 616, height: 704 }),
        boxInfo: box({ x: 45, y: 132, width: 590, height: 0 }),
        listRight: list({ x: 45, y: 132, width: 590, height: 676, cell: wayCell }),
      },
    ),
  },
  inMiddle(680, 860),
) {}
