import { picture } from '../../Picture';
import { campViews, inkOnPaper, lacquerHall, lakeAtDusk } from '../../scenery/views';

/** Backgrounds that fill the screen. */
export function pictures() {
  return [
    picture('dl_di.jpg', 750, 1625, lakeAtDusk()),
    picture('bg_paper.jpg', 750, 1625, inkOnPaper()),
    picture('bg_hall.jpg', 750, 1625, lacquerHall()),
    ...campViews(),
  ];
}
