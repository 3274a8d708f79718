import { box, custom, image, type SceneNodes } from '#engine';

/** Sizes of the pictures of a page, and the room between them. */
const width = 702;
const height = 306;
const gap = 12;

const rows = 4;

/** A picture of a page. `half`: 0 and 1 are the left and the right one of two in a row. */
export const storyPicture = (name: string, row: number, half?: 0 | 1) =>
  image({
    x: half ? (width + gap) / 2 : 0,
    y: row * (height + gap),
    skin: `ui/juqing/${name}.jpg`,
  });

/** Children of a view that tells the story in four rows of pictures. */
export const storyPage = <const C extends SceneNodes>(pictures: C) => ({
  imgAdptBg: image({ skin: 'ui/baseUI/img_heidi.png', width: 750, height: 1334 }),
  // The picture behind the loading bar goes on, so that the story does not begin in the dark.
  imgGround: image({
    skin: 'ui/common/dl_di.jpg',
    width: 750,
    height: 1625,
    centerX: 0,
    centerY: 0,
    alpha: 0.35,
  }),
  boxPage: box(
    { centerX: 0, centerY: 0, width, height: rows * (height + gap) - gap },
    {
      ...pictures,
      btnSkip: custom('ScaleButton', {
        x: width - 74,
        y: 40,
        anchorX: 0.5,
        anchorY: 0.5,
        skin: 'ui/baseUI/sbtn_tiaoguo.png',
      }),
    },
  ),
});
