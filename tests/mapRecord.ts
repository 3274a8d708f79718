const flags: { readonly [sign: string]: number } = { '#': 1, m: 2, s: 4 };

/**
 * The record of a small map with cells of 54 x 36 pixels: '#' is blocked, 'm' lies under the
 * picture, 's' is safe, and everything else is open.
 */
export function mapRecord(rows: string[], clip = 256): Uint8Array {
  const cells = rows.join('');
  const bytes = new Uint8Array(12 + cells.length * 4);
  const view = new DataView(bytes.buffer);
  const measures = [1, rows[0]!.length * 54, rows.length * 36, clip, clip];
  for (const [index, value] of measures.entries()) view.setInt16(index * 2, value, true);
  bytes.set([54, 36], 10);
  for (const [index, sign] of [...cells].entries()) bytes[12 + index * 4] = flags[sign] ?? 0;
  return bytes;
}
