import { drawing } from './render';

/** One picture of the resource set before it is drawn. */
export interface Picture {
  /** File name with its ending. */
  name: string;
  svg: string;
}

export function picture(name: string, width: number, height: number, body: string): Picture {
  return { name, svg: drawing(width, height, body) };
}
