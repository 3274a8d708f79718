/*
 * Builds the frame around the palace pages: a window, three tabs and an empty `boxContent` to hold
 * a page. That box has the same corner and size as the paper behind it, both from `palacePage`, so
 * a page of that size covers the paper exactly.
 */
import { box, custom, each, image, view } from '#engine';
import { hidesBar, pageGround, tabButton, wholeScreen, windowFrame } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { palacePage } from './palacePage';

/**
 * Matched by index to the button names: 1 gives `btnBack` the label '献 祭' at x 150. Keep both
 * lists in the same order and of the same length.
 */
const tabs = ['升 星', '献 祭', '原力水晶'];

/** The palace of heroes. */
export class yingxiongshendianzhuUI extends view(
  'yingxiongshendianzhu',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: 48 },
      {
        ...windowFrame('英雄殿', 750, 1030),
        tabCardOper: custom(
          'TabNav',
          { x: 41, y: 70 },
          each(['btnUpStar', 'btnBack', 'btnCrys'], (index) =>
            tabButton({ x: index * 150, width: 146, label: tabs[index] }),
          ),
        ),
        imgPage: image({ ...skins.paper, x: 26, y: 124, ...palacePage }),
        boxContent: box({ x: 26, y: 124, ...palacePage, passThrough: true }),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
