/*
 * Builds a window with four tabs over one scrolling page, which holds a block of text and a list
 * for each star count from five down to one. The blocks are stacked with gaps of 14, so their
 * order in the spread is their order on the page. The number is part of the member names: group(5)
 * yields boxStar5 with labDesc5 and listStar5.
 */
import { box, each, image, list, panel, rich, tab, vbox, view } from '#engine';
import { chanceCell } from '../kit/chanceCell';
import { inMiddle, tabButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';

/**
 * Labels of the tabs by index, so their order must follow btnKind0 to btnKind3. The last one
 * starts at 3 * 155 = 465.
 */
const kinds = ['普通召唤', '友情召唤', '高级召唤', '积分召唤'];
/** What has so many stars. */
const group = <const S extends number>(star: S) =>
  each([`boxStar${star}`], () =>
    box(
      { width: 606 },
      {
        ...each([`labDesc${star}`], () => rich({ x: 10, y: 6, width: 580 })),
        ...each([`listStar${star}`], () =>
          list({ x: 25, y: 48, width: 560, columns: 4, spaceX: 12, cell: chanceCell() }),
        ),
      },
    ),
  );

/** What each summon can bring, and how likely that is. */
export class zhaohuan3UI extends view(
  'zhaohuan3',
  {
    ...windowFrame('召唤概率', 690, 970),
    tabSummonPro: tab(
      { x: 35, y: 72 },
      each(['btnKind0', 'btnKind1', 'btnKind2', 'btnKind3'], (index) =>
        tabButton({ x: index * 155, width: 151, label: kinds[index] }),
      ),
    ),
    imgPage: image({ ...skins.inset, x: 32, y: 134, width: 626, height: 790 }),
    pShow: panel(
      { x: 42, y: 142, width: 606, height: 774 },
      {
        boxList: vbox(
          { width: 606, space: 14 },
          { ...group(5), ...group(4), ...group(3), ...group(2), ...group(1) },
        ),
      },
    ),
  },
  inMiddle(690, 970),
) {}
