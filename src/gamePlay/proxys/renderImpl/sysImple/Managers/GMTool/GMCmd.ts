/** Message codes of the operators' command panel. */
export class GMCmd {
  /** Runs one command of the tree with the text typed as its argument. */
  static readonly REQ_CALL_SRV_FUNC = '9.9';

  /** The command tree; its arrival opens the panel. */
  static readonly UPDATE_FUN_LIST = '9.8';
}
