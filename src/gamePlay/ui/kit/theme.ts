/** Colours of texts, named by the ground on which they stand. */
export const textColor = {
  onPaper: '#4a2d1b',
  onPaperSoft: '#8c6a45',
  onPaperTitle: '#7a2018',
  onLacquer: '#fbefd2',
  onLacquerSoft: '#cdb081',
  /** Outline of light texts on coloured buttons and pictures. */
  outline: '#2b1712',
  good: '#489e0b',
  bad: '#eb442b',
  link: '#1d7a5c',
} as const;

export const fontSize = { small: 18, normal: 22, large: 26, title: 32 } as const;

/** Light texts on lacquer and on pictures. */
export const outlined = {
  color: textColor.onLacquer,
  stroke: 3,
  strokeColor: textColor.outline,
} as const;
