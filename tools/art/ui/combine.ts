import { tint } from '../color';
import { glyph } from '../icons';
import { caption } from '../lettering';
import { type Picture, picture } from '../Picture';
import { down, emboss, round, shadow, sunk } from '../paint';
import { box, materials, palette } from '../theme';

/** How much a skill of a rune is worth, the best first. */
const worths = [
  ['神', '#d03a2a'],
  ['珍', '#c4812c'],
  ['良', '#7d56b0'],
  ['凡', '#5b7a94'],
] as const;

/** What the workshop's pages are made of. */
export function combinePieces(): Picture[] {
  return [
    ...worths.map(([word, color], index) =>
      picture(`img_pinzhi${index + 1}.png`, 44, 40, cornerMark(word, color)),
    ),
    picture('forge_circle.png', 560, 560, forgeCircle()),
  ];
}

function cornerMark(word: string, color: string): string {
  return (
    `<g filter="${shadow(1, 1.5, palette.nightDeep, 0.5)}">${box(3, 2, 36, 32, 7, `fill="${palette.nightDeep}"`)}</g>` +
    box(
      4.5,
      3.5,
      33,
      29,
      6,
      `fill="${down(tint(color, 0.4), color, tint(color, -0.3))}" filter="${emboss(1.2, 0.3, 0.3)}"`,
    ) +
    caption(word, 21, 26, 21, palette.cream)
  );
}

/** A bronze circle with the eight signs: the runes lie on its rim, what becomes of them in its middle. */
function forgeCircle(): string {
  const c = 280;
  const circle = (r: number, attributes: string) =>
    `<circle cx="${c}" cy="${c}" r="${r}" ${attributes}/>`;
  const signs = Array.from({ length: 8 }, (_, index) => {
    const lines = [0, 1, 2].map((line) => signLine(150 + line * 12, (index >> line) & 1));
    return `<g transform="rotate(${index * 45} ${c} ${c})">${lines.join('')}</g>`;
  });
  return (
    circle(272, `fill="${palette.nightDeep}" filter="${shadow(3, 4, palette.nightDeep, 0.5)}"`) +
    circle(269, `fill="${materials.bronze}"`) +
    `<g filter="${sunk(3, 6, 0.6)}">${circle(258, `fill="${round('#6b3a26', '#3d1d15 60%', palette.nightDeep)}"`)}</g>` +
    circle(210, `fill="none" stroke="${palette.bronzeDark}" stroke-width="2"`) +
    circle(132, `fill="none" stroke="${palette.bronze}" stroke-width="2.5"`) +
    signs.join('') +
    circle(126, `fill="${round('#e0843caa', '#a03a1c66 55%', '#a03a1c00')}"`) +
    `<g opacity="0.35">${glyph('yin-yang', c - 105, c - 105, 210, palette.bronzeLight)}</g>`
  );
}

/** A line of a sign: whole, or broken in the middle. */
function signLine(distance: number, broken: number): string {
  const y = 280 - distance;
  const bar = (x: number, width: number) =>
    `<rect x="${x}" y="${y}" width="${width}" height="7" rx="1.5" fill="${palette.bronze}" opacity="0.8"/>`;
  return broken ? bar(252, 24) + bar(284, 24) : bar(252, 56);
}
