import { Container, Sprite, Texture, WebGLRenderer } from 'pixi.js';
import { expect, test } from 'vitest';
import { Loader } from './Loader';

test('a picture that is released while it shows draws nothing, and is loaded anew', async () => {
  const canvas = new OffscreenCanvas(4, 4);
  const context = canvas.getContext('2d')!;
  context.fillStyle = '#ff0000';
  context.fillRect(0, 0, 4, 4);
  const url = URL.createObjectURL(await canvas.convertToBlob());
  const loader = new Loader();
  const load = () =>
    new Promise<Texture>((resolve) => {
      loader.load<Texture>(url, { type: 'image' }, (texture) => resolve(texture ?? Texture.EMPTY));
    });

  const renderer = new WebGLRenderer();
  await renderer.init({ width: 4, height: 4 });
  const root = new Container();
  const firstPixel = () => {
    renderer.render(root);
    return [...renderer.extract.pixels({ target: root, clearColor: '#000000' }).pixels.slice(0, 3)];
  };
  const node = root.addChild(new Sprite(await load()));
  expect(firstPixel()).toEqual([255, 0, 0]);
  loader.release(url);
  expect(firstPixel()).toEqual([0, 0, 0]);
  node.texture = await load();
  expect(firstPixel()).toEqual([255, 0, 0]);
  renderer.destroy();
});
