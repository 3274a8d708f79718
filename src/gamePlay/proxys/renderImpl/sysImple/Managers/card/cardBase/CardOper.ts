/** `opttype` of the hero operation "3.122". */
export class CardOper {
  static readonly LOCK = 0;
  static readonly UNLOCK = 1;

  /** Shares the hero in the chat channel given as `param2`. */
  static readonly SHARE = 2;
}
