/** The whole number at the start of a cell, 0 when there is none, as in an empty one. */
export function readInt(cell: string): number {
  // biome-ignore lint/correctness/useParseIntRadix: a leading 0x means hexadecimal digits
  return Number.parseInt(cell) || 0;
}

/** The decimal number at the start of a cell, 0 when there is none, as in an empty one. */
export function readReal(cell: string): number {
  return Number.parseFloat(cell) || 0;
}

/** Whole numbers between separators; none in an empty cell. */
export function readInts(cell: string | null | undefined, separator = '_'): number[] {
  return cell ? cell.split(separator).map((piece) => readInt(piece)) : [];
}
