export interface Margins {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** Reads "top,right,bottom,left"; missing numbers are 0. */
export function parseMargins(text: string): Margins {
  const [top = 0, right = 0, bottom = 0, left = 0] = text
    .split(',')
    .map((part) => Number(part) || 0);
  return { top, right, bottom, left };
}
