/** States of the stage; each decides which layers show and which of them take input. */
export class GameStageState {
  static readonly PRELOADING = 'preloading';
  static readonly LOGIN = 'login';
  static readonly MAPLOADING = 'maploading';
  static readonly LOCK = 'lock';
  static readonly ALERT = 'alert';
  static readonly LOCK_ALERT = 'lockalert';
  static readonly NORMAL = 'normal';
  static readonly DEBUG_CONSOLE = 'debugConsole';
}
