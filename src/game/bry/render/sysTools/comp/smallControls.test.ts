import { expect, test, vi } from 'vitest';
import { box, button, create, custom, label, makeNode, parts, stage } from '#engine';
import { ScaleButton } from '#src/customUI/ScaleButton';
import { ScreenBench } from '#tests/ScreenBench';
import { GuideHand } from '../utils/GuideHand';
import { ResGetTools } from '../utils/ResGetTools';
import { CheckList } from './CheckList';

const bench = new ScreenBench();

test('a button shrinks and darkens while it is pressed; grey stays grey', () => {
  const push = stage.addChild(create(ScaleButton, 'ui/baseUI/sbtn_red.png', '确定'));
  push.size(100, 50);
  expect(push.labelStrokeColor).toBe('#6f2609');
  push.skin = 'ui/baseUI/other.png';
  expect(push.labelStrokeColor).toBe('#6f2609');

  stage.pointer.press(10, 10);
  bench.run(110);
  expect([push.scaleX, push.scaleY, push.filters?.length]).toEqual([0.9, 0.9, 1]);
  push.gray = true;
  expect(push.filters).toBeNull();
  stage.pointer.release(10, 10);
  bench.run(110);
  expect([push.scaleX, push.darken, push.gray]).toEqual([1, false, true]);
  push.removeSelf();
});

test('a flipper goes from text to text and stops at both ends', () => {
  const layout = custom(
    'Flipper',
    { width: 300, height: 40 },
    {
      btnPre: button({ width: 40, height: 40 }),
      labTxt: label({ x: 50 }),
      btnNext: button({ x: 260, width: 40, height: 40 }),
    },
  );
  const flipper = stage.addChild(makeNode(layout));
  const { btnPre, btnNext, labTxt } = parts(flipper, layout);
  const state = () => {
    bench.run(10);
    return [labTxt.text, btnPre.disabled, btnNext.disabled];
  };
  flipper.selectedIndex = 1;
  expect(state()).toEqual(['请选择', true, true]);
  flipper.setSelections(['甲', '乙']);
  expect(state()).toEqual(['请选择', true, false]);
  bench.tap(btnNext);
  expect(state()).toEqual(['甲', true, false]);
  bench.tap(btnNext);
  expect(state()).toEqual(['乙', false, true]);
  bench.tap(btnNext);
  flipper.selectedIndex = 2;
  expect(state()).toEqual(['乙', false, true]);
  bench.tap(btnPre);
  expect(state()).toEqual(['甲', true, false]);
  flipper.removeSelf();
});

test('the selected cell of a check list has its button selected, wherever it scrolls', () => {
  const cell = box({ width: 40, height: 40 }, { selectBtn: button({ width: 40, height: 40 }) });
  const list = makeNode(custom(CheckList, { cell, width: 40, height: 80 }));
  list.array = [1, 2, 3, 4];
  list.selectedIndex = 1;
  const checks = () => list.cells.map((one) => parts(one, cell).selectBtn.selected);
  expect(checks()).toEqual([false, true]);
  list.scrollTo(1);
  expect(checks()).toEqual([true, false]);
});

test('a hand comes and taps every 700 ms, until it is disposed of', () => {
  bench.run(10);
  const playEffect = vi.spyOn(ResGetTools, 'playEffect');
  const hand = create(GuideHand);
  const finger = hand.childAt(0)!;
  const at = (ms: number) => {
    bench.run(ms);
    return [finger.x, finger.y, finger.alpha];
  };
  expect(at(700)).toEqual([214, -123, 0]);
  expect(at(500)).toEqual([0, 0, 1]);
  expect(playEffect).toHaveBeenCalledWith(hand, '40000', 'start', false, 0, false);
  expect(at(100)).toEqual([0, 0, 0]);
  expect(at(100)).toEqual([214, -123, 0]);
  hand.dispose();
  at(2000);
  expect(playEffect).toHaveBeenCalledTimes(2);
  vi.restoreAllMocks();
});
