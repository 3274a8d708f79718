import type { List } from '#engine';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { CardCamp } from '../type/CardCamp';

/** Fills a list whose cells have an image "star". */
export function showStars(list: List, star: number): void {
  const picture = ResLoader.getFullResUrl('uiACBase', CardCamp.getResByStar(star));
  list.array = Array.from({ length: CardCamp.getStarNum(star) }, () => ({ star: picture }));
}
