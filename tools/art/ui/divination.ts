/*
 * Draws five portraits in two states each, then an arrow, a ringed slot and two dashed places. A
 * row of `diviners` is completed from `somebody`, turned into a figure by `bust`, and framed twice
 * by `medal`, once dark and once shining. The position of a row gives the number in its file
 * names, so reordering the table changes which face a file shows.
 */
import { mix, tint } from '../color';
import type { CastRow } from '../figure/looks';
import { bust } from '../figure/parts';
import { type Picture, picture } from '../Picture';
import { ball, blur, down, emboss, round, shadow } from '../paint';
import { randomFrom } from '../random';
import { materials, palette } from '../theme';

/**
 * Its keys are also what the type of `diviners` leaves out. A key added here is therefore no
 * longer asked of the rows, and its value here serves for all five.
 */
const somebody = { id: '', name: '', camp: '', job: '', size: 1, weapon: 'none', cloak: '' };

/** Those who read the stars, from a boy to an immortal, with the light of each. */
const diviners: readonly [light: string, look: Omit<CastRow, keyof typeof somebody>][] = [
  [
    '#7fb8a0',
    {
      sex: 'male',
      skin: '#fbdcc2',
      hair: '#2c2530',
      robe: '#5f9a86',
      under: '#f6ead4',
      trim: '#e3c58a',
      hairStyle: 'buns',
      headDress: 'none',
      outfit: 'jacket',
      mood: 'merry',
      beard: 'none',
    },
  ],
  [
    '#7f9fd8',
    {
      sex: 'male',
      skin: '#ecc39c',
      hair: '#3a3034',
      robe: '#41608f',
      under: '#e9e2cf',
      trim: '#c9a25a',
      hairStyle: 'topknot',
      headDress: 'scholar',
      outfit: 'robe',
      mood: 'calm',
      beard: 'short',
    },
  ],
  [
    '#b48ae0',
    {
      sex: 'female',
      skin: '#fde6d4',
      hair: '#2a2140',
      robe: '#7a52a8',
      under: '#f4e8fa',
      trim: '#e8c878',
      hairStyle: 'high',
      headDress: 'phoenix',
      outfit: 'gown',
      mood: 'calm',
      beard: 'none',
    },
  ],
  [
    '#e8b45a',
    {
      sex: 'male',
      skin: '#e8bd94',
      hair: '#eceae4',
      robe: '#a8702c',
      under: '#fbefd2',
      trim: '#7a2018',
      hairStyle: 'topknot',
      headDress: 'pin',
      outfit: 'robe',
      mood: 'merry',
      beard: 'long',
    },
  ],
  [
    '#f07a5a',
    {
      sex: 'male',
      skin: '#f6dcc4',
      hair: '#ffffff',
      robe: '#f4ead8',
      under: '#c8402f',
      trim: '#e3a83c',
      hairStyle: 'loose',
      headDress: 'crown',
      outfit: 'robe',
      mood: 'stern',
      beard: 'long',
    },
  ],
];

export function divination(): Picture[] {
  return [
    ...diviners.flatMap(([light, look], index) => {
      // One figure serves both states, so the two files differ in light alone. The cast would also
      // hide a field missing from both halves of the merge.
      const who = bust({ ...somebody, ...look } as CastRow);
      return [
        picture(`diviner${index}.png`, 128, 128, medal(who, light, false)),
        picture(`diviner${index}_1.png`, 128, 128, medal(who, light, true)),
      ];
    }),
    picture('next.png', 30, 30, next()),
    picture('slot.png', 100, 100, slot()),
    picture('place.png', 92, 92, place('#8c6a45')),
    picture('hollow.png', 92, 92, place('#cbb6ff')),
  ];
}

