import { ResLoader } from '#src/game/resource/loader/ResLoader';

/** The mark of whoever has won a fight, and that of the other. */
export function sealOf(won: boolean): string {
  return ResLoader.getFullResUrl('uiACBase', won ? 'img_sheng.png' : 'img_bai.png');
}
