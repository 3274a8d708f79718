/*
 * Packs 120 rectangles of fixed, varied sizes and counts how often each cell of the atlas is
 * covered.
 */
import { expect, test } from 'vitest';
import { arrange, type Size } from './arrange';

test('pictures of an atlas stay inside it and never overlap', () => {
  const sizes: Size[] = Array.from({ length: 120 }, (_, i) => ({
    width: 5 + ((i * 37) % 90),
    height: 4 + ((i * 53) % 70),
  }));
  const { width, height, places } = arrange(sizes, 256);
  const taken = new Uint8Array(width * height);
  sizes.forEach((size, index) => {
    const { x, y } = places[index]!;
    // A column past the right edge would count as a cell of the next row, so the width is checked
    // before the cells are marked.
    expect(x + size.width).toBeLessThanOrEqual(width);
    for (let row = y; row < y + size.height; row++) {
      for (let column = x; column < x + size.width; column++) taken[row * width + column]!++;
    }
  });
  expect(taken.some((times) => times > 1)).toBe(false);
  const area = sizes.reduce((sum, size) => sum + size.width * size.height, 0);
  expect(area / (width * height)).toBeGreaterThan(0.7);
});
