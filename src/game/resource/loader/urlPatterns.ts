/** Where the files of each type lie under the resource base: {0} is the id, {1} the clip. */
export const urlPatterns = {
  map: 'map/{0}/{1}',
  mapCfg: 'mapCfg/{0}',
  avatar: 'avatar/{0}/{1}',
  skill: 'skill/{0}/{1}',
  effect: 'effect/{0}/{1}',
  uiCfg: 'uiCfg/{0}',
  uiAtlas: 'res/atlas/ui/{0}/{1}',
  uiClip: 'ui/{0}/{1}',
  uiAtlasClip: 'ui/{0}/{1}',
  uiACBase: 'ui/baseUI/{0}',
  uiCommon: 'ui/common/{0}',
  icon: 'icon/{0}',
  sound: 'sound/{0}',
  bitmapFont: 'bitmapFont/{0}.fnt',
  resCfg: 'resCfg/{0}',
  template: 'template/{0}',
  font: 'font/{0}',
  util: 'util/{0}',
  js: 'js/{0}',
  prefab: 'prefab/{0}',
};

export type ResTypeName = keyof typeof urlPatterns;

/** The framework property that holds the pattern of a type. */
export function urlProperty(type: string): string {
  return `resource.url.${type === 'uiAtlasClip' ? 'uiAC' : type}`;
}
