import { mix, tint } from '../color';
import { across, blur, down, fibre, round } from '../paint';
import { noiseLine, randomFrom } from '../random';

interface Ridge {
  seed: number;
  /** Left edge and width of the drawn stretch. */
  x?: number;
  width: number;
  /** Height above which nothing rises, and where the mountain's foot ends in mist. */
  top: number;
  foot: number;
  color: string;
  /** What the foot fades into. */
  haze: string;
  /** Width of a peak. */
  peak: number;
  /** 0 for rolling hills, 1 for pillars of rock. */
  steep?: number;
}

/** One range of mountains, brushed dark at its crest and dissolving below. */
export function ridge(options: Ridge): string {
  const { seed, x = 0, width, top, foot, color, haze, peak, steep = 0.5 } = options;
  const broad = noiseLine(seed);
  const fine = noiseLine(seed + 17);
  const finer = noiseLine(seed + 31);
  const height = (at: number) => {
    const base = broad(at / peak);
    const shaped = base ** (1 + steep) * (1 - steep * 0.3) + steep * 0.3 * Math.round(base);
    return shaped * 0.78 + fine((at / peak) * 3.7) * 0.15 + finer((at / peak) * 11) * 0.07;
  };
  const crest = (at: number) => `L${x + at} ${(foot - (foot - top) * height(at)).toFixed(1)}`;
  let path = `M${x} ${foot}`;
  for (let at = 0; at < width; at += 4) path += crest(at);
  path += `${crest(width)}L${x + width} ${foot}Z`;
  const fill = down(`${color}`, `${mix(color, haze, 0.45)} 45%`, `${haze}00`);
  return `<path d="${path}" fill="${fill}" filter="${fibre(9, 60, 0.16, seed)}"/>`;
}

/** A bank of mist across the picture. */
export function mist(
  width: number,
  y: number,
  height: number,
  color: string,
  opacity: number,
  seed = 1,
) {
  const random = randomFrom(seed);
  const puffs = Array.from({ length: 7 }, () => {
    const x = random() * width;
    const rx = width * (0.2 + random() * 0.25);
    return `<ellipse cx="${x.toFixed()}" cy="${(y + (random() - 0.5) * height).toFixed()}" rx="${rx.toFixed()}" ry="${(height * (0.25 + random() * 0.3)).toFixed()}" fill="${round(`${color}ff`, `${color}00`)}"/>`;
  });
  return `<g opacity="${opacity}">${puffs.join('')}</g>`;
}

/** A disc of light with its glow. */
export function sun(x: number, y: number, radius: number, color: string, glow: string): string {
  return (
    `<circle cx="${x}" cy="${y}" r="${radius * 4.2}" fill="${round(`${glow}cc`, `${glow}55 35%`, `${glow}00`)}"/>` +
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}" filter="${blur(1.2)}"/>`
  );
}

/** Still water: the light's colours and short bright strokes that widen towards the viewer. */
export function water(
  width: number,
  top: number,
  bottom: number,
  far: string,
  near: string,
  light: string,
  lightX: number,
  seed = 3,
) {
  const random = randomFrom(seed);
  const strokes = Array.from({ length: 90 }, () => {
    const depth = random() ** 1.6;
    const y = top + 4 + depth * (bottom - top);
    const length = 14 + depth * 90 + random() * 30;
    const spread = width * (0.08 + depth * 0.35);
    const x = lightX + (random() + random() - 1) * spread - length / 2;
    return `<path d="M${x.toFixed()} ${y.toFixed()}q${(length / 2).toFixed()} ${(1 + depth * 3).toFixed(1)} ${length.toFixed()} 0" stroke-width="${(0.8 + depth * 2.4).toFixed(1)}" opacity="${(0.25 + random() * 0.5).toFixed(2)}"/>`;
  });
  return (
    `<rect y="${top}" width="${width}" height="${bottom - top}" fill="${down(far, near)}" filter="${fibre(220, 7, 0.14, seed)}"/>` +
    `<g fill="none" stroke="${light}" stroke-linecap="round">${strokes.join('')}</g>`
  );
}

