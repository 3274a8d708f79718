/** What kind of file a resource is; with an id, and for some a clip, it names one file. */
export class ResType {
  static readonly EFFECT = 'effect';
  static readonly MAP = 'map';
  static readonly MAP_CFG = 'mapCfg';
  static readonly AVATAR = 'avatar';
  static readonly TEMPLATE = 'template';
  static readonly FONT = 'font';
  static readonly UI_AC_BASE = 'uiACBase';
  static readonly UI_CLIP_COMMON = 'uiCommon';
  static readonly UI_ATLAS = 'uiAtlas';
  static readonly UI_CFG = 'uiCfg';
  static readonly UI_AC = 'uiAtlasClip';
  static readonly UI_CLIP = 'uiClip';
  static readonly SKILL = 'skill';
  static readonly ICON = 'icon';
  static readonly SOUND = 'sound';
  static readonly BITMAP_FONT = 'bitmapFont';
  static readonly RES_CFG = 'resCfg';
  static readonly UTIL = 'util';
  static readonly JS = 'js';
  static readonly PREFAB = 'prefab';
}
