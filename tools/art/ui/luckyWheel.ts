/*
 * Draws two wheels of fortune with the running light, the hub and the words and buttons around
 * them. A wheel is computed, not drawn by hand: one helper turns an angle and a radius into a
 * point, and both the fields and the lamps are placed with it. The pairs of colours at the top
 * decide how many wheels there are.
 */
import { lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { blur, emboss, round, shadow } from '../paint';
import { palette } from '../theme';
import { knob } from './buttons';

const size = 640;
const middle = size / 2;
/**
 * Must stay even: with seven, the first and the last field would both be dark and touch.
 */
const places = 8;

const wheels = [
  { dark: '#8e2a20', light: '#e9c987', rim: '#d29a4c' },
  { dark: '#4a2a7a', light: '#c99adf', rim: '#f3cf7a' },
];

/** The lucky wheels. */
export function wheelPictures(): Picture[] {
  return [
    ...wheels.map((colors, index) => picture(`wheel${index}.png`, size, size, wheel(colors))),
    picture('light.png', 180, 180, light()),
    picture('hub.png', 236, 236, hub()),
    picture('art_zhuanpan.png', 420, 104, lettering('幸运转盘', 210, 80, { size: 74, spacing: 6 })),
    knob('btn_rates.png', 72, 'perspective-dice-six-faces-random'),
    knob('btn_shop.png', 72, 'shop'),
  ];
}

/** Eight fields in turn dark and light, with lamps on the rim. */
function wheel({ dark, light, rim }: (typeof wheels)[number]): string {
  const step = (2 * Math.PI) / places;
  // Angle 0 points up and angles grow clockwise, hence sine for x and minus cosine for y. A radius
  // of 288 at angle 0 gives "320.0 32.0".
  const at = (angle: number, radius: number) =>
    `${(middle + Math.sin(angle) * radius).toFixed(1)} ${(middle - Math.cos(angle) * radius).toFixed(1)}`;
  const fields = Array.from({ length: places }, (_, i) => {
    // Half a step back puts the middle of field 0, not its border, at the top: it runs from -22.5
    // to 22.5 degrees, from 209.8 53.9 to 430.2 53.9.
    const [from, to] = [(i - 0.5) * step, (i + 0.5) * step];
    const path = `M${middle} ${middle}L${at(from, 288)}A288 288 0 0 1 ${at(to, 288)}Z`;
    return `<path d="${path}" fill="${i % 2 ? light : dark}" stroke="${rim}" stroke-width="4"/>`;
  });
  // Three lamps to a field, 15 degrees apart. The borders fall halfway between two lamps. Radius
  // 302 is the middle of the dark ring.
  const lamps = Array.from({ length: 24 }, (_, i) => {
    const [x, y] = at((i * 2 * Math.PI) / 24, 302).split(' ');
    return `<circle cx="${x}" cy="${y}" r="7" fill="${round('#ffffff', i % 2 ? '#ffe08a' : '#ff9a6a')}"/>`;
  });
  return (
    `<circle cx="${middle}" cy="${middle}" r="312" fill="${rim}" filter="${shadow(6, 8)}"/>` +
    `<circle cx="${middle}" cy="${middle}" r="302" fill="none" stroke="${palette.nightDeep}" stroke-width="20" opacity=".75"/>` +
    `<g>${fields.join('')}</g>` +
    `<circle cx="${middle}" cy="${middle}" r="288" fill="${round('#ffffff33', '#ffffff00 60%', '#00000066')}"/>` +
    lamps.join('')
  );
}

/** Runs from place to place. */
function light(): string {
  return (
    `<rect x="22" y="22" width="136" height="136" rx="26" fill="none" stroke="#ffdf70" stroke-width="18" filter="${blur(8)}"/>` +
    `<rect x="27" y="27" width="126" height="126" rx="22" fill="none" stroke="#fff6c8" stroke-width="7"/>`
  );
}

function hub(): string {
  return (
    `<circle cx="118" cy="118" r="114" fill="${round('#f6d98c', '#b9772f')}" filter="${shadow(3, 5)}"/>` +
    `<circle cx="118" cy="118" r="100" fill="${round('#6a2418', '#2b1010')}" stroke="#f6d98c" stroke-width="3" filter="${emboss(2)}"/>`
  );
}
