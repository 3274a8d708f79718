import { Color } from 'pixi.js';

const known = new Map<string, number | null>();

/** A colour as a number; none for what the renderer cannot read and would throw at. */
export function colorNumber(text: string): number | null {
  let number = known.get(text);
  if (number === undefined) {
    number = readColor(text);
    known.set(text, number);
  }
  return number;
}

export function isColor(text: unknown): text is string {
  return typeof text === 'string' && colorNumber(text) !== null;
}

function readColor(text: string): number | null {
  try {
    return new Color(text).toNumber();
  } catch {
    return null;
  }
}
