import type { List } from '#engine';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { CardCamp } from '../type/CardCamp';

/** Fills a list whose cells have an image "star"; 0 stars leave it empty. */
export function showStars(list: List, star: number): void {
  const picture = ResLoader.getFullResUrl('uiACBase', CardCamp.getResByStar(star));
  const length = star > 0 ? CardCamp.getStarNum(star) : 0;
  list.array = Array.from({ length }, () => ({ star: picture }));
}
