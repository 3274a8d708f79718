import type { Picture } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { ResLoader } from '#src/game/resource/loader/ResLoader';

/** Shows the icon of that file name on either kind of picture; without a name, none. */
export function showIcon(picture: Picture, file = ''): void {
  if (picture instanceof IconApe) picture.resID = file;
  else picture.skin = file && ResLoader.getFullResUrl('icon', file);
}
