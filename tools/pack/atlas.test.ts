import sharp from 'sharp';
import { expect, test } from 'vitest';
import { type NamedPixels, packAtlas } from './atlas';

/** A picture that is transparent but for a filled rectangle. */
function picture(name: string, size: number, [x, y, w, h]: number[], color: number[]): NamedPixels {
  const data = Buffer.alloc(size * size * 4);
  for (let row = y!; row < y! + h!; row++) {
    for (let column = x!; column < x! + w!; column++) {
      data.set([...color, 255], (row * size + column) * 4);
    }
  }
  return { name, width: size, height: size, data };
}

test('each frame tells where its pixels are and where they belong', async () => {
  const red = picture('b.png', 20, [3, 5, 10, 8], [255, 0, 0]);
  const blue = picture('a.png', 30, [0, 0, 30, 30], [0, 0, 255]);
  const { data, image } = await packAtlas('x', 'ui/x/', [red, blue]);
  expect(data.frames.map((frame) => frame.name)).toEqual(['b.png', 'a.png']);
  expect(data.frames[0]).toMatchObject({
    w: 10,
    h: 8,
    sourceW: 20,
    sourceH: 20,
    offsetX: 3,
    offsetY: 5,
  });
  for (const [index, color] of [
    [255, 0, 0, 255],
    [0, 0, 255, 255],
  ].entries()) {
    const { x, y, w, h } = data.frames[index]!;
    const cut = sharp(image.data).extract({ left: x, top: y, width: w, height: h });
    const pixels = [...(await cut.ensureAlpha().raw().toBuffer())];
    expect(pixels).toEqual(Array.from({ length: w * h }, () => color).flat());
  }
});
