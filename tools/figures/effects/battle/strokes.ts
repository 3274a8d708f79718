import { glyph } from '../../../art/icons';
import { across, blur, frayed, round } from '../../../art/paint';
import { randomFrom } from '../../../art/random';
import type { Piece } from '../../skeleton/packPieces';
import { type Ink, paintOf } from './inks';

// Strokes of a brush: dark ink that frays at its edges, colour on it, and light in the middle.

/** A cut through the air, from left to right. */
export function cut(ink: Ink): Piece {
  const shape = 'M-136 38C-104-46 16-94 138-34C62-44-34-18-136 38Z';
  return {
    name: 'cut',
    svg:
      `<path d="${shape}" fill="${ink.deep}" stroke="${ink.deep}" stroke-width="9" stroke-linejoin="round" filter="${frayed(16, 15, 4)}"/>` +
      `<path d="M-124 44C-80 8-40-2-10-8M-112 52C-84 28-60 20-36 14" fill="none" stroke="${ink.deep}" stroke-width="3" opacity=".7"/>` +
      `<path d="${shape}" fill="${across(`${ink.main}aa`, `${ink.main} 35%`, `${ink.light} 80%`, '#ffffff')}"/>` +
      '<path d="M-70-6C-20-50 60-64 126-38C60-48-10-34-70-6Z" fill="#ffffff" opacity=".85"/>',
    box: [-152, -88, 304, 152],
  };
}

/** A thrust to the right. */
export function thrust(ink: Ink): Piece {
  const shape = 'M-150 4C-70-14 50-26 152 0C50 26-70 16-150 4Z';
  return {
    name: 'thrust',
    svg:
      `<path d="${shape}" fill="${ink.deep}" stroke="${ink.deep}" stroke-width="8" filter="${frayed(18, 14, 7)}"/>` +
      `<path d="${shape}" fill="${across(`${ink.main}66`, `${ink.main} 45%`, `${ink.light} 85%`, '#ffffff')}"/>` +
      '<path d="M-40-1C30-9 90-10 148 0C90 9 30 8-40-1Z" fill="#ffffff"/>',
    box: [-166, -38, 332, 76],
  };
}

/** Where a blow lands: ink that bursts to all sides. */
export function splash(ink: Ink): Piece {
  const random = randomFrom(ink.main.charCodeAt(2) + ink.deep.charCodeAt(3));
  const spikes = 13;
  const star = (size: number) =>
    Array.from({ length: spikes }, (_, i) => {
      const at = (turn: number, way: number) => {
        const angle = ((i + turn) / spikes) * Math.PI * 2;
        return `${(Math.cos(angle) * way).toFixed(1)} ${(Math.sin(angle) * way).toFixed(1)}`;
      };
      const reach = size * (i % 2 ? 0.72 : 1) * (0.85 + random() * 0.3);
      return `${i ? 'L' : 'M'}${at(0, size * 0.36)}Q${at(0.4, size * 0.4)} ${at(0.5, reach)}Q${at(0.6, size * 0.4)} ${at(1, size * 0.36)}`;
    }).join('');
  const drops = Array.from({ length: 12 }, () => {
    const [angle, way] = [random() * Math.PI * 2, 74 + random() * 30];
    return `<circle cx="${(Math.cos(angle) * way).toFixed()}" cy="${(Math.sin(angle) * way).toFixed()}" r="${(2 + random() * 5).toFixed(1)}"/>`;
  });
  return {
    name: 'splash',
    svg:
      `<g fill="${ink.deep}"><path d="${star(104)}Z" filter="${frayed(14, 9, 2)}"/>${drops.join('')}</g>` +
      `<path d="${star(82)}Z" fill="${ink.main}"/><path d="${star(54)}Z" fill="${ink.light}"/>` +
      `<circle r="24" fill="${round('#ffffff', '#ffffff 50%', '#ffffff00')}"/>`,
    box: [-124, -124, 248, 248],
  };
}

/** A circle in one stroke, thick where the brush was set down and dry at its end. */
export function circle(ink: Ink): Piece {
  const line = (r: number, width: number, color: string, dash: string, more = '') =>
    `<circle r="${r}" fill="none" stroke="${color}" stroke-width="${width}" stroke-dasharray="${dash}" stroke-linecap="round" ${more}/>`;
  return {
    name: 'circle',
    svg:
      `<g transform="rotate(-70)">${line(100, 17, ink.deep, '560 80', `filter="${frayed(22, 12, 5)}"`)}` +
      `${line(100, 10, ink.main, '520 120')}${line(102, 4, ink.light, '400 240')}` +
      `${line(88, 2.4, ink.deep, '300 260')}${line(112, 2, ink.main, '360 350')}</g>`,
    box: [-126, -126, 252, 252],
  };
}

/** What flies about: the sign of the camp, or that of a weapon. */
export function mote(ink: Ink, sign?: string): Piece {
  const rim = `stroke="${ink.deep}" stroke-width="5" stroke-linejoin="round" paint-order="stroke"`;
  return {
    name: 'mote',
    svg: sign ? inked(ink, sign, 58, 60) : `<path d="${ink.mote}" fill="${paintOf(ink)}" ${rim}/>`,
    box: sign ? [-34, -34, 68, 68] : [-30, -32, 60, 64],
  };
}

/** The sign of a skill, large and painted. */
export function spirit(ink: Ink, sign: string): Piece {
  return {
    name: 'spirit',
    svg:
      `<circle r="118" fill="${round(`${ink.light}cc`, `${ink.main}66 50%`, `${ink.main}00`)}"/>` +
      `<g filter="${frayed(9, 5, 3)}">${inked(ink, sign, 184, 34)}</g>`,
    box: [-120, -120, 240, 240],
  };
}

/** A glyph with a rim of ink; the rim is in units of the glyph, which is 512 wide. */
function inked(ink: Ink, sign: string, size: number, rim: number): string {
  const at = -size / 2;
  return (
    `<g stroke="${ink.deep}" stroke-width="${rim}" stroke-linejoin="round">${glyph(sign, at, at, size, ink.deep)}</g>` +
    glyph(sign, at, at, size, paintOf(ink))
  );
}

/** The trail of something that flies to the right. */
export function trail(ink: Ink): Piece {
  const shape = 'M-130 2C-80-8-30-30 18-24C40-20 40 20 18 24C-30 30-80 12-130 2Z';
  return {
    name: 'trail',
    svg:
      `<path d="${shape}" fill="${ink.deep}" opacity=".8" filter="${frayed(16, 14, 6)}"/>` +
      `<path d="${shape}" transform="scale(.92 .74)" fill="${across(`${ink.main}00`, `${ink.main} 60%`, ink.light)}" filter="${blur(1)}"/>` +
      '<path d="M-60 0C-20-10 10-12 26 0C10 12-20 10-60 0Z" fill="#ffffff" opacity=".9"/>',
    box: [-146, -42, 192, 84],
  };
}
