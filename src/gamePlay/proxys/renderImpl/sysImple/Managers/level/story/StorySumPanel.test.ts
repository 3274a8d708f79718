import { beforeEach, expect, test, vi } from 'vitest';
import { box, image, sound, stage, view } from '#engine';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { SoundCtrl } from '../../sound/SoundCtrl';
import { GuideManager } from '../GuideManager';
import { StoryDescPanel } from './StoryDescPanel';
import { StorySumPanel } from './StorySumPanel';

class pageUI extends view(
  'page',
  {
    btnSkip: box({ x: 600, width: 50, height: 50, input: 'on' }),
    img1: image({ x: 100 }),
    img2: image({ x: 200 }),
  },
  { width: 750, height: 500 },
) {}

class lateUI extends view('late', {
  btnSkip: box(),
  img1: image({ skin: 'late.jpg' }),
  img2: image({ skin: 'lost.jpg' }),
}) {}

const bench = new ScreenBench({ soundCtrl: SoundCtrl, guideManager: GuideManager });
const closed = vi.fn();

beforeEach(() => {
  closed.mockClear();
  fillTable('mydb_tupianpianyi_tbl', {
    序号: 'page',
    名称: '',
    音效: 'a.mp3|',
    持续时间: '2000|3000',
    图片偏移: '60_0|0_-40',
  });
});

/** Place and visibility of the pictures that are seen. */
function seen({ view }: StorySumPanel): string {
  const { img1, img2 } = view as unknown as pageUI;
  return [img1, img2]
    .filter((picture) => picture.visible)
    .map(({ x, y, alpha }) => `${Math.round(x)},${Math.round(y)},${alpha.toFixed(1)}`)
    .join(' ');
}

function tapPage(): void {
  stage.pointer.press(5, 5);
  stage.pointer.release(5, 5);
}

test('a page shows each picture for its time, fades and leaves nothing behind', () => {
  StorySumPanel.showSum(pageUI, 'page').closeMe();
  const before = bench.footprint();
  const panel = StorySumPanel.showSum(pageUI, 'page', closed);
  expect(seen(panel)).toBe('160,0,1.0');
  bench.run(1990);
  expect(seen(panel)).toBe('100,0,1.0');
  bench.run(270);
  expect(seen(panel)).toBe('100,0,1.0 200,-20,1.0');
  bench.run(2750);
  expect([panel.view.alpha, closed.mock.calls.length]).toEqual([1, 0]);
  bench.run(500);
  expect(panel.view.alpha).toBeCloseTo(0.5, 1);
  bench.run(600);
  expect([panel.isOpen, closed.mock.calls.length]).toEqual([false, 1]);
  expect(bench.footprint()).toEqual(before);
});

test('a tap completes the picture that comes, the next one brings another', () => {
  const panel = StorySumPanel.showSum(pageUI, 'page', closed);
  bench.run(100);
  tapPage();
  expect(seen(panel)).toBe('100,0,1.0');
  tapPage();
  expect(seen(panel)).toBe('100,0,1.0 200,-40,1.0');
  tapPage();
  bench.run(2000);
  expect(panel.view.alpha).toBe(1);
  tapPage();
  bench.run(500);
  tapPage();
  bench.run(600);
  expect(closed).toHaveBeenCalledOnce();
});

test('a page of the opening fades in first, and can be left once', () => {
  const panel = StoryDescPanel.showDesc(pageUI, 'page', closed, false);
  expect(panel.isOpen).toBe(false);
  panel.openMe();
  bench.run(500);
  tapPage();
  expect([seen(panel), panel.view.btnSkip.visible]).toEqual(['', false]);
  expect(panel.view.alpha).toBeCloseTo(0.5, 1);
  bench.run(760);
  expect([seen(panel), panel.view.btnSkip.visible]).toEqual(['100,0,0.5', true]);
  bench.tap(panel.view.btnSkip);
  bench.run(500);
  bench.tap(panel.view.btnSkip);
  bench.run(550);
  expect([panel.isOpen, closed.mock.calls.length]).toEqual([false, 1]);
});

test('the music is silent until the page closes', () => {
  const playMusic = vi.spyOn(sound, 'playMusic');
  const stopMusic = vi.spyOn(sound, 'stopMusic');
  const panel = StorySumPanel.showSum(pageUI, 'page', closed);
  expect([stopMusic.mock.calls.length, playMusic.mock.calls.length]).toEqual([1, 0]);
  panel.closeMe();
  expect(playMusic).toHaveBeenCalledOnce();
});

test('a picture that is late is waited for, one that never comes is passed over', async () => {
  bench.files['late.jpg'] = '';
  const panel = StorySumPanel.showSum(lateUI, 'page', closed);
  bench.run(100);
  tapPage();
  expect(seen(panel)).toBe('');
  await bench.until(() => seen(panel) !== '');
  bench.run(2000);
  await bench.until(() => seen(panel).includes(' '));
  bench.run(4100);
  expect(closed).toHaveBeenCalledOnce();
});
