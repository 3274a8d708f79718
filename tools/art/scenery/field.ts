import { mix, tint } from '../color';
import { blur, down, fibre, round } from '../paint';
import { noiseLine, randomFrom } from '../random';
import { rock } from './land';

// A plain that reaches from the viewer's feet to the horizon, 750 wide.

const width = 750;

interface Plain {
  seed: number;
  /** Where it begins at the horizon, and where the picture ends. */
  top: number;
  bottom: number;
  far: string;
  near: string;
  /** Of the flat patches that lie on it; none when empty. */
  patch: string;
}

/** Where something lies, and how large it looks there. */
interface Spot {
  x: number;
  y: number;
  scale: number;
}

/** Places on a plain, small and close together at the horizon. */
export function spots({ seed, top, bottom }: Plain, count: number): Spot[] {
  const random = randomFrom(seed);
  return Array.from({ length: count }, () => {
    const depth = random();
    const y = top + 8 + (bottom - top) * depth ** 2;
    return { x: random() * (width + 60) - 30, y, scale: 0.16 + depth ** 2 * 1.5 };
  }).sort((a, b) => a.y - b.y);
}

/** Its edge at the horizon rises and falls by `rough` pixels. */
export function plain(options: Plain, rough = 0): string {
  const { seed, top, bottom, far, near, patch } = options;
  const line = noiseLine(seed);
  const edge = Array.from({ length: 51 }, (_, i) => {
    return `L${i * 15} ${(top - rough * line(i / 5) - rough * 0.3 * line(i + 0.5)).toFixed(1)}`;
  });
  const patches = spots(options, 60).map(({ x, y, scale }, i) => {
    const color = i % 3 ? patch : mix(near, '#000000', 0.25);
    const [w, h] = [60 * scale + 20, 5 * scale + 1.5];
    return `<path d="M${(x - w).toFixed()} ${y.toFixed()}q${w} ${-h * 2} ${w * 2} 0q${-w * 0.8} ${h * 1.6} ${-w * 2} 0Z" fill="${color}"/>`;
  });
  return (
    `<path d="M0 ${bottom}V${top}${edge.join('')}V${bottom}Z" fill="${down(far, `${mix(far, near, 0.6)} 30%`, near)}" filter="${fibre(260, 12, 0.1, seed)}"/>` +
    (patch ? `<g opacity=".3" filter="${blur(1.6)}">${patches.join('')}</g>` : '')
  );
}

/** Blades of grass in bunches. */
export function grass(plain: Plain, count: number, color: string): string {
  const random = randomFrom(plain.seed + 50);
  return spots({ ...plain, seed: plain.seed + 5 }, count)
    .map(({ x, y, scale }) => {
      const blades = Array.from({ length: 5 }, (_, i) => {
        const lean = (i - 2) * 5 + (random() - 0.5) * 6;
        return `M${(i - 2) * 2.5} 0Q${(i - 2) * 3} -9 ${lean.toFixed(1)} ${(-14 - random() * 12).toFixed(1)}`;
      });
      const shade = tint(color, (random() - 0.5) * 0.3);
      return `<path d="${blades.join('')}" transform="translate(${x.toFixed()} ${y.toFixed()}) scale(${scale.toFixed(2)})" fill="none" stroke="${shade}" stroke-width="2.6" stroke-linecap="round"/>`;
    })
    .join('');
}

/** Flat stones with a lit upper side. */
export function stones(plain: Plain, count: number, color: string): string {
  const random = randomFrom(plain.seed + 70);
  return spots({ ...plain, seed: plain.seed + 9 }, count)
    .map(({ x, y, scale }) => {
      const w = 10 + random() * 16;
      const h = w * (0.35 + random() * 0.25);
      const shape = `M${-w} 0C${-w} ${-h} ${-w * 0.4} ${-h * 1.5} ${w * 0.2} ${-h * 1.3}C${w * 0.9} ${-h} ${w * 1.1} ${-h * 0.3} ${w} 0Z`;
      return (
        `<g transform="translate(${x.toFixed()} ${y.toFixed()}) scale(${scale.toFixed(2)})"><ellipse cx="3" cy="1" rx="${w * 1.15}" ry="${h * 0.35}" fill="#000000" opacity=".25"/>` +
        `<path d="${shape}" fill="${down(tint(color, 0.3), color, tint(color, -0.35))}" stroke="${tint(color, -0.6)}" stroke-width="1.4"/></g>`
      );
    })
    .join('');
}

/** Paving in rows that meet at the horizon; `cells` of them lie side by side. */
export function paving(top: number, bottom: number, cells: number, color: string): string {
  const eye = top - 60;
  const end = (bottom - eye) / (top - eye);
  const lines = Array.from({ length: cells * 6 + 1 }, (_, i) => {
    const x = (i / cells - 3) * width;
    return `M${(375 + x * 0.24).toFixed()} ${top}L${(375 + x * 0.24 * end).toFixed()} ${bottom}`;
  });
  for (let y = top, step = 7; y < bottom; step *= 1.2, y += step) {
    lines.push(`M0 ${y.toFixed()}H${width}`);
  }
  const path = lines.join('');
  return (
    `<path d="${path}" fill="none" stroke="${tint(color, -0.5)}" stroke-width="2.4" opacity=".5"/>` +
    `<path d="${path}" transform="translate(1 2)" fill="none" stroke="${tint(color, 0.4)}" stroke-width="1.2" opacity=".45"/>`
  );
}

/** Light on the ground where the fight is, and darkness towards the viewer. */
export function spotlight(y: number, light: string, dark: string): string {
  return (
    `<ellipse cx="375" cy="${y}" rx="430" ry="270" fill="${round(`${light}77`, `${light}33 60%`, `${light}00`)}"/>` +
    `<rect y="1060" width="${width}" height="565" fill="${down(`${dark}00`, `${dark}99 70%`, `${dark}dd`)}"/>` +
    `<rect width="${width}" height="200" fill="${down(`${dark}88`, `${dark}00`)}"/>`
  );
}

/** Rocks that stand between the viewer and the fight, at both sides. */
export function foreground(color: string, seed: number): string {
  const left: [number, number][] = [
    [-20, 1150],
    [50, 1130],
    [104, 1190],
    [150, 1262],
    [220, 1330],
    [236, 1440],
    [330, 1540],
    [350, 1640],
    [-20, 1640],
  ];
  const right = left.map(([x, y]): [number, number] => [780 - x * 0.8, y + 60]);
  return rock(left, color, seed) + rock(right, tint(color, -0.12), seed + 3);
}
