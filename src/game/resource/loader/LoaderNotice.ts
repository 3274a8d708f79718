/** Names by which other bundles command the resource leader, and of the notices about loading. */
export class LoaderNotice {
  static readonly BASE_UI_GET = 'baseUIGet';
  static readonly START_PRELOADING = 'startPreLoading';
  static readonly SCREEN_SHOWN = 'screenShown';
  static readonly ADD_FEATURES = 'addFeatures';
  static readonly START_SECOND_LOADING = 'startSecondLoading';
  static readonly GET_RANDOM_NAME = 'getRandomName';
  static readonly GET_ICON_RESOURCE = 'getIcon';
  static readonly GET_SOUNDS_RESOURCE = 'getSounds';
  static readonly ABANDON_LOADING_SINGLE_TASK = 'abandonSingleLoadingTask';
  static readonly ABANDON_LOADING_TASK = 'abandonLoadingTask';
  static readonly GAME_PLAY_LOADED = 'gamePlayLoaded';
}