/** A portrait before the night; whoever is called shines, the others stand in the dark. */
function medal(who: string, light: string, called: boolean): string {
  // The called one has a light centre that darkens outwards; the others have their colour mixed
  // into night first.
  const sky = called
    ? round(tint(light, 0.55), light, tint(light, -0.6))
    : round(mix(light, '#2a2440', 0.55), '#1b1730');
  const rim = called ? materials.bronze : down('#8d7a5c', '#4a3a2c');
  // The figure's origin lies at y 196, below the picture. At scale .6 the round window from 18 to
  // 110 shows figure heights from about -297 to -143. The dark veil is inside the clipped group
  // and after the figure, so it dims face and sky but leaves the rim as it is.
  return (
    (called
      ? `<circle cx="64" cy="64" r="62" fill="${round('#fff3c400 70%', '#ffe08acc 84%', '#ffd97800')}"/>`
      : '') +
    `<circle cx="64" cy="64" r="53" fill="${palette.nightDeep}" filter="${shadow(2, 3)}"/>` +
    `<circle cx="64" cy="64" r="51.5" fill="${rim}" filter="${emboss(1.5, 0.4, 0.3)}"/>` +
    `<clipPath id="within"><circle cx="64" cy="64" r="46"/></clipPath>` +
    `<g clip-path="url(#within)"><rect x="14" y="14" width="100" height="100" fill="${sky}"/>` +
    `<g transform="translate(62 196) scale(.6)">${who}</g>` +
    (called ? '' : '<rect x="14" y="14" width="100" height="100" fill="#120e24" opacity=".42"/>') +
    `</g><circle cx="64" cy="64" r="46" fill="none" stroke="${palette.nightDeep}" stroke-width="2"/>`
  );
}

/**
 * One path is stroked twice, 7 wide and then 3.4, which leaves a dark edge of 1.8 on both sides.
 */
function next(): string {
  const arrow = 'M6 5L17 15L6 25M14 5L25 15L14 25';
  return (
    `<g fill="none" stroke-linecap="round" stroke-linejoin="round">` +
    `<path d="${arrow}" stroke="${palette.nightDeep}" stroke-width="7" opacity=".7"/>` +
    `<path d="${arrow}" stroke="#f6dc9a" stroke-width="3.4"/></g>`
  );
}

/** An empty piece of the sky in a ring. */
function slot(): string {
  const random = randomFrom(5);
  const stars = Array.from({ length: 9 }, () => {
    // A distance of 8 to 36 keeps the middle free, and even a star of radius 1.7 ends at 37.7,
    // within the disc of 40. Draws of 0.25 and 0.5 give a quarter turn and 22, hence the point
    // 50,72.
    const [angle, way] = [random() * Math.PI * 2, 8 + random() * 28];
    const [x, y] = [50 + Math.cos(angle) * way, 50 + Math.sin(angle) * way];
    return `<circle cx="${x}" cy="${y}" r="${0.7 + random()}"/>`;
  });
  return (
    `<circle cx="50" cy="50" r="47" fill="${palette.nightDeep}" filter="${shadow(2, 2)}"/>` +
    `<circle cx="50" cy="50" r="45.5" fill="${materials.bronze}" filter="${emboss(1.4, 0.4, 0.3)}"/>` +
    `<circle cx="50" cy="50" r="40" fill="${ball('#3b3566', '#1d1938 60%', '#0d0b1c')}" stroke="${palette.nightDeep}" stroke-width="1.6"/>` +
    `<g fill="#dfe4ff" opacity=".8">${stars.join('')}</g>`
  );
}

/** Where a fortune can lie. */
function place(color: string): string {
  // Two hex digits are appended to the colour as its opacity, 55 being a third. The colour must
  // thus be written as # and six digits; a short form or a name would give an invalid value.
  return (
    `<circle cx="46" cy="46" r="37" fill="${color}22" stroke="${color}55" stroke-width="1.6" stroke-dasharray="5 4"/>` +
    `<circle cx="46" cy="46" r="30" fill="${color}18" filter="${blur(3)}"/>`
  );
}
