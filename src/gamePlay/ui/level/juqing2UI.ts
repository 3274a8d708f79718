import { view } from '#engine';
import { storyPage, storyPicture } from './storyPage';

/** How the story leads to the player. */
export class juqing2UI extends view(
  'juqing2',
  storyPage({
    img1: storyPicture('juqing2_1', 0),
    img2: storyPicture('juqing2_2', 1, 0),
    img3: storyPicture('juqing2_3', 1, 1),
    img4: storyPicture('juqing2_4', 2),
    img5: storyPicture('juqing2_5', 3),
  }),
  { width: 750, height: 1334 },
) {}
