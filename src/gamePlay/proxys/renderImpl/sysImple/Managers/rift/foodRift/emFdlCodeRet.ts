/** The results of "9.34" that a screen acts on. */
export const emFdlCodeRet = {
  /** The player has too little of a currency. */
  PAY: 33,
  /** A game is over: who has won, and the other hand. */
  FG_SUCC: 34,
  /** Something was picked up. */
  COLLECT: 37,
} as const;
