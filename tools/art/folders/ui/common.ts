/*
 * Binds file names and sizes to the drawings that fill them and returns all as one list. The
 * drawings come from the scenery and ui modules, while territory maps, camp views and loading
 * pictures arrive as finished lists with names and sizes of their own.
 */
import { loadingPictures } from '../../loadingPictures';
import { picture } from '../../Picture';
import { arenaCourt } from '../../scenery/battlegrounds';
import { cloudPeaks } from '../../scenery/cloudPeaks';
import { gemCave } from '../../scenery/gemCave';
import { march } from '../../scenery/march';
import { podium } from '../../scenery/podium';
import { relicAltar } from '../../scenery/relicAltar';
import { starrySky } from '../../scenery/starrySky';
import { homeland, territoryMaps } from '../../scenery/territories';
import { campViews, inkOnPaper, lacquerHall, lakeAtDusk, summoning } from '../../scenery/views';
import { inkHills } from '../../ui/popups';
import { defeat, victory } from '../../ui/results';

/** Backgrounds that fill the screen, and what stands before them while a battle is loaded. */
export function pictures() {
  // The full-screen grounds share 750 by 1625, the size that the trials use too. JPEG can't hold
  // transparent pixels and PNG can, so think of what lies behind a picture before changing its
  // extension.
  return [
    picture('dl_di.jpg', 750, 1625, lakeAtDusk()),
    picture('bg_paper.jpg', 750, 1625, inkOnPaper()),
    picture('bg_hall.jpg', 750, 1625, lacquerHall()),
    picture('bg_zhaohuan1.jpg', 750, 1625, summoning()),
    picture('bg_shenqi.jpg', 750, 1625, relicAltar()),
    picture('bg_stars.jpg', 750, 1625, starrySky()),
    picture('bg_arena.jpg', 750, 1625, arenaCourt()),
    picture('bg_gemCave.jpg', 750, 1625, gemCave()),
    picture('bg_ladder.jpg', 750, 1625, cloudPeaks()),
    picture('bg_march.jpg', 750, 1625, march()),
    picture('bg_domain1.jpg', 750, 1625, homeland()),
    ...territoryMaps(),
    picture('bg_podium.jpg', 700, 940, podium()),
    picture('ink_hills.png', 684, 300, inkHills(true)),
    // For windows whose pages may have a sun already.
    picture('ink_range.png', 684, 300, inkHills(false)),
    picture('di_shengli.png', 700, 330, victory()),
    picture('di_shibai.png', 700, 300, defeat()),
    ...campViews(),
    ...loadingPictures(),
  ];
}
