/*
 * Runs the queue of self-opening windows against a simulated screen and checks when it lets the
 * next one open. Each test logs in, adds small test windows and moves time on, while loads, open
 * questions, pending requests or another map keep the queue waiting. The queue and the three
 * shared windows outlive a test, so what one leaves open concerns the next.
 */
import { expect, test } from 'vitest';
import { create, view } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { ScreenBench } from '#tests/ScreenBench';
import { ManagerBase } from '../ManagerBase';
import { MessageBox } from '../messageBox/MessageBox';
import { MapActType } from './MapActType';
import { MapSwitchTool } from './MapSwitchTool';
import { TownQueue } from './TownQueue';

class giftUI extends view('gift', {}, { width: 400, height: 300 }) {}

class Gift extends ManagerBase<giftUI> {
  constructor(
    readonly name: string,
    atlas = '',
  ) {
    super(giftUI, atlas, false);
  }

  override initPanel(): void {
    this.place({ free: true });
  }
}

const bench = new ScreenBench();
const gifts = ['a', 'b', 'c'].map((name) => create(Gift, name));

const open = () => gifts.filter(({ isOpen }) => isOpen).map(({ name }) => name);

/** Lets loads arrive, and more time than the queue takes to look around. */
async function pass(): Promise<void> {
  // The condition turns true at its hundredth check, which ends the wait.
  let frames = 100;
  await bench.until(() => --frames === 0);
}

test('no window opens over another one that is still loading', async () => {
  bench.logIn();
  const [first, second] = ['d', 'e'].map((name) => create(Gift, name)) as [Gift, Gift];
  first.openMe();
  TownQueue.add(second, () => {
    second.openMe();
    return second;
  });
  // Twice the rest time of 500, so only the load of the first window can still hold the second one
  // back.
  bench.run(1000);
  await bench.until(() => first.isOpen);
  await pass();
  expect(second.isOpen).toBe(false);
  first.closeMe();
  await pass();
  expect(second.isOpen).toBe(true);
  second.closeMe();
});

test('windows open one after the other, in the town, when nothing else is there', async () => {
  bench.logIn();
  MapSwitchTool.handleMapChange({ mapActType: MapActType.ARENA, bgm: '' });
  const [first, second, third] = gifts as [Gift, Gift, Gift];
  for (const gift of [first, second]) {
    TownQueue.add(gift, () => {
      gift.openMe();
      return gift;
    });
  }
  // Its opening yields no window, so nothing is open once the second one has closed.
  TownQueue.add(third, () => null);
  await pass();
  expect(open()).toEqual([]);
  // The question comes up before the return to town, so the queue finds no calm moment in between.
  const question = MessageBox.showMsg('?');
  MapSwitchTool.handleMapChange();
  await pass();
  expect(open()).toEqual([]);
  question.closeMe();
  await pass();
  expect(open()).toEqual(['a']);
  first.closeMe();
  await pass();
  expect(open()).toEqual(['b']);
  second.closeMe();
  await pass();
  expect(open()).toEqual([]);
});

test('no window opens before the answer to what the player has done, or on its heels', async () => {
  bench.logIn();
  const [gift] = gifts as [Gift];
  Object.assign(BRYRender.net, { hasOpenDeeds: true });
  TownQueue.add(gift, () => {
    gift.openMe();
    return gift;
  });
  await pass();
  expect(gift.isOpen).toBe(false);
  Object.assign(BRYRender.net, { hasOpenDeeds: false });
  // The rest time counts from the last busy look, and 400 is still short of 500.
  bench.run(400);
  expect(gift.isOpen).toBe(false);
  await pass();
  expect(gift.isOpen).toBe(true);
});

test('a window that the player has overtaken while it loaded keeps nobody waiting', async () => {
  bench.logIn();
  // The test before leaves its window open, which would disturb this one.
  for (const one of gifts) one.closeMe();
  const gift = create(Gift, 'f', 'gift.json');
  TownQueue.add(gift, () => {
    gift.openMe();
    return gift;
  });
  bench.run(1000);
  // A window counts as showing from its opening on, even while its atlas loads.
  expect(TownQueue.isShowing).toBe(true);
  UIStage.getInstance().closeALLFloatUI();
  expect(TownQueue.isShowing).toBe(false);
  await pass();
  expect(gift.isOpen).toBe(false);
});
