import { beforeEach, describe, expect, it, test } from 'vitest';
import { create } from '../core/create';
import { frameLoop } from '../core/FrameLoop';
import { beforeDraw } from '../core/timers';
import { Box } from '../display/Box';
import { Label } from '../display/Label';
import { stage } from '../display/Stage';
import { Button } from './Button';
import { CheckBox } from './CheckBox';
import { Panel } from './Panel';
import { ProgressBar } from './ProgressBar';
import { Slider } from './Slider';
import { Tab } from './Tab';
import '../scene/stockClasses';

// A control that comes under a finger that taps there would be spared at first.
beforeEach(() => frameLoop.step(20_000));

function tap(x: number, y: number): void {
  stage.pointer.press(x, y);
  stage.pointer.release(x, y);
}

describe('slider', () => {
  it.each([
    ['rounds to its step', 3.4, 3],
    ['stays in its range', 99, 10],
    ['ignores what is no number', Number.NaN, 5],
  ])('%s', (_, written, expected) => {
    const slider = Object.assign(create(Slider), { max: 10, value: 5 });
    slider.value = written;
    expect(slider.value).toBe(expected);
  });

  it('and a count set one another without a loop', () => {
    const slider = Object.assign(create(Slider), { min: 0, max: 50 });
    const count = new Label();
    let used = 0;
    const calls: number[] = [];
    const setCount = (value: number) => {
      calls.push(value);
      used = Math.min(value, 10);
      count.text = `${used}/50`;
      slider.value = used;
    };
    slider.changeHandler = setCount;
    setCount(1);
    slider.value = 40;
    expect([slider.value, used, count.text]).toEqual([10, 10, '10/50']);
    expect(calls).toEqual([1, 1, 40, 10]);
  });

  it('takes a new range without a word', () => {
    const slider = Object.assign(create(Slider), { max: 50, value: 40 });
    const heard: number[] = [];
    slider.changeHandler = (value) => heard.push(value);
    slider.max = 0;
    expect([slider.value, heard]).toEqual([0, []]);
  });

  it('follows a finger unless that is switched off', () => {
    const slider = Object.assign(create(Slider), { width: 100, height: 20, max: 10 });
    stage.addChild(slider);
    stage.pointer.press(30, 10);
    stage.pointer.move(70, 300);
    stage.pointer.release(70, 300);
    stage.pointer.move(10, 10);
    expect(slider.value).toBe(7);
    slider.interactive = false;
    tap(10, 10);
    expect(slider.value).toBe(7);
    slider.destroy();
  });
});

describe('check box', () => {
  it('flips before its handlers run, which may put it back', () => {
    const check = Object.assign(create(CheckBox), { width: 20, height: 20 });
    stage.addChild(check);
    const seen: boolean[] = [];
    check.on('click', check, function () {
      seen.push(this.selected);
      if (seen.length === 1) this.selected = false;
    });
    check.selected = false;
    tap(5, 5);
    expect([seen, check.selected]).toEqual([[true], false]);
    tap(5, 5);
    check.toggle = false;
    // It says something else now, which the player has seen before he taps again.
    for (const time of [100, 500]) frameLoop.step(time);
    tap(5, 5);
    expect([seen, check.selected]).toEqual([[true, true, true], true]);
    check.destroy();
  });

  it('can be tapped on its text', () => {
    const check = Object.assign(create(CheckBox), { width: 20, height: 20, label: '不再提示' });
    stage.addChild(check);
    tap(60, 10);
    expect(check.selected).toBe(true);
    check.destroy();
  });
});

it('a button tells its state: pressed, then no longer', () => {
  class Watched extends Button {
    readonly states: number[] = [];

    protected override changeState(): void {
      this.states.push(this.state);
    }
  }
  const button = Object.assign(create(Watched), { width: 50, height: 50 });
  stage.addChild(button);
  stage.pointer.press(10, 10);
  stage.pointer.move(100, 100);
  stage.pointer.release(100, 100);
  expect(button.states).toEqual([1, 2, 0]);
  stage.pointer.press(10, 10);
  button.visible = false;
  expect(button.states.at(-1)).toBe(0);
  button.destroy();
});

it.each([
  [0.5, 0.5],
  [7, 1],
  [-1, 0],
  [0 / 0, 0],
])('a progress bar takes %d as %d', (written, value) => {
  const bar = create(ProgressBar);
  bar.value = written;
  expect([bar.value, bar.part]).toEqual([value, value]);
});

describe('panel', () => {
  it('follows its content before the next drawing, or at once', () => {
    const panel = create(Panel);
    panel.size(100, 50);
    const row = panel.addChild(new Box());
    row.name = 'row';
    row.size(100, 80);
    expect(panel.scrollBar.max).toBe(0);
    beforeDraw.run();
    expect(panel.scrollBar.max).toBe(30);
    row.height = 200;
    panel.scrollToEnd();
    expect([panel.scrollBar.value, panel.content.y]).toEqual([150, -150]);
    panel.removeChildren();
    panel.refresh();
    expect([panel.scrollBar.value, panel.numChildren]).toEqual([0, 0]);
  });
});

test('what a tap has chosen that is called off is taken back', () => {
  const tab = Object.assign(create(Tab), { labels: ['a'] });
  const [choice] = tab.items;
  choice!.size(50, 50).toggle = true;
  stage.addChild(tab);
  tab.once('click', null, () => stage.pointer.callOffTap());
  tap(25, 25);
  expect([tab.selectedIndex, choice!.selected]).toEqual([-1, false]);
  tap(25, 25);
  expect([tab.selectedIndex, choice!.selected]).toEqual([0, true]);
  tab.destroy();
});
