import { ResLoader } from '#src/game/resource/loader/ResLoader';

export function letterPicture(read: boolean): string {
  return ResLoader.getFullResUrl('uiAtlasClip', 'youjian', read ? 'yidu.png' : 'weidu.png');
}
