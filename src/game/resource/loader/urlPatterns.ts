import { ResType } from './ResType';

/** Where the files of each type lie under the resource base: {0} is the id, {1} the clip. */
export const urlPatterns = {
  [ResType.MAP]: 'map/{0}/{1}',
  [ResType.MAP_CFG]: 'mapCfg/{0}',
  [ResType.AVATAR]: 'avatar/{0}/{1}',
  [ResType.SKILL]: 'skill/{0}/{1}',
  [ResType.EFFECT]: 'effect/{0}/{1}',
  [ResType.UI_CFG]: 'uiCfg/{0}',
  [ResType.UI_ATLAS]: 'res/atlas/ui/{0}/{1}',
  [ResType.UI_CLIP]: 'ui/{0}/{1}',
  [ResType.UI_AC]: 'ui/{0}/{1}',
  [ResType.UI_AC_BASE]: 'ui/baseUI/{0}',
  [ResType.UI_CLIP_COMMON]: 'ui/common/{0}',
  [ResType.ICON]: 'icon/{0}',
  [ResType.SOUND]: 'sound/{0}',
  [ResType.BITMAP_FONT]: 'bitmapFont/{0}.fnt',
  [ResType.RES_CFG]: 'resCfg/{0}',
  [ResType.TEMPLATE]: 'template/{0}',
  [ResType.FONT]: 'font/{0}',
  [ResType.UTIL]: 'util/{0}',
  [ResType.JS]: 'js/{0}',
  [ResType.PREFAB]: 'prefab/{0}',
};

export type ResTypeName = keyof typeof urlPatterns;

/** The framework property that holds the pattern of a type. */
export function urlProperty(type: string): string {
  return `resource.url.${type === ResType.UI_AC ? 'uiAC' : type}`;
}
