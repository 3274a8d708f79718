import type { Picture } from '#engine';
import { ResLoader } from '#src/game/resource/loader/ResLoader';

/** The most that can be won against somebody. */
export const MAX_STAR = 3;

/** Lights as many of the stars as were won. */
export function showStars(stars: readonly Picture[], won: number): void {
  for (const [index, star] of stars.entries()) {
    const name = won > index ? 'img_star1.png' : 'img_star2.png';
    star.skin = ResLoader.getFullResUrl('uiAtlasClip', 'guildWar', name);
  }
}
