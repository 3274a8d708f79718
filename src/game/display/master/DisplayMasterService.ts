export class DisplayMasterService {
  /** Answers a mount name with its layer. */
  static readonly GET_UI_POINT = 'getUIPoint';
}
