/**
 * Names by which `DisplayMaster` tells notices apart; those about modules are also the keys of its
 * log lines.
 */
export class DisplayMasterNotice {
  static readonly CHANGE_STATE = 'changeState';
  static readonly SHOW_MODULE = 'showModule';
  static readonly HIDE_MODULE = 'hideModule';
  static readonly REGISTER_MODULE = 'registerModule';
  static readonly REMOVE_MODULE = 'removeModule';
  static readonly Debug_INFO = 'debugInfo';
}