/** Far birds in a loose line. */
export function birds(
  x: number,
  y: number,
  count: number,
  size: number,
  color: string,
  seed = 5,
): string {
  const random = randomFrom(seed);
  return Array.from({ length: count }, (_, i) => {
    const s = size * (0.6 + random() * 0.6);
    const bx = x + i * size * 2.4 + random() * size * 2;
    const by = y - i * size * 0.9 + random() * size * 2;
    return `<path d="M${bx - s} ${by - s * 0.3}Q${bx - s * 0.4} ${by - s * 0.7} ${bx} ${by}Q${bx + s * 0.5} ${by - s * 0.8} ${bx + s * 1.1} ${by - s * 0.5}" fill="none" stroke="${color}" stroke-width="${s / 5}" stroke-linecap="round"/>`;
  }).join('');
}

type Point = [number, number];

/** A rock face in the foreground with lit and shaded planes; its edges are broken at random. */
export function rock(points: Point[], color: string, seed = 1): string {
  const path = `M${crumbled(points, seed)
    .map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`)
    .join('L')}Z`;
  return (
    `<path d="${path}" fill="${down(tint(color, 0.2), color, tint(color, -0.45))}" filter="${fibre(14, 46, 0.3, seed)}"/>` +
    `<path d="${path}" fill="${across('#ffdf9c3a', '#ffdf9c00 45%', '#00000055')}"/>`
  );
}

/** Each edge is halved three times, and every new corner is moved a little. */
function crumbled(points: Point[], seed: number): Point[] {
  const random = randomFrom(seed);
  let result = points;
  for (let round = 0; round < 3; round++) {
    result = result.flatMap((a, i) => {
      const b = result[(i + 1) % result.length]!;
      const amount = Math.hypot(b[0] - a[0], b[1] - a[1]) * 0.22;
      const shift = () => (random() - 0.5) * amount;
      return [a, [(a[0] + b[0]) / 2 + shift(), (a[1] + b[1]) / 2 + shift()] as Point];
    });
  }
  return result;
}

/** Falling water: many threads that part on their way down, and spray where it lands. */
export function waterfall(x: number, top: number, bottom: number, width: number, seed = 2): string {
  const random = randomFrom(seed);
  const threads = Array.from({ length: 44 }, () => {
    const from = x + (random() + random() - 1) * width * 0.5;
    const to = x + (from - x) * (1.6 + random() * 0.8);
    const start = top + random() ** 3 * (bottom - top) * 0.5;
    const bend = (random() - 0.5) * 5;
    return `<path d="M${from.toFixed(1)} ${start.toFixed()}Q${(from + bend).toFixed(1)} ${((top + bottom) / 2).toFixed()} ${to.toFixed(1)} ${bottom}" stroke-width="${(0.7 + random() * 2.2).toFixed(1)}" opacity="${(0.2 + random() * 0.55).toFixed(2)}"/>`;
  });
  const spray = Array.from(
    { length: 5 },
    (_, i) =>
      `<ellipse cx="${(x + (i - 2) * width * 0.6).toFixed()}" cy="${(bottom - random() * 10).toFixed()}" rx="${(width * 1.1).toFixed()}" ry="${(width * 0.55).toFixed()}" fill="${round('#fffaeabb', '#fffaea00')}"/>`,
  );
  return (
    `<path d="M${x - width * 0.4} ${top}H${x + width * 0.4}L${x + width * 0.8} ${bottom}H${x - width * 0.8}Z" fill="${down('#fff4dc55', '#fff4dc22')}"/>` +
    `<g fill="none" stroke="#fffaee" stroke-linecap="round" filter="${blur(0.5)}">${threads.join('')}</g>${spray.join('')}`
  );
}
