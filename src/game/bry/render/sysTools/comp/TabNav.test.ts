import { beforeEach, describe, expect, test, vi } from 'vitest';
import { box, button, create, custom, image, view } from '#engine';
import { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { ScreenBench } from '#tests/ScreenBench';
import { TabNav } from './TabNav';
import { UIStage } from './uiStage/UIStage';

const bench = new ScreenBench();

const tab = (tag: number, x: number) =>
  button({ tag, x, width: 60, height: 40 }, { selectBox: image() });

class frameUI extends view('frame', {
  tabPages: custom(TabNav, {}, { item0: tab(30, 0), item1: tab(10, 60), item2: tab(20, 120) }),
  boxFirst: box(),
  boxSecond: box(),
  boxOwn: box(),
}) {}

class pageUI extends view('page', { imgBg: image() }) {}

class Frame extends ManagerBase<frameUI> {
  constructor() {
    super(frameUI, 'frame');
  }
}

class Page extends ManagerBase<pageUI> {
  constructor(private readonly boxName: 'boxFirst' | 'boxSecond') {
    super(pageUI, 'page', '', false);
  }

  override initPanel(): void {
    const uiStage = (this.master as Frame).view[this.boxName];
    UIStage.getInstance().setStagePosConfig(this.view, { uiStage });
  }
}

const frame = create(Frame);
const first = create(Page, 'boxFirst');
const second = create(Page, 'boxSecond');
const mayOpen = vi.fn(() => true);
for (const page of [first, second]) page.setMasterManager(frame);
TabNav.addCoInfo('tabPages', 10, first, 'boxFirst', null, frame);
TabNav.addCoInfo('tabPages', 20, second, 'boxSecond', mayOpen, frame);
TabNav.addCoInfo('tabPages', '30', frame, 'boxOwn');

/** The selected tab, the boxes that show, and the pages that are open. */
function state(): unknown[] {
  const { tabPages, boxFirst, boxSecond, boxOwn } = frame.view;
  const shown = [boxFirst, boxSecond, boxOwn].filter((one) => one.visible);
  const open = [first, second].filter((page) => page.isOpen);
  return [
    tabPages.selectedIndex,
    shown.map((one) => one.name).join(),
    open.map((page) => (page === first ? 'first' : 'second')).join(),
  ];
}

describe('a bar whose keys are tags', () => {
  beforeEach(async () => {
    await bench.open(frame);
    frame.view.tabPages.checkWithTag = true;
    frame.view.tabPages.selectedIndex = 0;
  });

  test('selecting a tab swaps the boxes and the pages, and keeps the master', () => {
    expect(state()).toEqual([0, 'boxOwn', '']);
    bench.tap(frame.view.tabPages.items[1]!);
    expect(state()).toEqual([1, 'boxFirst', 'first']);
    const marks = frame.view.tabPages.items.map((item) => item.childByName('selectBox')!.visible);
    expect(marks).toEqual([false, true, false]);
    frame.view.tabPages.selectByTag('20');
    expect(state()).toEqual([2, 'boxSecond', 'second']);
    expect(frame.isOpen).toBe(true);
  });

  test('a refused tab changes nothing', () => {
    frame.view.tabPages.selectedIndex = 1;
    mayOpen.mockReturnValueOnce(false);
    frame.view.tabPages.selectedIndex = 2;
    expect(state()).toEqual([1, 'boxFirst', 'first']);
  });

  test('a page that opens by itself selects its tab', () => {
    frame.closeMe();
    second.openMe();
    expect(state()).toEqual([2, 'boxSecond', 'second']);
  });

  test('the selected tab does nothing when it is selected again', () => {
    frame.view.tabPages.selectedIndex = 1;
    first.closeMe(frame.view.tabPages);
    frame.view.tabPages.selectedIndex = 1;
    expect(state()).toEqual([1, 'boxFirst', '']);
  });

  test('a key without a button selects none and closes all', () => {
    frame.view.tabPages.selectedIndex = 1;
    frame.view.tabPages.selectByTag(99);
    expect(state()).toEqual([-1, '', '']);
  });

  test('a plain bar leaves the pages alone', () => {
    frame.view.tabPages.useSuperSelect = true;
    frame.view.tabPages.selectedIndex = 1;
    frame.view.tabPages.useSuperSelect = false;
    expect(state()).toEqual([1, 'boxOwn', '']);
  });
});
