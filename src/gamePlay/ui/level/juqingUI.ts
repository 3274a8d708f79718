import { view } from '#engine';
import { storyPage, storyPicture } from './storyPage';

/** How the story begins. */
export class juqingUI extends view(
  'juqing',
  storyPage({
    img1: storyPicture('juqing_1', 0),
    img2: storyPicture('juqing_2', 1),
    img3: storyPicture('juqing_3', 2),
    img4: storyPicture('juqing_4', 3),
  }),
  { width: 750, height: 1334 },
) {}
