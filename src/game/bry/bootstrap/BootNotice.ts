export class BootNotice {
  static readonly PRE_LOADING = 'preLoading';
  static readonly MAP_LOADING = 'mapLoading';
  static readonly SHOW_PROGRESS = 'showProgress';
  static readonly SHOW_PROGRESS_PIC = 'showProgressPic';
  static readonly CHANGE_VIEW_BG = 'changeViewBg';
  static readonly RES_VER_OK = 'resVerOk';
}
