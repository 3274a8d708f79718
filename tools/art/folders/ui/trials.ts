/*
 * Draws the tall backgrounds of the tower and the endless trial, each a landscape from vista with
 * stars laid over it.
 */
import { picture } from '../../Picture';
import { randomFrom } from '../../random';
import { vista } from '../../scenery/vista';

function stars(seed: number, count: number): string {
  const random = randomFrom(seed);
  // Stars keep to the upper 700 of 1625. Each takes four numbers in a fixed order, so one more
  // call would change the stars after it. Four times 0.5 gives a star at (375, 350) with radius
  // 1.5 and opacity 0.65.
  const one = () =>
    `<circle cx="${(random() * 750).toFixed()}" cy="${(random() * 700).toFixed()}" r="${(0.6 + random() * 1.8).toFixed(1)}" opacity="${(0.3 + random() * 0.7).toFixed(2)}"/>`;
  return `<g fill="#fff6dc">${Array.from({ length: count }, one).join('')}</g>`;
}

/** Behind the trials, as high as the highest screens. */
export function pictures() {
  const [width, height] = [750, 1625];
  return [
    picture(
      'bg_tower.jpg',
      width,
      height,
      vista(width, height, {
        sky: ['#141a3a', '#3a4a7a', '#b8a0b0'],
        mountain: '#3a4468',
        light: '#fff2d0',
        steep: 0.9,
        seed: 3,
      }) + stars(5, 90),
    ),
    picture(
      'bg_endless.jpg',
      width,
      height,
      vista(width, height, {
        sky: ['#1a1038', '#4a2f78', '#b088c8'],
        mountain: '#3a2860',
        light: '#f4e0ff',
        steep: 1,
        seed: 12,
      }) + stars(9, 140),
    ),
  ];
}
