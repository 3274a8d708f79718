/*
 * Holds the measures of a stage picture and helpers that return SVG markup for its sky, mountains,
 * crystals and sparks. Sky and mountains both take their lower edge from the horizon, so moving it
 * shifts them together.
 */
import { across, blur, down, round } from '../paint';
import { randomFrom } from '../random';
import { ridge } from './land';

export const width = 750;
export const height = 1625;

/** Where the ground begins; the hindmost fighters stand a little below, whatever the screen. */
export const horizon = 560;

/** The middle of the fight. */
export const middle = 850;

/**
 * A negative scaleX mirrors the content without turning it upside down: -0.5 gives scale(-0.5
 * 0.5).
 */
export const at = (x: number, y: number, content: string, scaleX = 1, scaleY = Math.abs(scaleX)) =>
  `<g transform="translate(${x} ${y}) scale(${scaleX} ${scaleY})">${content}</g>`;

/**
 * Reaches 40 below the horizon, to 600, and so past the foot of the ranges at 580.
 */
export const sky = (...colors: string[]) =>
  `<rect width="${width}" height="${horizon + 40}" fill="${down(...colors)}"/>`;

export const range = (
  seed: number,
  top: number,
  color: string,
  haze: string,
  peak: number,
  steep: number,
) => ridge({ seed, width, top, foot: horizon + 20, color, haze, peak, steep });

/**
 * The colour needs the form #rrggbb, because two digits of opacity are appended to it. The tallest
 * crystal comes last and stands in front.
 */
export function crystals(color: string): string {
  const one = (x: number, h: number, lean: number) =>
    `<path transform="translate(${x}) rotate(${lean})" d="M-11 4L-13 ${-h * 0.7}L0 ${-h}L12 ${-h * 0.66}L10 4Z" fill="${across('#ffffff', color, '#3a2f6a')}" stroke="#1c1838" stroke-width="2"/>`;
  return (
    `<circle cy="-40" r="80" fill="${round(`${color}88`, `${color}00`)}"/>` +
    one(-20, 62, -18) +
    one(22, 74, 16) +
    one(0, 108, -2)
  );
}

/** Sparks in the air. */
export function lights(seed: number, count: number, color: string): string {
  const random = randomFrom(seed);
  const sparks = Array.from({ length: count }, () => {
    const r = 1 + random() * 2.6;
    return `<circle cx="${(random() * width).toFixed()}" cy="${(180 + random() * 900).toFixed()}" r="${r.toFixed(1)}" opacity="${(0.2 + random() * 0.6).toFixed(2)}"/>`;
  });
  return `<g fill="${color}" filter="${blur(0.6)}">${sparks.join('')}</g>`;
}
