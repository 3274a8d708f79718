/*
 * Draws animated effects as runs of still pictures. Each effect is a function from time to SVG
 * markup around (0, 0); drawn calls it at 14 evenly spaced times and moves the origin to the
 * middle of the picture. The helpers keep no state between calls, so a frame depends on its time
 * alone and can be drawn in any order.
 */
import { battleMoments } from './battleMoments';
import { relief } from './icons';
import { type Picture, picture } from './Picture';
import { blur, round } from './paint';
import { flower } from './scenery/plants';

const count = 14;

/** What an effect shows at a moment from 0 to 1 of its cycle, about (0, 0). */
export type Moment = (time: number) => string;

const moments: Record<string, Moment> = {
  // Light around a reward that can be taken.
  10002: (t) => glowingFrame(t),
  // Sparks over a button that gives something.
  10003: (t) => sparks(t),
  // A tap anywhere.
  10004: (t) => ripple(t, 44, '#fff0b8') + petals(t, 7, 50),
  // A light that runs round a button.
  10005: (t) => runner(t, 42) + runner(t + 0.5, 42),
  // The pointing finger's touch.
  40000: (t) => ripple(t, 56, '#ffffff') + ripple(Math.max(0, t - 0.25), 50, '#ffd978'),
  // "Take me": light around a cell.
  40002: (t) => glowingFrame(t),
  // The connection is being sought.
  40003: (t) => taiji(t * 360),
  // Blades that meet.
  40004: clash,
  // Light behind something precious.
  40038: (t) => halo(t),
};

export function effectFrames(): Record<string, Picture[]> {
  // Should an id stand in both tables, the battle effect replaces the other.
  return { ...drawn(moments, 128), ...drawn(battleMoments, 256) };
}

function drawn(effects: Record<string, Moment>, size: number): Record<string, Picture[]> {
  // Times run from 0 to 13/14 and never reach 1, which for a cyclic motion would show the first
  // frame twice.
  const still = (draw: Moment, index: number) =>
    picture(
      `${index}.png`,
      size,
      size,
      `<g transform="translate(${size / 2} ${size / 2})">${draw(index / count)}</g>`,
    );
  return Object.fromEntries(
    Object.entries(effects).map(([id, draw]) => [
      id,
      Array.from({ length: count }, (_, index) => still(draw, index)),
    ]),
  );
}

function ripple(t: number, reach: number, color: string): string {
  // A delayed ring passes 0 until its turn: with a delay of 0.25, frames 0 to 3 draw nothing for
  // it.
  if (t <= 0) return '';
  // The ring starts fast and slows down: with reach 44, half the time brings it to about 36.
  const r = 4 + (reach - 4) * (1 - (1 - t) ** 2.4);
  return (
    `<circle r="${r.toFixed(1)}" fill="none" stroke="${color}" stroke-width="${(9 * (1 - t)).toFixed(1)}" opacity="${(0.9 * (1 - t)).toFixed(2)}" filter="${blur(1.5)}"/>` +
    `<circle r="${(r * 0.8).toFixed(1)}" fill="${round(`${color}00 60%`, color)}" opacity="${(0.4 * (1 - t)).toFixed(2)}"/>`
  );
}

function sparks(t: number): string {
  return [
    [-46, 6],
    [-18, -14],
    [14, 12],
    [44, -8],
  ]
    .map(([x = 0, y = 0], i) => {
      // The negative half of the sine is cut off, so a spark is dark for half the cycle. The shift
      // of i / 4 makes the four shine in turn.
      const shine = Math.max(0, Math.sin((t + i / 4) * Math.PI * 2));
      const r = (3 + 13 * shine).toFixed(1);
      const star = `M0-${r}Q0 0 ${r} 0Q0 0 0 ${r}Q0 0 -${r} 0Q0 0 0-${r}Z`;
      return `<path d="${star}" transform="translate(${x} ${y})" fill="#fffbe0" opacity="${shine.toFixed(2)}"/>`;
    })
    .join('');
}

