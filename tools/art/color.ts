/** The colour moved towards black (below 0) or white (above 0), by a part from 0 to 1. */
export function tint(color: string, amount: number): string {
  return mix(color, amount < 0 ? '#000000' : '#ffffff', Math.abs(amount));
}

export function mix(a: string, b: string, part: number): string {
  const channel = (at: number) => {
    const from = Number.parseInt(a.slice(at, at + 2), 16);
    const to = Number.parseInt(b.slice(at, at + 2), 16);
    return Math.round(from + (to - from) * part)
      .toString(16)
      .padStart(2, '0');
  };
  return `#${channel(1)}${channel(3)}${channel(5)}`;
}
