/*
 * Checks the selection rules that tabs and lists share by running the same cases on both through
 * their common base, then what is particular to each. A log shared by the event listener and the
 * handler shows not only what was reported but in which order, also when a report changes the
 * selection again.
 */
import { describe, expect, it } from 'vitest';
import { create } from '../core/create';
import { Label } from '../display/Label';
import { Button } from './Button';
import { List } from './List';
import type { Selector } from './Selector';
import { Tab } from './Tab';
import '../scene/stockClasses';

function makeTab(): Selector {
  const tab = create(Tab);
  tab.labels = ['a', 'b', 'c', 'd'];
  return tab;
}

function makeList(): Selector {
  const list = create(List);
  list.array = ['a', 'b', 'c', 'd'];
  return list;
}

/** Writes down 'change' events as "~index" and handler calls as "index". */
function watch(control: Selector, react: (index: number) => void = () => {}): string[] {
  const log: string[] = [];
  control.on('change', log, () => log.push(`~${control.selectedIndex}`));
  control.selectHandler = (index) => {
    // Written before the reaction, so that what the reaction sets off stands after it in the log.
    log.push(`${index}`);
    react(index);
  };
  return log;
}

describe.each([
  ['tab', makeTab],
  ['list', makeList],
])('selection of a %s', (_, make) => {
  it.each([
    ['starts with none', [-1], []],
    ['is silent for an equal value', [2, 2], ['~2', '2']],
    ['reports -1 like any other', [1, -1], ['~1', '1', '~-1', '-1']],
  ])('%s', (_name, writes, expected) => {
    const control = make();
    const log = watch(control);
    for (const index of writes) control.selectedIndex = index;
    expect(log).toEqual(expected);
  });

  it('lets the handler refuse a choice', () => {
    const control = make();
    control.selectedIndex = 0;
    const log = watch(control, (index) => {
      if (index === 3) control.selectedIndex = 0;
    });
    // The handler's own write runs through a full report of its own, nested in the first: 3 is
    // announced and handed on, then 0 in the same way.
    control.selectedIndex = 3;
    expect(log).toEqual(['~3', '3', '~0', '0']);
    expect(control.selectedIndex).toBe(0);
  });

  it('lets the handler clear it for the next tap', () => {
    const control = make();
    const log = watch(control, () => {
      control.selectedIndex = -1;
    });
    control.selectedIndex = 2;
    // News again only because the handler has put the index back to -1; an equal value would be
    // dropped. The handler's second write of -1 is equal and so ends the nesting.
    control.selectedIndex = 2;
    expect(log).toEqual(['~2', '2', '~-1', '-1', '~2', '2', '~-1', '-1']);
  });

  it('does not hand on what a listener has replaced', () => {
    const control = make();
    // Selecting 1 here reports it completely before the write of 3 goes on. That write then finds
    // the count of changes raised and leaves the handler alone.
    control.once('change', control, function () {
      this.selectedIndex = 1;
    });
    const log: number[] = [];
    control.selectHandler = (index) => log.push(index);
    control.selectedIndex = 3;
    expect(log).toEqual([1]);
  });
});

it('a list that is emptied while it reports a choice does not hand that on', () => {
  const list = create(List);
  list.array = ['a', 'b'];
  const log = watch(list);
  list.on('change', list, function () {
    this.array = [];
  });
  list.selectedIndex = 1;
  // The handler is passed over because the selection has moved during the event, and the missing
  // second "~" entry shows that emptying the list raised no event.
  expect(log).toEqual(['~1']);
});

it('takes no more content once it is destroyed', () => {
  const [tab, list] = [create(Tab), create(List)];
  tab.labels = ['a', 'b'];
  tab.destroy();
  list.destroy();
  tab.labels = ['a'];
  list.array = ['a'];
  expect([tab.numChildren, list.cells]).toEqual([0, []]);
});

describe('buttons of a tab', () => {
  it('are marked when they come later', () => {
    const tab = create(Tab);
    // There is no button to mark yet; the index is kept and applied each time a button is added.
    tab.selectedIndex = 1;
    const buttons = [create(Button), create(Button)];
    for (const button of buttons) tab.addItem(button);
    expect(buttons.map((button) => button.selected)).toEqual([false, true]);
    tab.delItem(buttons[0]!);
    // The button has moved up to index 0 while the selected index is still 1, so it loses its
    // mark.
    expect(buttons[1]!.selected).toBe(false);
  });

  it('are the numbered ones when there are such', () => {
    const tab = create(Tab);
    tab.addChild(create(Button));
    tab.addChild(new Label());
    expect(tab.items).toHaveLength(1);
    for (const name of ['item10', 'item2']) {
      const button = create(Button);
      button.name = name;
      tab.addChild(button);
    }
    // The order goes by number, where plain text would put "item10" first. The button without a
    // number no longer counts once there are numbered ones.
    expect(tab.items.map((button) => button.name)).toEqual(['item2', 'item10']);
  });
});
