import { type Margins, parseMargins } from './margins';

/** How a picture fills a larger area: its margins keep their size, the rest stretches or repeats. */
export interface SizeGrid extends Margins {
  tiles: boolean;
}

/** Reads "top,right,bottom,left[,1]"; a fifth value of 1 repeats the whole picture. */
export function parseSizeGrid(text: string): SizeGrid | null {
  if (text.trim() === '') return null;
  return { ...parseMargins(text), tiles: Number(text.split(',')[4]) === 1 };
}
