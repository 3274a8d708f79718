/*
 * Draws one emblem per tier as SVG text on a 240 by 240 ground and issues it twice, at full size
 * and shrunk to 72. A row of the table gives sign, field colour and metal, while its place gives
 * the number in the file names and the count of feathers. So a row put in between renames all
 * later emblems and may change their wings.
 */
import { tint } from './color';
import { relief } from './icons';
import { type Picture, picture } from './Picture';
import { across, blur, down, emboss, shadow } from './paint';
import { palette } from './theme';

interface Tier {
  sign: string;
  /** Of the field, and of its rim. */
  color: string;
  metal: string;
}

/** By their ids, from 1 on: the later the nobler. */
const tiers: readonly Tier[] = [
  { sign: 'bamboo', color: '#6b7f4a', metal: '#a08a63' },
  { sign: 'mailed-fist', color: '#5f6f78', metal: '#a9a39a' },
  { sign: 'katana', color: '#3f7a6c', metal: '#b98c5a' },
  { sign: 'crossed-swords', color: '#37688f', metal: '#c79a5a' },
  { sign: 'winged-sword', color: '#4f57a6', metal: '#d3d7de' },
  { sign: 'mountaintop', color: '#7348a0', metal: '#dfe3ea' },
  { sign: 'temple-gate', color: '#9a3d86', metal: '#f0c45c' },
  { sign: 'flying-flag', color: '#b43a2c', metal: '#f3c85f' },
  { sign: 'tiger-head', color: '#c2571d', metal: '#f8d573' },
  { sign: 'dragon-head', color: '#8f1f1a', metal: '#ffe38a' },
];

const shield = 'M120 14L206 46V122Q206 188 120 228Q34 188 34 122V46Z';

/** The emblems of the tiers, for rows of lists and for the window that is about them. */
export function tierEmblems(): Picture[] {
  return tiers.flatMap((tier, index) => [
    picture(`tier_${index + 1}.png`, 72, 72, scaled(emblem(tier, index), 72)),
    picture(`tier_${index + 1}_big.png`, 240, 240, emblem(tier, index)),
  ]);
}

/**
 * Scales the finished drawing as a whole, here by 72 / 240 = 0.3, so line widths shrink with it:
 * the rim's stroke of 4 becomes 1.2.
 */
const scaled = (content: string, size: number) =>
  `<g transform="scale(${size / 240})">${content}</g>`;

function emblem({ sign, color, metal }: Tier, rank: number): string {
  const rim = down(tint(metal, 0.55), metal, tint(metal, -0.45));
  // Painted from back to front; the wings come before the shield so that it hides their roots.
  // `rank` counts from 0: ranks 0 to 2 get no feathers, 3 to 5 one on each side, 6 to 8 two, and 9
  // three. The field is the same outline at .84 about the middle (120, 120), which leaves the
  // metal showing around it.
  return (
    `<path d="${shield}" fill="${tint(color, 0.4)}" opacity=".55" filter="${blur(7)}"/>` +
    wings(metal, Math.floor(rank / 3)) +
    `<path d="${shield}" fill="${rim}" stroke="${palette.nightDeep}" stroke-width="4" filter="${shadow(4, 4, palette.nightDeep, 0.55)}"/>` +
    `<path d="${shield}" transform="translate(120 120) scale(.84) translate(-120 -120)" fill="${across(tint(color, -0.35), color, tint(color, -0.35))}" stroke="${tint(metal, -0.5)}" stroke-width="3" filter="${emboss(2, 0.35, 0.4)}"/>` +
    relief(sign, 64, 60, 112, tint(metal, 0.15))
  );
}

/** Feathers behind the shield: none for beginners, three on each side for the best. */
function wings(metal: string, count: number): string {
  const feathers = Array.from({ length: count }, (_, index) => {
    // The upper roots lie at 60, 94 and 128; each tip is at x = 2, 22 above its root.
    const y = 60 + 34 * index;
    return `<path d="M60 ${y + 34}Q18 ${y + 26} 2 ${y - 22}Q30 ${y - 4} 60 ${y}Z"/>`;
  }).join('');
  const style = `fill="${down(tint(metal, 0.4), metal, tint(metal, -0.3))}" stroke="${palette.nightDeep}" stroke-width="3"`;
  return `<g ${style}>${feathers}<g transform="translate(240 0) scale(-1 1)">${feathers}</g></g>`;
}
