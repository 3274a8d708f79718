/**
 * The one palette and the few materials of all pictures: rice paper, lacquer, aged bronze and
 * jade, lit from above. Text colours that suit them are in src/gamePlay/ui/kit/theme.ts.
 */
import { down, shadow, sunk } from './paint';

export const palette = {
  paper: '#f3e6c8',
  paperDeep: '#e0cb9d',
  paperShade: '#c4a671',
  lacquer: '#7a2018',
  lacquerDeep: '#3a100d',
  night: '#2a1814',
  nightDeep: '#170c0a',
  bronzeLight: '#f6e2a6',
  bronze: '#c4954c',
  bronzeDark: '#6a4420',
  jade: '#4fa583',
  jadeDeep: '#1d5a47',
  cinnabar: '#d03a2a',
  ink: '#2b1712',
  cream: '#fbefd2',
};

const p = palette;

export const materials = {
  paper: down('#f9eed5', p.paper, p.paperDeep),
  lacquer: down('#8f2a1f', p.lacquer, p.lacquerDeep),
  night: down('#3a231c', p.night, p.nightDeep),
  bronze: down(p.bronzeLight, '#d9ae62 30%', '#8f6230 62%', '#d0a055 80%', p.bronzeDark),
  bronzeFlat: down('#e9c987', p.bronze, '#8d6231'),
  jade: down('#8fd6b5', p.jade, p.jadeDeep),
  cinnabar: down('#f0705a', p.cinnabar, '#861d14'),
};

export function box(x: number, y: number, w: number, h: number, r: number, attributes: string) {
  return `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" ${attributes}/>`;
}

/** A double bronze line along the inside of a rectangle. */
export function bronzeRim(x: number, y: number, w: number, h: number, r: number, width = 3) {
  const at = (inset: number, radius: number, stroke: string, size: number, opacity = 1) =>
    box(
      x + inset,
      y + inset,
      w - inset * 2,
      h - inset * 2,
      Math.max(0, radius),
      `fill="none" stroke="${stroke}" stroke-width="${size}" opacity="${opacity}"`,
    );
  return (
    at(width / 2, r - width / 2, p.nightDeep, width + 2) +
    at(width / 2 + 0.5, r - width / 2, materials.bronze, width) +
    at(width + 3.5, r - width - 3, p.bronze, 1, 0.75)
  );
}

/** A ground of rice paper with the shadow of the frame that lies over its rim. */
export function paperSheet(x: number, y: number, w: number, h: number, r: number) {
  return `<g filter="${sunk(3, 5, 0.35)}">${box(x, y, w, h, r, `fill="${materials.paper}"`)}</g>`;
}

/** A hollow in the ground, for slots, bars and input fields. */
export function hollow(x: number, y: number, w: number, h: number, r: number, fill: string) {
  return box(x, y, w, h, r, `fill="${fill}" filter="${sunk(2, 2.5, 0.7)}"`);
}

/** A meander for a corner; `turn` 0 is the upper left one, then clockwise. */
export function meander(x: number, y: number, size: number, turn: number, width = 2.4) {
  const s = size / 30;
  return (
    `<g transform="translate(${x} ${y}) rotate(${turn * 90}) scale(${s})" fill="none" stroke-linejoin="miter">` +
    `<path d="M1 46V1H46M9 30V9H30V22H18V17" stroke="${p.nightDeep}" stroke-width="${(width + 2.2) / s}"/>` +
    `<path d="M1 46V1H46M9 30V9H30V22H18V17" stroke="${p.bronze}" stroke-width="${width / s}"/>` +
    `<path d="M1 46V1H46M9 30V9H30V22H18V17" stroke="${p.bronzeLight}" stroke-width="${width / s / 3}" opacity=".8"/></g>`
  );
}

/** A curled cloud, the ornament of title bars and plates, 60 wide about its middle. */
export function cloud(x: number, y: number, scale: number, fill: string) {
  return (
    `<path transform="translate(${x} ${y}) scale(${scale})" fill="${fill}" ` +
    'd="M-30 6C-30-4-18-8-12-1C-14-12 0-18 7-9C12-16 25-12 23-2C30-3 33 6 26 9C20 11 15 7 17 3' +
    'C10 9 3 7 1 2C-3 9-12 10-15 5C-17 11-30 13-30 6Z"/>'
  );
}

export function softShadow(content: string, dy = 3, radius = 3, opacity = 0.5) {
  return `<g filter="${shadow(dy, radius, p.nightDeep, opacity)}">${content}</g>`;
}
