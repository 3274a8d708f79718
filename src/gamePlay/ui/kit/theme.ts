/** Colours of texts, named by the ground on which they stand. */
export const textColor = {
  onPaper: '#4a2d1b',
  onPaperSoft: '#8c6a45',
  onPaperTitle: '#7a2018',
  onLacquer: '#fbefd2',
  onLacquerSoft: '#cdb081',
  /** Outline of light texts on coloured buttons and pictures. */
  outline: '#2b1712',
  /** Sentences in questions and notices on paper. */
  sentence: '#6d4226',
  link: '#1d7a5c',
  gold: '#ffd978',
  white: '#ffffff',
  /** What is enough, reached or lasting; and too little, missed or ending soon: on paper, */
  good: '#489e0b',
  bad: '#eb442b',
  /** on lacquer and pictures, */
  goodLight: '#15d334',
  badLight: '#fa5050',
  /** and for single numbers that must shine. */
  goodBright: '#00ff00',
  badBright: '#ff0000',
  /** A quiet green for what lasts or has been done, on any ground. */
  jade: '#50bc83',
  /** What is over, read or not reached. */
  faded: '#878787',
} as const;

export const fontSize = { small: 18, normal: 22, large: 26, title: 32 } as const;

/** Light texts on lacquer and on pictures. */
export const outlined = {
  color: textColor.onLacquer,
  stroke: 3,
  strokeColor: textColor.outline,
} as const;
