import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';

/** What lies under the feet of a role. */
export function shadowPicture(name: string, baseUI: boolean): IconApe {
  const shadow = new IconApe(name, baseUI);
  shadow.anchorX = 0.5;
  shadow.anchorY = 0.5;
  return shadow;
}
