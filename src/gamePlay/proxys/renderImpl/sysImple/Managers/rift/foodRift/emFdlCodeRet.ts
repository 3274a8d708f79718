/** The results of "9.34" that a screen acts on. */
export const emFdlCodeRet = {
  /** A game is over: who has won, and the other hand. */
  FG_SUCC: 34,
  /** Something was picked up. */
  COLLECT: 37,
} as const;
