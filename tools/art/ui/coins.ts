/*
 * Draws currencies from a size alone, so that one function serves marks and larger items alike.
 * `coins` maps a kind to its drawing function, and `coinMarks` looks the kinds up there to make
 * the marks of 44. Measures are fractions of the size or lie in a scaled group, so proportions and
 * outlines hold at each size.
 */
import { tint } from '../color';
import { relief } from '../icons';
import { type Picture, picture } from '../Picture';
import { ball, down, emboss, shadow } from '../paint';
import { palette } from '../theme';

/** Currencies, drawn once and used in two sizes: beside numbers, and as items. */
export const coins: Record<string, (size: number) => string> = {
  gold: coin,
  ingot,
  merit: (size) => relief('laurels-trophy', size * 0.04, size * 0.04, size * 0.92, '#dba24a'),
  pill: (size) => pill(size, '#e0503a'),
};

export function coinMarks(): Picture[] {
  // File names on the left, keys of `coins` on the right. A value that is no key there would pass
  // the type check because of the `!` and throw when called.
  const names = { jinbi: 'gold', yuanbao: 'ingot', gongxun: 'merit', shengjidan: 'pill' };
  return Object.entries(names).map(([file, kind]) =>
    picture(`${file}.png`, 44, 44, coins[kind]!(44)),
  );
}

/** A round coin with a square hole. */
function coin(size: number): string {
  const c = size / 2;
  const hole = size * 0.2;
  // The arc stops 0.01 short of its start, because SVG draws nothing for an arc whose two ends
  // coincide. The square is a second subpath, which the even-odd rule below turns into a hole.
  const disc =
    `M${c} ${size * 0.06}A${size * 0.44} ${size * 0.44} 0 1 1 ${c - 0.01} ${size * 0.06}Z` +
    `M${c - hole / 2} ${c - hole / 2}V${c + hole / 2}H${c + hole / 2}V${c - hole / 2}Z`;
  return (
    `<g filter="${shadow(size / 30, size / 40, palette.nightDeep, 0.6)}">` +
    `<path fill-rule="evenodd" d="${disc}" fill="${down('#fff0a8', '#efb738', '#a8691c')}" stroke="${palette.nightDeep}" stroke-width="${size / 26}" filter="${emboss(size / 30, 0.6, 0.35)}"/></g>` +
    `<circle cx="${c}" cy="${c}" r="${size * 0.345}" fill="none" stroke="#8f5716" stroke-width="${size / 34}"/>` +
    `<rect x="${c - hole * 0.78}" y="${c - hole * 0.78}" width="${hole * 1.56}" height="${hole * 1.56}" fill="none" stroke="#8f5716" stroke-width="${size / 34}"/>`
  );
}

/** A boat-shaped gold ingot. */
function ingot(size: number): string {
  // The shape is laid out in a square of 100 and scaled: at size 44 the factor is 0.44 and the
  // outline of 4 becomes 1.76.
  const s = size / 100;
  return (
    `<g transform="scale(${s})" stroke="${palette.nightDeep}" stroke-width="4" stroke-linejoin="round" filter="${shadow(3, 3, palette.nightDeep, 0.6)}">` +
    `<path d="M4 36C14 44 24 48 32 48H68C76 48 86 44 96 36C96 62 84 84 66 86H34C16 84 4 62 4 36Z" fill="${down('#ffe88c', '#f0b132', '#a5621a')}"/>` +
    `<path d="M22 46C24 22 76 22 78 46C72 56 28 56 22 46Z" fill="${ball('#fffbe0', '#ffd95e 50%', '#d18f22')}"/>` +
    '<path d="M16 56C20 68 30 76 40 77" fill="none" stroke="#fff6c4" stroke-width="4" stroke-linecap="round"/></g>'
  );
}

/** So many ingots, heaped in rows that grow shorter upwards. */
export function ingotPile(size: number, count: number): string {
  // The smallest n for which n + (n - 1) + ... + 1 holds `count`: for 4 it gives ceil(2.37) = 3,
  // for 6 exactly 3. With a count of 0 no row is made and the result is an empty string.
  const widest = Math.ceil((Math.sqrt(8 * count + 1) - 1) / 2);
  const one = size / (0.5 + 0.62 * widest);
  const rows: number[] = [];
  // Fills from the bottom, each row one place shorter, and the last takes what is left: 5 becomes
  // 3 and 2, 4 becomes 3 and 1.
  for (let left = count, row = widest; left > 0; left -= row, row--) rows.push(Math.min(row, left));
  const height = one * (0.7 + 0.36 * (rows.length - 1));
  return rows
    .flatMap((row, level) =>
      Array.from({ length: row }, (_, place) => {
        const x = size / 2 + (place - (row - 1) / 2) * one * 0.62 - one / 2;
        // An ingot's foot lies at 0.86 of its square, so the lowest row stands on the lower edge
        // of the centred heap, and each level rises by 0.36. Lower rows are drawn first, so upper
        // ones overlap them.
        const y = (size + height) / 2 - one * (0.86 + 0.36 * level);
        return `<g transform="translate(${x} ${y})">${ingot(one)}</g>`;
      }),
    )
    .join('');
}

/** A round elixir with a gold band. */
export function pill(size: number, color: string): string {
  const c = size / 2;
  // The bead sits at 0.67 because that is the lowest point of the band, halfway between its ends
  // at 0.56 and its control point at 0.78.
  return (
    `<circle cx="${c}" cy="${c}" r="${size * 0.38}" fill="${ball(tint(color, 0.7), `${color} 45%`, tint(color, -0.55))}" stroke="${palette.nightDeep}" stroke-width="${size / 26}" filter="${shadow(size / 30, size / 30)}"/>` +
    `<path d="M${size * 0.15} ${size * 0.56}Q${c} ${size * 0.78} ${size * 0.85} ${size * 0.56}" fill="none" stroke="#ffd98a" stroke-width="${size / 18}"/>` +
    `<circle cx="${c}" cy="${size * 0.67}" r="${size * 0.07}" fill="#fff3c4" stroke="${palette.nightDeep}" stroke-width="${size / 40}"/>`
  );
}
