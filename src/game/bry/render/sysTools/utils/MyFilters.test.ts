/*
 * Checks which filter setters replace a target's list and which extend it, then follows one pulse
 * of the timed glow from start to removal.
 */
import { expect, test } from 'vitest';
import { Box, create, frameLoop, type GlowFilter } from '#engine';
import { MyFilters } from './MyFilters';

test('filters take the place of others or stand beside them', () => {
  const box = create(Box);
  const bright = MyFilters.getBrightnessFilter();
  MyFilters.setGreyMatrix(null);
  box.filters = [bright];
  MyFilters.addOrangeGlowFilter(box);
  expect(box.filters).toHaveLength(2);
  expect(box.filters![0]).toBe(MyFilters.getBrightnessFilter());
  MyFilters.setGreyMatrix(box);
  expect(box.filters).toHaveLength(1);
  // Grey filters are separate objects, unlike the shared brightness filter above.
  expect(MyFilters.getGreyMatrix()).not.toBe(MyFilters.getGreyMatrix());
});

test('a glow grows and fades every two seconds', () => {
  const box = create(Box);
  MyFilters.kqGlow(box, '#ffffff', 10, 0, 0, 1);
  const blurs: (number | undefined)[] = [];
  for (let frame = 1; frame <= 210; frame++) {
    frameLoop.step(10);
    if (frame <= 200 && frame % 50 === 0)
      blurs.push((box.filters?.[0] as GlowFilter | undefined)?.blur);
  }
  // With a peak of 10, the blur is 5 at 500 ms, 10 at 1000, 5 at 1500 and 0 at 2000. Removal needs
  // more than 2000 ms, hence the ten extra frames.
  expect(blurs.map((blur) => blur && Math.round(blur))).toEqual([5, 10, 5, 0]);
  expect(box.filters).toBeNull();
});
