/*
 * Paints a shaft of light over an altar between mountains as one SVG string. The heights of light,
 * signs, mist, altar and floor are all counted from the constant relic, so they move together when
 * it changes. The order of the strings is the depth: ridges, light, signs, altar, then the dark
 * floor from y 728 down and a shade over the whole.
 */
import { blur, down, round } from '../paint';
import { palette } from '../theme';
import { mist, ridge } from './land';

/** Where the relic floats, in the middle of the width. */
const relic = 478;

/** A cave of clouds high in the mountains: light falls on the altar where the relics float. */
export function relicAltar(): string {
  const width = 750;
  // What both ridges have in common; the second one overrides colour and haze after the spread.
  const far = { width, foot: 900, color: '#1d2f4a', haze: '#5f8fa0', peak: 170 };
  return [
    `<rect width="${width}" height="1625" fill="${down('#0a1526', '#1b3a52 22%', '#4f8a92 40%', '#c9b98a 52%')}"/>`,
    ridge({ ...far, seed: 17, top: 420, steep: 0.95 }),
    ridge({ ...far, seed: 29, top: 560, color: '#12233a', haze: '#3f6f80', steep: 0.7 }),
    `<path d="M320 ${relic + 150}L230-20H520L430 ${relic + 150}Z" fill="${down('#fff6d000', '#fff0b455 55%', '#fff6d8cc')}" filter="${blur(14)}"/>`,
    `<circle cx="375" cy="${relic}" r="230" fill="${round('#ffe9a8aa', '#ffc45a44 50%', '#ffc45a00')}"/>`,
    signs(),
    mist(width, relic + 190, 60, '#cfe6e0', 0.6, 4),
    altar(),
    `<rect y="${relic + 250}" width="${width}" height="1000" fill="${down('#16283c', '#0c1626 30%', '#070c16')}"/>`,
    `<rect width="${width}" height="1625" fill="${round('#0a152600 55%', '#060b16bb')}"/>`,
  ].join('');
}

/** The eight signs in a ring of light around the relic. */
function signs(): string {
  const line = (y: number, broken: number) =>
    broken
      ? `<path d="M-26 ${y}H-5M5 ${y}H26" stroke="#fff0c0" stroke-width="6"/>`
      : `<path d="M-26 ${y}H26" stroke="#fff0c0" stroke-width="6"/>`;
  // The three lowest bits of index choose the broken lines, the outermost line taking bit 0. Index
  // 5 is 101 in binary: outer and inner line are broken, the middle one is whole. Each sign is
  // then turned by 45 degrees more than the last.
  const all = Array.from({ length: 8 }, (_, index) => {
    const lines = [0, 1, 2].map((place) => line(-198 + 13 * place, (index >> place) & 1));
    return `<g transform="rotate(${index * 45})">${lines.join('')}</g>`;
  });
  const ring = (r: number, thick: number) =>
    `<circle r="${r}" fill="none" stroke="#fff0c0" stroke-width="${thick}"/>`;
  return `<g transform="translate(375 ${relic})" opacity=".42">${ring(212, 3)}${ring(154, 2)}${all.join('')}</g>`;
}

/** Round steps of stone, wider and wider. */
function altar(): string {
  const top = relic + 148;
  const step = (index: number) => {
    // Index 0 is the top step with a reach of 150 at y 626; index 3 reaches 336 at y 734 and still
    // fits the width of 750.
    const reach = 150 + 62 * index;
    const y = top + 36 * index;
    const thick = `M${375 - reach} ${y}V${y + 34}A${reach} ${reach * 0.2} 0 0 0 ${375 + reach} ${y + 34}V${y}Z`;
    return (
      `<path d="${thick}" fill="${down('#6f6a62', '#2c2a34')}" stroke="${palette.nightDeep}" stroke-width="3"/>` +
      `<ellipse cx="375" cy="${y}" rx="${reach}" ry="${reach * 0.2}" fill="${down('#d9cba8', '#8a7c68')}" stroke="#f0dca8" stroke-width="2"/>`
    );
  };
  // From the lowest step up, because each step has to cover the back of the wider one below it.
  return (
    [3, 2, 1, 0].map(step).join('') +
    `<ellipse cx="375" cy="${top}" rx="104" ry="20" fill="${round('#fff6d0', '#ffd97888 60%', '#ffd97800')}"/>`
  );
}
