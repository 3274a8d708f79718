/** Message codes of the titles. */
export class TitleCmd {
  static readonly MSG_TITLE_INFO = '13.1';

  /** Request and reply. */
  static readonly REQ_WEAR_TITLE = '13.2';
}
