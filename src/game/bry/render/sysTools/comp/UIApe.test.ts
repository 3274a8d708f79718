import { expect, test } from 'vitest';
import { Box, create, network, View, view } from '#engine';
import type { chilunjiazaiUI } from '#src/gamePlay/ui/kit/chilunjiazaiUI';
import { pageGround } from '#src/gamePlay/ui/kit/frames';
import { ScreenBench } from '#tests/ScreenBench';
import { UIApe } from './UIApe';

const bench = new ScreenBench();
const tips = bench.layers.getTips();

test('gears turn in the middle until the atlas is there, or missing', async () => {
  const holder = create(UIApe<View>, View, 'shop.json');
  tips.addChild(holder);
  const gears = holder.childAt(0) as chilunjiazaiUI;
  const middle = gears.toStage(gears.width / 2, gears.height / 2);
  expect([middle.x, middle.y]).toEqual([375, 667]);
  holder.uiProgress(0.379);
  expect(gears.labProgress.text).toBe('全力加载UI中...37%');
  bench.run(1000);
  expect(gears.imgGear1.rotation).toBeGreaterThan(90);
  expect(gears.imgGear2.rotation).toBe(-gears.imgGear1.rotation);

  await bench.until(() => holder.view !== null);
  expect([holder.parent, holder.numChildren, holder.uiLoading]).toEqual([null, 0, false]);
});

test('a view without an atlas is there at once', () => {
  const holder = create(UIApe<View>, View);
  const heard = new Box();
  holder.once('loaded', heard, heard.addChild);
  tips.addChild(holder);
  expect(holder.view).toBeInstanceOf(View);
  expect(heard.children).toEqual([holder]);
});

test.each([
  ['until it is there', 'bg_hall.jpg', true],
  ['not for ever', 'bg_arena.jpg', false],
])('a whole screen waits for its ground, %s', async (_, picture, comes) => {
  bench.files[`ui/common/${picture}`] = '';
  const { fetch } = network;
  let bring = () => {};
  const ground = new Promise<void>((come) => {
    bring = come;
  });
  network.fetch = async (url) => {
    if (url.endsWith(picture)) await ground;
    return fetch(url);
  };
  class Hall extends view(picture, { imgAdptBg: pageGround(picture) }) {}
  const holder = create(UIApe<View>, Hall, 'shop.json');
  tips.addChild(holder);
  for (let second = 0; second < 3; second++) {
    await new Promise((pass) => setTimeout(pass, 1));
    bench.run(1000);
  }
  expect(holder.view).toBeNull();
  if (comes) bring();
  else bench.run(3000);
  await expect.poll(() => holder.view).toBeInstanceOf(Hall);
  network.fetch = fetch;
});
