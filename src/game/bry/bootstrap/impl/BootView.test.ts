import { TextureSource } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { classes, frameLoop, loader, network, stage } from '#engine';
import { FillStage } from '#src/customUI/FillStage';
import { BootView } from './BootView';
import type { LoadingView } from './LoadingView';

classes.register('FillStage', FillStage);
loader.decodeImage = async () => new TextureSource({ width: 64, height: 32 });
const fetch = vi.spyOn(network, 'fetch').mockImplementation(async () => new Response(''));

test.each([
  [0.5, 3, 10, 0.25],
  [1, 10, 10, 1],
  [0, 1, 10, 0],
  [0, 4, 10, 0.3],
  [0.5, 0, 10, 0],
  [0, 2, 1, 1],
])('progress %d in step %d of %d fills %d of the bar', (progress, curDoor, maxDoor, share) => {
  const boot = new BootView();
  boot.showProgress({ progress: 1, desc: '', curDoor: 1, maxDoor: 1 });
  boot.createLoadingView();
  const { imgProg } = boot.childAt(0) as LoadingView;
  expect(imgProg.clip?.width).toBe(0);
  boot.showProgress({ progress, desc: '加载中', curDoor, maxDoor });
  expect(imgProg.clip!.width / imgProg.width).toBeCloseTo(share);
});

test('the middle of the picture stays in the middle of the stage', () => {
  const boot = stage.addChild(new BootView());
  boot.createLoadingView();
  stage.fit(1000, 1334);
  const view = boot.childAt(0)!;
  expect(view.toStage(375, 812.5)).toEqual({ x: 500, y: 667 });
});

test('the picture reaches the edges of the highest phones', () => {
  const boot = stage.addChild(new BootView());
  boot.createLoadingView();
  stage.fit(360, 840);
  const { imgBg } = boot.childAt(0) as LoadingView;
  expect(imgBg.toStage(0, 0).y).toBeCloseTo(0);
  expect(imgBg.toStage(0, imgBg.height).y).toBeCloseTo(stage.height);
});

test('a title that could not be had is asked for again while the player looks at the screen', async () => {
  await expect.poll(() => loader.busy).toBe(false);
  loader.release('ui/denglu/img_title.png');
  fetch.mockResolvedValueOnce(new Response('', { status: 404 }));
  const boot = stage.addChild(new BootView());
  boot.createLoadingView();
  const { imgTitle } = boot.childAt(0) as LoadingView;
  await expect.poll(() => loader.busy).toBe(false);
  expect(imgTitle.texture).toBeNull();
  frameLoop.step(5000);
  await expect.poll(() => imgTitle.texture).not.toBeNull();
});