function petals(t: number, number: number, reach: number): string {
  return Array.from({ length: number }, (_, i) => {
    const angle = (i / number) * Math.PI * 2 + t;
    // Petals with an even index fly only 0.74 of the way, which makes two rings: at t = 0.5 and
    // reach 50 they are at 27.75 and the others at 37.5.
    const way = reach * (1 - (1 - t) ** 2) * (i % 2 ? 1 : 0.74);
    const fall = t * t * 14;
    return `<g opacity="${(1 - t ** 2).toFixed(2)}">${flower(Math.cos(angle) * way, Math.sin(angle) * way + fall, 7 - t * 4, i % 2 ? '#ffc9d4' : '#fff3c0', t * 180)}</g>`;
  }).join('');
}

function runner(t: number, radius: number): string {
  return Array.from({ length: 9 }, (_, i) => {
    // The dots trail one another by 0.022 of a turn, about 8 degrees, each smaller and fainter
    // than the one before. Times above 1 work, since sine and cosine repeat.
    const angle = (t - i * 0.022) * Math.PI * 2;
    const fade = 1 - i / 9;
    return `<circle cx="${(Math.cos(angle) * radius).toFixed(1)}" cy="${(Math.sin(angle) * radius - 5).toFixed(1)}" r="${(2 + fade * 6).toFixed(1)}" fill="${round('#ffffff', '#ffe08a 40%', '#ffcf5a00')}" opacity="${fade.toFixed(2)}"/>`;
  }).join('');
}

function glowingFrame(t: number): string {
  const pulse = 0.55 + 0.45 * Math.cos(t * Math.PI * 2);
  const frame = (width: number, opacity: number, more = '') =>
    `<rect x="-53" y="-53" width="106" height="106" rx="10" fill="none" stroke="#ffe08a" stroke-width="${width}" opacity="${opacity.toFixed(2)}" ${more}/>`;
  // Dash and gap add up to 200, the distance the offset moves in a cycle, so the light runs on
  // without a jump.
  const dash = `stroke-dasharray="50 150" stroke-dashoffset="${(-t * 200).toFixed(1)}"`;
  return (
    frame(10, 0.25 + pulse * 0.35, `filter="${blur(4)}"`) +
    frame(2.4, 0.5 + pulse * 0.4) +
    frame(5, 0.95, `${dash} filter="${blur(0.8)}"`)
  );
}

function taiji(angle: number): string {
  return (
    `<circle r="52" fill="${round('#fff3c400 70%', '#ffe08a88 88%', '#ffe08a00')}"/>` +
    `<g transform="rotate(${angle.toFixed(1)})"><circle r="40" fill="#f6ead0" stroke="#2b1712" stroke-width="3"/>` +
    '<path d="M0-40A40 40 0 0 1 0 40A20 20 0 0 1 0 0A20 20 0 0 0 0-40Z" fill="#2b1712"/>' +
    '<circle cy="-20" r="6" fill="#2b1712"/><circle cy="20" r="6" fill="#f6ead0"/></g>'
  );
}

function clash(t: number): string {
  const swing = Math.abs(Math.sin(t * Math.PI));
  // The flash peaks at t = 0.5, when swing has brought the blades from 34 degrees to 4, and is
  // above 0 just within a sixth of that, in frames 5 to 9.
  const flash = Math.max(0, 1 - Math.abs(t - 0.5) * 6);
  const blade = (side: number) =>
    `<g transform="scale(${side} 1) rotate(${(34 - swing * 30).toFixed(1)}) translate(-12 0)">${relief('broadsword', -30, -34, 60, side > 0 ? '#f0bd46' : '#d5dde2')}</g>`;
  return (
    blade(1) +
    blade(-1) +
    `<circle cy="-12" r="${(10 + flash * 34).toFixed(1)}" fill="${round('#ffffff', '#ffe08aaa 35%', '#ffcf5a00')}" opacity="${flash.toFixed(2)}"/>`
  );
}

function halo(t: number): string {
  const beams = Array.from({ length: 12 }, (_, i) => {
    const length = 42 + 18 * Math.sin(i * 2.1 + t * Math.PI * 2);
    return `<path d="M-4 0L0 ${(-length).toFixed(1)}L4 0Z" transform="rotate(${(i * 30 + t * 30).toFixed(1)})"/>`;
  });
  return (
    `<circle r="60" fill="${round('#fff3c4cc', '#ffd97866 45%', '#ffd97800')}"/>` +
    `<g fill="#fff0b4" opacity=".75" filter="${blur(1.6)}">${beams.join('')}</g>`
  );
}
