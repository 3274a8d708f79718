/*
 * Paints the grounds of delivery orders, the evening street and the small marks that go with them.
 * The grounds differ only in colour and dish, both read from a table whose position stands for the
 * quality. Ground and street follow one scheme: a rounded clip holds the scene, and a bronze rim
 * is laid over it afterwards.
 */
import { tint } from '../color';
import { glyph, relief } from '../icons';
import { caption } from '../lettering';
import { type Picture, picture } from '../Picture';
import { across, blur, down, round, shadow } from '../paint';
import { ridge } from '../scenery/land';
import { bronzeRim, palette } from '../theme';

/** Grounds of the orders by their quality, each with a dish of its kind. */
const dishes = [
  { color: '#4f8f68', dish: 'dumpling-bao' },
  { color: '#4a74b8', dish: 'noodles' },
  { color: '#8a55b0', dish: 'hot-meal' },
  { color: '#c07a2e', dish: 'fish-cooked' },
  { color: '#c23a34', dish: 'camp-cooking-pot' },
  { color: '#e0a02a', dish: 'meal' },
];

/** Meals that heroes deliver. */
export function takeawayPictures(): Picture[] {
  // Quality 0 is falsy and adds no digit, so the first ground is tx_di.png and the next ones are
  // tx_di1.png to tx_di5.png.
  return [
    ...dishes.map(({ color, dish }, quality) =>
      picture(`tx_di${quality || ''}.png`, 678, 152, ground(color, dish)),
    ),
    picture('street.png', 690, 168, street()),
    picture('bike.png', 52, 52, relief('running-ninja', 4, 4, 44, '#f6d980')),
    picture('finish.png', 132, 60, delivered()),
  ];
}

/**
 * The dish reaches from -10 to 160, beyond the card on both sides, so the clip is what trims it.
 * The rim stands outside the clipped group and keeps its full width.
 */
const ground = (color: string, dish: string) =>
  `<clipPath id="card"><rect x="2" y="2" width="674" height="146" rx="14"/></clipPath>` +
  `<g clip-path="url(#card)"><rect width="678" height="152" fill="${palette.night}"/>` +
  `<rect width="678" height="152" fill="${across(tint(color, -0.74), tint(color, -0.6), tint(color, -0.35))}"/>` +
  `<g opacity=".22">${glyph(dish, 500, -10, 170, tint(color, 0.5))}</g></g>` +
  bronzeRim(1, 1, 676, 148, 14, 3);

/** A town in the evening, through which somebody runs with a bowl. */
function street(): string {
  const range = (seed: number, top: number, color: string) =>
    ridge({ seed, width: 690, top, foot: 168, color, haze: '#f0a050', peak: 44, steep: 0.3 });
  // Odd lamps hang 12 lower than even ones. Subtracting 26, half of the lantern's 52, centres it
  // on its glow, which is written first and so shines from behind. The wide gap from 176 to 508
  // leaves room for the bowl at 295 to 395.
  const lamps = [70, 176, 508, 626].map(
    (x, index) =>
      `<circle cx="${x}" cy="${44 + 12 * (index % 2)}" r="34" fill="${round('#ffd98a', '#ffb04a55 45%', '#ffb04a00')}"/>` +
      relief('asian-lantern', x - 26, 12 + 12 * (index % 2), 52, '#e0503a'),
  );
  // The blurred darkness is painted over hills, lamps and bowl to sink the foot of the scene. It
  // runs to 172, past the clip's end at 164, so that its soft lower edge stays out of sight.
  return (
    `<clipPath id="card"><rect x="2" y="2" width="686" height="162" rx="12"/></clipPath><g clip-path="url(#card)">` +
    `<rect width="690" height="168" fill="${down('#2a2048', '#8a3a4a 60%', '#f0a050')}"/>` +
    `${range(3, 84, '#3a2038')}${lamps.join('')}${relief('hot-meal', 295, 14, 100, '#f0c070')}` +
    `<rect y="112" width="690" height="60" fill="${palette.nightDeep}" opacity=".5" filter="${blur(12)}"/></g>` +
    bronzeRim(1, 1, 688, 164, 12, 3)
  );
}

/**
 * Only the rectangle has the shadow filter; the words turn with it about 66 30, the middle of the
 * picture.
 */
const delivered = () =>
  `<g transform="rotate(-8 66 30)"><rect x="8" y="9" width="116" height="42" rx="6" fill="#fff3d6e8" stroke="#2f8a5a" stroke-width="4" filter="${shadow(2, 2)}"/>${caption('已送达', 66, 41, 28, '#2f8a5a')}</g>`;
