/*
 * Builds a tall cave picture as one string of SVG markup: a dark gradient, a glow in the middle,
 * two pairs of rock walls, crystals down both sides and blurred sparks over everything.
 */
import { blur, down, round } from '../paint';
import { randomFrom } from '../random';
import { stone } from '../ui/crystal';
import { height, lights, width } from './ground';

const colors = ['#58a8f0', '#8f7fe0', '#5fc0d8', '#b48af0', '#6ae0b0'];

/** A cave that is lit by what grows in it: behind the stages of the gem dungeon. */
export function gemCave(): string {
  // Painted from back to front: the paler wall reaches 50 further in on average, so it shows past
  // the darker one that covers it.
  return [
    `<rect width="${width}" height="${height}" fill="${down('#0c1030', '#1c2558 30%', '#2f3c84 52%', '#1e2760 74%', '#0a0d28')}"/>`,
    `<ellipse cx="375" cy="800" rx="420" ry="520" fill="${round('#8fb8ff66', '#5f7fe033 55%', '#5f7fe000')}"/>`,
    wall(1, 140, '#1a2150'),
    wall(2, 90, '#0f1438'),
    ...cluster(31, 26),
    `<g filter="${blur(1)}">${lights(17, 120, '#cfe4ff')}</g>`,
  ].join('');
}

/** Rock on both sides, which leaves the middle free. */
function wall(seed: number, depth: number, color: string): string {
  const random = randomFrom(seed * 9);
  // 24 points make 23 gaps, so the edge runs exactly from 0 to the full height.
  const steps = Array.from({ length: 24 }, (_, i) => (i * height) / 23);
  const edge = (side: number) =>
    steps
      .map((y) => `L${(side === 0 ? depth : width - depth) + (random() - 0.5) * 90} ${y.toFixed()}`)
      .join('');
  return (
    `<path d="M0 0${edge(0)}L0 ${height}Z" fill="${color}"/>` +
    `<path d="M${width} 0${edge(1)}L${width} ${height}Z" fill="${color}"/>`
  );
}

/** Crystals along the walls. */
function cluster(seed: number, count: number): string[] {
  const random = randomFrom(seed);
  return Array.from({ length: count }, (_, i) => {
    const isLeft = i % 2 === 0;
    const x = isLeft ? 10 + random() * 70 : width - 10 - random() * 70;
    const turn = (isLeft ? 1 : -1) * (30 + random() * 40);
    // Evenly spaced: for 26 crystals the step is 52.5, from 180 down to 1492.5.
    const y = 180 + (i * (height - 260)) / count;
    return stone(x, y, 0.3 + random() * 0.5, turn, colors[i % colors.length]!);
  });
}
