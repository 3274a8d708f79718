import { Rectangle, Texture, TextureSource } from 'pixi.js';
import { expect, it } from 'vitest';
import { lookOf } from './lookOf';

it('cuts the looks out of a picture whose transparent borders are missing in its atlas', () => {
  const whole = new Texture({
    source: new TextureSource({ width: 200, height: 200 }),
    frame: new Rectangle(100, 50, 30, 60),
    orig: new Rectangle(0, 0, 40, 80),
    trim: new Rectangle(5, 10, 30, 60),
  });
  const [normal, selected] = [lookOf(whole, 0, 2), lookOf(whole, 1, 2)];
  expect([normal.width, normal.height, selected.height]).toEqual([40, 40, 40]);
  expect([normal.trim!.y, normal.frame.y, selected.frame.y]).toEqual([10, 50, 80.3]);
  expect(selected.trim!.y + selected.trim!.height).toBeCloseTo(30);
  expect(lookOf(whole, 1, 2)).toBe(selected);
});
