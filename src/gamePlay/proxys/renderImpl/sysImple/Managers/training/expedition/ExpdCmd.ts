/** Message codes of the endless trial's support heroes. */
export class ExpdCmd {
  /** No message: the trial's operation results arrive under this code. */
  static readonly UPDATE_INFO = '13.3';
  static readonly REQ_DISPATCH = '13.11';
  static readonly REQ_HIRE = '13.12';
  static readonly MSG_DISPATCH_INFO = '13.14';

  /** Request and reply. */
  static readonly MSG_ALLINFO = '10.35';
}
