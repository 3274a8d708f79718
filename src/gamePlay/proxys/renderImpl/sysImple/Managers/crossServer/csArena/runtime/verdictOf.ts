import { ResLoader } from '#src/game/resource/loader/ResLoader';

/** The seal of whoever has won, or has lost. */
export function verdictOf(won: boolean): string {
  return ResLoader.getFullResUrl(
    'uiAtlasClip',
    'kuafuleitai',
    won ? 'img_sheng.png' : 'img_bai.png',
  );
}
