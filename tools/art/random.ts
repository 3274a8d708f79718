/** Numbers from 0 to 1 that are the same for the same seed, so that every build draws the same. */
export function randomFrom(seed: number): () => number {
  let state = (seed * 7919 + 104729) % 2147483647;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

/** A smooth line through random heights from 0 to 1, one for each unit of x. */
export function noiseLine(seed: number): (x: number) => number {
  const at = (cell: number) => {
    const value = Math.sin(cell * 127.1 + seed * 311.7) * 43758.5453;
    return value - Math.floor(value);
  };
  return (x) => {
    const cell = Math.floor(x);
    const part = x - cell;
    const smooth = part * part * (3 - 2 * part);
    return at(cell) + (at(cell + 1) - at(cell)) * smooth;
  };
}
