import sharp from 'sharp';
import { expect, test } from 'vitest';
import { differenceOf } from './difference';
import { pictureFile } from './pictureFile';

const size = 256;

/** Every pixel has the red, green, blue and alpha that are given for its place from 0 to 1. */
function painted(colorAt: (x: number, y: number) => number[]) {
  const data = Buffer.alloc(size * size * 4);
  for (let i = 0; i < size * size; i++) {
    const color = colorAt((i % size) / size, Math.floor(i / size) / size);
    data.set(color.map(Math.round), i * 4);
  }
  return { width: size, height: size, data };
}

const glow = painted((x, y) => [
  255,
  220,
  120,
  255 * Math.max(0, 1 - Math.hypot(x - 0.5, y - 0.5) * 2),
]);
const tapestry = painted((x, y) => {
  const [u, v] = [Math.floor(x * 8) / 8, Math.floor(y * 8) / 8];
  return [255 * u, 255 * v, 255 * ((x * 8) % 1), 55 + 200 * ((y * 8) % 1)];
});

test('a picture is written in the form that keeps its look', async () => {
  const look = async (name: string, picture: typeof glow) => {
    const file = await pictureFile(name, picture);
    const seen = await sharp(file.data).ensureAlpha().raw().toBuffer();
    return [file.name, differenceOf(picture.data, seen, size, size) < 10];
  };
  expect(await look('glow', glow)).toEqual(['glow.png', true]);
  expect(await look('tapestry', tapestry)).toEqual(['tapestry.webp', true]);
  expect(await look('tapestry.png', tapestry)).toEqual(['tapestry.png', true]);
});

test('a wrong tone is a difference, a pattern of the right one is none', () => {
  const plain = painted(() => [100, 100, 100, 255]);
  const pattern = painted((x, y) => [100 + (((x + y) * size) % 2 ? 12 : -12), 100, 100, 255]);
  const pale = painted((x) => [100, 100, x < 0.9 ? 100 : 120, 255]);
  expect(differenceOf(plain.data, pattern.data, size, size)).toBe(0);
  expect(differenceOf(plain.data, pale.data, size, size)).toBe(20);
});
