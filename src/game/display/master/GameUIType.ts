/** Names under which layers can be asked for. */
export class GameUIType {
  static readonly MAP = 'map';
  static readonly MAIN = 'main';
  static readonly MODULE = 'module';
  static readonly MAPLOADER = 'maploader';
  static readonly PRELOADER = 'preloader';
  static readonly ALERT = 'alert';
  static readonly BOOT = 'boot';
  static readonly DEBUG_CONSOLE = 'debugConsole';
}
