import { afterEach, expect, test } from 'vitest';
import { Box, box, create, designHeight, image, label, list, stage, view } from '#engine';
import { takeSpareHeight } from './spareHeight';

const size = { width: 700, height: 1000 } as const;

class windowUI extends view(
  'window',
  {
    imgFrame: image({ ...size, sizeGrid: '9,9,9,9' }),
    labHead: label({ y: 70 }),
    listRows: list({ y: 100, height: 700, cell: box({ height: 100 }) }),
    labNone: label({ y: 440, height: 20 }),
    boxFoot: box({ y: 820, height: 100 }),
  },
  { ...size, centerY: 0 },
) {}

class lateUI extends view(
  'late',
  {
    imgFrame: image({ ...size, sizeGrid: '9,9,9,9' }),
    boxRows: box({}, { listRows: list({ cell: box({ height: 100 }) }) }),
  },
  { ...size, centerY: 0 },
) {}

class pageUI extends view(
  'page',
  { listGoods: list({ height: 600, cell: box({ height: 100 }) }), boxButtons: box({ y: 620 }) },
  { width: 700, height: 700 },
) {}

class masterUI extends view(
  'master',
  { imgFrame: image({ ...size, sizeGrid: '9,9,9,9' }), boxPage: box({ y: 100, height: 700 }) },
  size,
) {}

const layer = new Box();

afterEach(() => {
  stage.height = designHeight;
});

test('on a long screen the list of a window takes the spare height, and gives it back', () => {
  const window = create(windowUI);
  const places = () => {
    const { imgFrame, labHead, listRows, labNone, boxFoot } = window;
    return [window.height, imgFrame.height, labHead.y, listRows.height, labNone.y, boxFoot.y];
  };
  const secondRow = () => window.listRows.cellOf(1)!.y;
  window.listRows.array = [1, 2];
  const designed = places();
  takeSpareHeight(window, layer);
  expect(places()).toEqual(designed);
  stage.height = designHeight + 200;
  takeSpareHeight(window, layer);
  takeSpareHeight(window, layer);
  expect(places()).toEqual([1200, 1200, 70, 900, 540, 1020]);
  expect(secondRow()).toBe(124);
  stage.height = designHeight;
  takeSpareHeight(window, layer);
  expect(places()).toEqual(designed);
  expect(secondRow()).toBe(100);
});

test('the hills at the foot of the paper lie over none of its pages', () => {
  const window = create(windowUI);
  const { listRows } = window;
  const otherPage = window.addChild(new Box().size(700, 700));
  otherPage.y = listRows.y;
  otherPage.addChild(new Box());
  stage.height = designHeight + 200;
  takeSpareHeight(window, layer);
  const [hills, rows] = [window.childByName('imgHills')!, listRows].map((one) =>
    window.childIndex(one),
  );
  expect(hills).toBeLessThan(rows!);
});

test('a list that gets its height from its screen grows from then on', () => {
  const page = create(lateUI);
  stage.height = designHeight + 200;
  takeSpareHeight(page, layer);
  page.listRows.height = 700;
  takeSpareHeight(page, layer);
  expect(page.listRows.height).toBe(900);
});

test('a page follows the window in which it stands', () => {
  const [window, page] = [create(masterUI), create(pageUI)];
  window.boxPage.addChild(page);
  stage.height = designHeight + 200;
  takeSpareHeight(window, layer);
  takeSpareHeight(page, window.boxPage);
  expect([page.listGoods.height, page.boxButtons.y]).toEqual([800, 820]);
});
