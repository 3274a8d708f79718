/*
 * Lays out a window with two tabs, a line for the current tier and a list with one row per tier. A
 * row shows the tier's icon and name on the left and its rewards on the right.
 */
import { custom, each, image, label, list, tab, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { inMiddle, tabButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { tierIcon } from './kingsRoadParts';

/**
 * Window size; the rows of 646 leave 30 on both sides.
 */
const size = { width: 706, height: 960 } as const;
/**
 * Shared by the cell, its ground and the list's width, so they stay equal.
 */
const row = { width: 646, height: 130 } as const;
/**
 * Texts of the tabs in the order of item0 and item1.
 */
const tabs = ['首达奖励', '段位奖励'];

/**
 * One tier of the list. The text for no reward starts at x 140, inside the area of the reward
 * list, so one of the two has to be hidden for a given tier.
 */
const tier = custom('KRLevRwdCell', row, {
  imgRow: image({ ...skins.row, ...row }),
  imgLev: tierIcon({ x: 28, y: 10 }),
  labLevName: label({
    x: 8,
    y: 88,
    width: 112,
    align: 'center',
    fontSize: fontSize.normal,
    color: textColor.onPaperTitle,
  }),
  labNone: label({ x: 140, y: 54, text: '这一段位没有奖励', color: textColor.onPaperSoft }),
  listRwd: list({
    x: 130,
    y: 12,
    width: 500,
    height: 106,
    spaceX: 12,
    horizontal: true,
    cell: itemIcon(),
  }),
});

/** What every tier brings. */
export class chaofanduanwei4UI extends view(
  'chaofanduanwei4',
  {
    ...windowFrame('段位奖励', size.width, size.height),
    tabRwdType: tab(
      { x: 36, y: 68 },
      each(['item0', 'item1'], (index) =>
        tabButton({ label: tabs[index], x: index * 176, width: 170 }),
      ),
    ),
    labCurLev: label({
      x: 400,
      y: 84,
      width: 270,
      align: 'right',
      fontSize: fontSize.normal,
      color: textColor.onPaper,
    }),
    listLevRwd: list({ x: 30, y: 122, width: row.width, height: 804, spaceY: 6, cell: tier }),
  },
  inMiddle(size.width, size.height),
) {}
