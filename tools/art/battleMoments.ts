/*
 * Draws single frames of battle effects as SVG from a time t, by which 0 is the start and 1 the
 * end. The record finds the drawing function by the effect's number. The functions keep no state,
 * so frames can be drawn in any order and the same t gives the same picture.
 */
import type { Moment } from './effectFrames';
import { relief } from './icons';
import { blur, down, round } from './paint';

/** Effects of frames that show on the figures of a battle; (0, 0) is the middle of the body. */
export const battleMoments: Record<string, Moment> = {
  // A blow is blocked.
  20005: (t) => blocked(t),
  // Somebody falls no more, or stands up again.
  900010: (t) => saved(t),
  // Whoever is frozen stands in a block of ice.
  10201: (t) => frozen(t),
};

/**
 * Fast at first, then slowing down: half of the time gives 1 - 0.5 ** 3 = 0.875 of the way.
 */
const out = (t: number) => 1 - (1 - t) ** 3;
/**
 * Clamps to 0 and 1, so callers may pass a larger value to hold full opacity for a while.
 */
const seen = (value: number) => Math.min(1, Math.max(0, value)).toFixed(2);

function blocked(t: number): string {
  // Grows from 96 to 156 within the first third and then stays.
  const size = 96 + 60 * out(Math.min(1, t * 3));
  const sparks = Array.from({ length: 9 }, (_, i) => {
    // The sparks fly from 40 to 118 while their length shrinks from 26 to 0.
    const way = 40 + 78 * out(t);
    const angle = i * 40 + 12;
    return `<path d="M${way.toFixed()} 0l${(26 * (1 - t)).toFixed(1)} -3v6Z" transform="rotate(${angle})"/>`;
  });
  // Full until t is about 0.55, where 2.2 * (1 - t) falls below 1, then fading to nothing.
  return (
    `<g opacity="${seen(2.2 * (1 - t))}"><circle r="${(size * 0.72).toFixed()}" fill="${round('#ffffffcc', '#bfe0ff66 55%', '#bfe0ff00')}"/>` +
    `${relief('bordered-shield', -size / 2, -size / 2, size, '#b9c9d6')}<g fill="#fff3b0" stroke="#4a3a1c" stroke-width="1.6">${sparks.join('')}</g></g>`
  );
}

function saved(t: number): string {
  const rings = [0, 0.3].map((start) => {
    // The second ring runs 0.3 ahead and starts again from below: at t 0.8 it is at 0.1. The sine
    // makes a ring invisible at both ends, so the jump isn't seen.
    const own = (t + start) % 1;
    return `<ellipse cy="${(100 - 200 * own).toFixed()}" rx="${(74 - 24 * own).toFixed()}" ry="${(20 - 8 * own).toFixed()}" opacity="${seen(Math.sin(own * Math.PI))}"/>`;
  });
  // The shift of 0.08 lets the first frame show at about 0.4 instead of empty; from t 0.92 on
  // nothing is left.
  return (
    `<g opacity="${seen(Math.sin(Math.min(1, t + 0.08) * Math.PI) * 1.6)}">` +
    `<path d="M-52 112L-38-120H38L52 112Z" fill="${down('#fffbe000', '#fff0a8aa 50%', '#ffffffdd 86%', '#ffffff00')}" filter="${blur(5)}"/>` +
    `<g fill="none" stroke="#ffe27a" stroke-width="5">${rings.join('')}</g>` +
    `${relief('lotus', -38, 20 - 90 * out(t), 76, '#ffd0d8')}</g>`
  );
}

function frozen(t: number): string {
  // At t 0 and 1 the slanted stripe lies wholly outside the block, so it enters and leaves unseen.
  const glint = -150 + 300 * t;
  // Used for the ice and again as the clip of the stripe, so both keep the same edge.
  const block = 'M-66 118L-82 20L-58-84L-14-122L44-110L76-52L84 40L62 118Z';
  return (
    `<path d="${block}" fill="${down('#e9fbff99', '#8fd4f566 50%', '#4fa3dc99')}" stroke="#e9fbff" stroke-width="4" stroke-linejoin="round"/>` +
    '<path d="M-58-84L-20-40L-82 20M-20-40L44-110M-20-40L10 50L84 40M10 50L-66 118M10 50L62 118" fill="none" stroke="#ffffff" stroke-width="2.4" opacity=".65"/>' +
    `<clipPath id="ice"><path d="${block}"/></clipPath><g clip-path="url(#ice)"><path d="M${glint.toFixed()}-130h26l-70 260h-26Z" fill="#ffffff" opacity=".6"/></g>`
  );
}
