export type Align = 'left' | 'center' | 'right';
export type VAlign = 'top' | 'middle' | 'bottom';

/** Everything about a text but its words and its place. */
export interface TextLook {
  font: string;
  fontSize: number;
  bold: boolean;
  color: string;
  /** Width of the outline. */
  stroke: number;
  strokeColor: string;
  align: Align;
  /** Room between two lines. */
  leading: number;
  letterSpacing: number;
}

/** What a text takes when it is made. */
export const textDefaults = { font: 'SIMKAI', fontSize: 22, color: '#000000' };

/** Height of a line, the same with every font, so that layouts never wait for one. */
export function lineHeightOf(fontSize: number): number {
  return Math.round(fontSize * 1.2);
}
