import { Color } from 'pixi.js';

const known = new Map<string, boolean>();

/** Whether the renderer can read a colour; it throws at others while it draws. */
export function isColor(text: unknown): text is string {
  if (typeof text !== 'string') return false;
  let valid = known.get(text);
  if (valid === undefined) {
    try {
      valid = new Color(text).alpha >= 0;
    } catch {
      valid = false;
    }
    known.set(text, valid);
  }
  return valid;
}
