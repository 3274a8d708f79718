/*
 * Checks that tabs, boxes and pages stay in step whichever side starts the change: a selected tab
 * shows its box and opens its page, and a page that opens selects its tab. One frame and three
 * pages serve all tests, so each test begins by opening the frame and returning to tab 0. The
 * state is compared as one short text of tab, boxes and pages.
 */
import { beforeEach, expect, test } from 'vitest';
import { box, button, create, custom, View, view } from '#engine';
import { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { ScreenBench } from '#tests/ScreenBench';
import { TabNav } from './TabNav';

class frameUI extends view('frame', {
  tabMain: custom('TabNav', {}, { item0: button(), item1: button(), item2: button() }),
  box0: box({ visible: false }),
  box1: box({ visible: false }),
  box2: box({ visible: false }),
}) {}

class Frame extends ManagerBase<frameUI> {
  constructor() {
    super(frameUI);
  }
}

/** A page of the frame, in the box and behind the tab of its number. */
class Page extends ManagerBase {
  unlocked = true;

  constructor(
    private readonly frame: Frame,
    private readonly index: 0 | 1 | 2,
  ) {
    super(View, '', false);
  }

  override initManager(): void {
    this.setMasterManager(this.frame);
    // Reads the field at each call, so a test can lock a page after its tab has been registered.
    const check = () => this.unlocked;
    TabNav.addCoInfo('tabMain', this.index, this, `box${this.index}`, check, this.frame);
  }

  override initPanel(): void {
    // The page is placed inside the frame's own box, so the frame's view must exist by now.
    const uiStage = this.frame.view[`box${this.index}`];
    this.place({ uiStage });
  }
}

const bench = new ScreenBench();
const frame = create(Frame);
const pages = [create(Page, frame, 0), create(Page, frame, 1), create(Page, frame, 2)] as const;

/** The selected tab, the boxes that show, the pages that are open. */
function state(): string {
  const { tabMain, box0, box1, box2 } = frame.view;
  const boxes = [box0, box1, box2].flatMap(({ visible }, index) => (visible ? index : []));
  const open = pages.flatMap((page, index) => (page.isOpen ? index : []));
  // The lists become text by joining: box 2 alone gives "2", two boxes would give "0,2", and none
  // leaves nothing between the separators.
  return `${tabMain.selectedIndex}: ${boxes} / ${open}`;
}

beforeEach(() => {
  frame.openMe();
  frame.view.tabMain.selectedIndex = 0;
  bench.run(300);
});

test('a tab shows its box and opens its page in the place of the others', () => {
  expect(state()).toBe('0: 0 / 0');
  frame.view.tabMain.selectedIndex = 2;
  expect(state()).toBe('2: 2 / 2');
  expect(frame.isOpen).toBe(true);
});

test('a page that opens by itself selects its tab', () => {
  pages[1].openMe();
  expect(state()).toBe('1: 1 / 1');
  pages[1].closeMe();
  // Closing the page has closed the frame as well; opening another page below brings the frame
  // back on that page's tab.
  expect(frame.isOpen).toBe(false);
  pages[2].openMe();
  expect([frame.isOpen, state()]).toEqual([true, '2: 2 / 2']);
});

test('a page that is locked leaves everything as it was', () => {
  pages[1].unlocked = false;
  frame.view.tabMain.selectedIndex = 1;
  // Unlocked again before the comparison, so that a failure here does not leave the shared page
  // locked for later tests.
  pages[1].unlocked = true;
  expect(state()).toBe('0: 0 / 0');
});

test('tabs can be known by their tags', () => {
  const { tabMain } = frame.view;
  tabMain.items.forEach((item, index) => {
    // The tags run against the indexes, 2, 1, 0, so tag 2 must find index 0; an index taken for a
    // tag would show up as 2.
    item.tag = String(2 - index);
  });
  tabMain.checkWithTag = true;
  expect([tabMain.getCoInfoIndex(2), tabMain.getCoInfoIndex('7')]).toEqual([0, -1]);
  tabMain.selectByTag(1);
  expect(state()).toBe('1: 1 / 1');
  tabMain.selectByTag(7);
  // A tag that no tab has clears the selection, and with it the box and the page.
  expect(state()).toBe('-1:  / ');
  tabMain.checkWithTag = false;
});
