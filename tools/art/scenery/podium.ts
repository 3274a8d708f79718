/*
 * Draws a hall with three drums, one for each of the first three places, as an SVG string. The
 * steps table drives both the beams of light and the drums, so a beam ends on its drum when the
 * numbers change. Wall, curtains and light are laid down first, then the drums, then the floor and
 * the frame.
 */
import { lettering } from '../lettering';
import { across, blur, down, round } from '../paint';
import { palette } from '../theme';

const [width, height] = [700, 940];

/** The steps of the first three: middle, height of the top and half the width. */
const steps = [
  { x: 130, top: 520, half: 112, place: '贰', light: '#b9c4cf' },
  { x: 570, top: 550, half: 112, place: '叁', light: '#c9814a' },
  { x: 350, top: 450, half: 124, place: '壹', light: '#f0b53c' },
];

/**
 * The floor line: curtains and drums end here and the floor begins here, so they move together.
 */
const foot = 712;

/** A hall at night in which light falls on the three best. */
export function podium(): string {
  // Later strings cover earlier ones. The middle drum is last in steps because it overlaps its
  // neighbours: it starts at x 226, while the left one reaches 242.
  return [
    `<rect width="${width}" height="${height}" fill="${down('#1a0c12', '#54181a 38%', '#8a3a24 62%', '#2a0f10 76%')}"/>`,
    curtains(),
    rays(),
    steps.map(step).join(''),
    `<rect y="${foot}" width="${width}" height="${height - foot}" fill="${down('#33120f', '#1c0a0a')}"/>`,
    `<rect y="${foot}" width="${width}" height="5" fill="${across('#6a4520', '#f0c878', '#6a4520')}"/>`,
    `<rect x="3" y="3" width="${width - 6}" height="${height - 6}" fill="none" stroke="${palette.bronze}" stroke-width="4"/>`,
  ].join('');
}

function curtains(): string {
  const fold = (x: number) =>
    `<path d="M${x} 0Q${x + 26} 300 ${x} ${foot}H${x + 34}Q${x + 52} 300 ${x + 34} 0Z" fill="${across('#4a100f', '#a8302a', '#4a100f')}"/>`;
  // Folds are 34 wide but 32 apart, so no gap shows between them.
  const left = [-10, 22, 54].map(fold).join('');
  const garland = `<path d="M0 0H${width}V60Q525 130 350 66Q175 130 0 60Z" fill="${down('#7a1c18', '#b8402c')}" stroke="#e8c27a" stroke-width="4"/>`;
  // The right side is the left one mirrored: x becomes 700 - x.
  return `${left}<g transform="translate(${width} 0) scale(-1 1)">${left}</g>${garland}`;
}

function rays(): string {
  // Each beam is 52 wide at y 40 and opens to the full width of the drum's top.
  const beam = ({ x, top, half }: (typeof steps)[number]) =>
    `<path d="M${x - 26} 40L${x - half} ${top}H${x + half}L${x + 26} 40Z" fill="${down('#fff0c000', '#ffe9a855')}" filter="${blur(9)}"/>`;
  return (
    steps.map(beam).join('') +
    `<circle cx="350" cy="300" r="230" fill="${round('#ffd97855', '#ffd97800')}"/>`
  );
}

/** A drum of red stone with a golden top. */
function step({ x, top, half, place, light }: (typeof steps)[number]): string {
  // The top is a circle seen at a slant: half 112 gives a height radius of 22.4, used again for
  // the rim below it.
  const flat = half * 0.2;
  return (
    `<path d="M${x - half} ${top}V${foot}H${x + half}V${top}Z" fill="${across('#4a1512', '#b04a30 45%', '#3a100f')}"/>` +
    `<ellipse cx="${x}" cy="${top}" rx="${half}" ry="${flat}" fill="${down('#f6e2b0', light)}" stroke="${palette.nightDeep}" stroke-width="3"/>` +
    `<path d="M${x - half} ${top + 6}A${half} ${flat} 0 0 0 ${x + half} ${top + 6}" fill="none" stroke="${light}" stroke-width="7"/>` +
    lettering(place, x, top + 68, { size: 42, fill: light })
  );
}
