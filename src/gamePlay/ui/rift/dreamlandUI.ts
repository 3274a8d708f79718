/*
 * Lays out the full-screen page where a party is picked: the chosen heroes in a row on top, type
 * tabs below them, and a grid of candidates under the tabs. Both lists are selectable and their
 * cells take input, so a tap can reach a hero in either. The page holds layout alone; filling the
 * lists and reacting to the tabs and buttons is left to its user.
 */
import { box, custom, each, image, label, list, tab, view } from '#engine';
import { pageGround, pushButton, tabButton, wholeScreen, windowFrame } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, outlined } from '../kit/theme';
import { dreamPath } from './dreamParts';

/**
 * Matched to the buttons item0 to item6 by position, so a new entry needs a new button name in the
 * same place.
 */
const tabs = ['全 部', '火', '水', '风', '雷', '阴', '阳'];
/**
 * Seven tabs take 7 * 96 = 672; starting at x 38 they end at 710, inside the window's 750.
 */
const tabWidth = 96;

/**
 * Five of these and four gaps of 28 take 642 of the list's 648. The shade covers the whole icon at
 * 0.55 alpha, so the hero can still be seen through it.
 */
const candidate = custom(
  'FRiftCandiFellowCell',
  { width: 106, height: 106, input: 'on' },
  {
    imgBg: heroIcon(),
    imgBlock: image({ ...skins.shade, width: 106, height: 106, alpha: 0.55 }),
    imgSelected: image({ skin: dreamPath('chosen.png'), x: 27, y: 27 }),
  },
);

/**
 * Five cells of 106 and four gaps of 15 make exactly 590, the width of the list, so a wider cell
 * would no longer fit five.
 */
const chosen = custom(
  'FRiftOnFmtFellowCell',
  { width: 106, height: 106, input: 'on' },
  { imgSlot: image({ ...skins.slot, width: 106, height: 106 }), imgBg: heroIcon() },
);

/** The party for the dreamland is put together. */
export class dreamlandUI extends view(
  'dreamland',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('美食幻境', 750, 1030),
        imgParty: image(
          { ...skins.dark, x: 34, y: 78, width: 682, height: 236 },
          {
            labHint: label({
              centerX: 0,
              y: 18,
              text: '选出五名英雄组成神界冒险阵容，同行至幻境重置',
              fontSize: fontSize.normal,
              ...outlined,
            }),
            listSelectedFellows: list({
              x: 46,
              y: 58,
              width: 590,
              height: 106,
              spaceX: 15,
              horizontal: true,
              selectEnable: true,
              cell: chosen,
            }),
            imgPower: image({ skin: 'ui/baseUI/art_zhanli.png', x: 262, y: 184 }),
            labSelectedCP: label({ x: 328, y: 184, fontSize: fontSize.large, ...outlined }),
          },
        ),
        tabType: tab(
          { x: 38, y: 330 },
          each(['item0', 'item1', 'item2', 'item3', 'item4', 'item5', 'item6'], (index) =>
            tabButton({ label: tabs[index], x: index * tabWidth, width: tabWidth }),
          ),
        ),
        imgPaper: image({ ...skins.paper, x: 34, y: 384, width: 682, height: 516 }),
        listCandiFellows: list({
          x: 54,
          y: 402,
          width: 648,
          height: 480,
          columns: 5,
          spaceX: 28,
          spaceY: 16,
          selectEnable: true,
          cell: candidate,
        }),
        btnQuickSetout: pushButton('一键上阵', 'blue', { x: 220, y: 950, width: 240, height: 74 }),
        btnConfirm: pushButton('出 发', 'orange', { x: 530, y: 950, width: 240, height: 74 }),
      },
    ),
  },
  wholeScreen,
) {}
