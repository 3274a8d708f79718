import { Rectangle, Texture } from 'pixi.js';

/** Left out where two looks meet: smooth drawing would mix in a line of the other one. */
const seam = 0.3;

const cuts = new WeakMap<Texture, Map<string, Texture>>();

/** One of several equally high looks that stand below one another in a picture. */
export function lookOf(whole: Texture, index: number, looks: number): Texture {
  if (looks === 1) return whole;
  let known = cuts.get(whole);
  if (!known) {
    known = new Map();
    cuts.set(whole, known);
  }
  const key = `${index}/${looks}`;
  const look = known.get(key) ?? cut(whole, index, looks);
  known.set(key, look);
  return look;
}

function cut(whole: Texture, index: number, looks: number): Texture {
  const { source, frame, orig } = whole;
  const height = orig.height / looks;
  const top = index * height;
  // Transparent borders may be missing in the frame.
  const { x, y } = whole.trim ?? { x: 0, y: 0 };
  const from = Math.max(y, index === 0 ? 0 : top + seam);
  const to = Math.min(y + frame.height, top + height - (index === looks - 1 ? 0 : seam));
  const seen = Math.max(to - from, 0);
  return new Texture({
    source,
    frame: new Rectangle(frame.x, frame.y + from - y, frame.width, seen),
    orig: new Rectangle(0, 0, orig.width, height),
    trim: new Rectangle(x, from - top, frame.width, seen),
  });
}
