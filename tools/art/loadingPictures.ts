import { readRows } from '../tables/readRows';
import { tint } from './color';
import { lookOf } from './figure/looks';
import { figure } from './figure/parts';
import { caption, lettering } from './lettering';
import { type Picture, picture } from './Picture';
import { blur, down, frayed, round } from './paint';
import { randomFrom } from './random';
import { palette } from './theme';

const width = 690;
const height = 820;

/** The hero that each picture tells of, two friends, and the colour of their world. */
const groups = [
  ['1202', '1201', '1204', '#4f95c4'],
  ['1402', '1401', '1403', '#8f66c4'],
  ['1503', '1502', '1504', '#5f6498'],
  ['1602', '1102', '1603', '#d98a34'],
] as const;

/** Heroes in ink, to be looked at while a battle is loaded. */
export function loadingPictures(): Picture[] {
  return groups.map(([hero, left, right, color], index) =>
    picture(
      `img_jiazairenwu${index + 1}.png`,
      width,
      height,
      inkMoon(color, index + 2) +
        standing(left, 158, 650, 1.3, false) +
        standing(right, 530, 650, 1.3, true) +
        standing(hero, 340, 692, 1.72, false) +
        words(hero, color),
    ),
  );
}

function standing(id: string, x: number, y: number, scale: number, mirrored: boolean): string {
  return (
    `<ellipse cx="${x}" cy="${y}" rx="${62 * scale}" ry="${11 * scale}" fill="${round('#1a0d0a99', '#1a0d0a00')}"/>` +
    `<g transform="translate(${x} ${y}) scale(${mirrored ? -scale : scale} ${scale})">${figure(lookOf(id))}</g>`
  );
}

/** A disc that a wide brush has painted, with its splashes. */
function inkMoon(color: string, seed: number): string {
  const random = randomFrom(seed);
  const splashes = Array.from({ length: 34 }, () => {
    const angle = random() * Math.PI * 2;
    const way = 300 + random() ** 2 * 60;
    const [x, y] = [345 + Math.cos(angle) * way, 370 + Math.sin(angle) * way];
    return `<circle cx="${x.toFixed()}" cy="${y.toFixed()}" r="${(1.5 + random() * 8).toFixed(1)}"/>`;
  });
  const fill = down(tint(color, 0.5), color, tint(color, -0.35));
  return (
    `<g fill="${fill}" opacity=".85"><circle cx="345" cy="370" r="300" filter="${frayed(60, 40, seed)}"/>${splashes.join('')}</g>` +
    `<circle cx="345" cy="340" r="230" fill="${round('#fff8e0cc', '#fff8e000')}"/>` +
    `<path d="M70 640C180 600 500 600 630 650C540 690 160 700 70 640Z" fill="${palette.ink}" opacity=".5" filter="${frayed(40, 26, seed + 4)}"/>` +
    `<path d="M96 240A285 285 0 0 1 290 92" fill="none" stroke="#ffffff" stroke-width="16" stroke-linecap="round" opacity=".35" filter="${blur(3)}"/>`
  );
}

function words(id: string, color: string): string {
  const { name, title, personality } = readRows('cast').find((row) => row.id === id)!;
  return (
    lettering(`${title} · ${name}`, width / 2, 752, { size: 46, stroke: tint(color, -0.7) }) +
    caption(`“${personality}”`, width / 2, 800, 24, palette.ink, palette.paper)
  );
}
