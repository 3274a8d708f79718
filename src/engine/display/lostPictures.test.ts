import { TextureSource } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { frameLoop } from '../core/FrameLoop';
import { loader } from '../load/Loader';
import { network } from '../net/network';
import { Picture } from './Picture';
import { RichLabel } from './RichLabel';
import { Stage } from './Stage';

loader.decodeImage = async () => new TextureSource({ width: 64, height: 32 });

test.each([
  ['a picture', () => Object.assign(new Picture(), { skin: 'a.png' })],
  ['a text', () => Object.assign(new RichLabel(), { innerHTML: "<img src='b.png'/>" })],
])('%s asks again for what could not be had when it is shown anew', async (_, make) => {
  const fetch = vi.spyOn(network, 'fetch').mockResolvedValue(new Response('', { status: 404 }));
  fetch.mockClear();
  const control = new Stage().addChild(make());
  expect(control.width).toBe(0);
  await expect.poll(() => fetch.mock.calls.length > 0 && !loader.busy).toBe(true);
  fetch.mockResolvedValue(new Response(''));
  frameLoop.step(16);
  const { stage } = control;
  control.removeSelf();
  stage!.addChild(control);
  await expect.poll(() => control.width).toBe(64);
  expect(fetch).toHaveBeenCalledTimes(2);
});
