/*
 * Turns the measurements of the town table into scene nodes laid on the town's picture. Grounds
 * alternate with boxes of buildings and walkers, and their order in townMap decides what covers
 * what. Those boxes have no offset, so buildings and way points use the table's coordinates
 * unchanged. The tree is built once, when the module loads.
 */
import { box, each, image, label, type SceneNode, sprite } from '#engine';
import { redDot } from '../kit/frames';
import { fontSize, textColor } from '../kit/theme';
import { town } from './town';

// The town of the home screen: its grounds, the buildings and the people on the streets.

const { layers, buildings, footRoom, walks } = town;

const picture = (name: string) => `ui/zhujieperson/${name}.png`;

const ground = (layer: keyof typeof layers, ending = 'png') => {
  const { width, height, y } = layers[layer];
  return image({ skin: `ui/zhujiemian/town_${layer}.${ending}`, y, width, height });
};

/** A building with its sign and its red dot; grey, with the reason, while it is locked. */
const building = <const D extends string = never>(control: keyof typeof buildings, dot?: D) => {
  const { x, y, width, height } = buildings[control];
  // Control names double as file names: imgMythShop becomes mythshop, so a renamed control needs
  // town_, closed_ and sign_ pictures to match.
  const file = control.replace('img', '').toLowerCase();
  // The table's y is the foot line, not an edge of the picture: imgRift has foot 240 - 16 = 224,
  // so its top is 690 - 224 = 466 and its left edge 335 - 130 = 205.
  const foot = height - footRoom;
  // Measured inside the building's picture. The lock plate and the red dot are offsets from it, so
  // they move with the sign.
  const sign = { x: width / 2 - 70, y: foot - 14 };
  return image(
    { x: x - width / 2, y: y - foot, width, height },
    {
      lock: box(
        { visible: false },
        {
          imgClosed: image({ skin: picture(`closed_${file}`) }),
          imgReason: image({ skin: picture('lock_plate'), x: sign.x, y: sign.y + 44 }),
          desc: label({
            x: sign.x + 32,
            y: sign.y + 50,
            width: 98,
            align: 'center',
            fontSize: fontSize.small,
            color: textColor.onLacquer,
          }),
        },
      ),
      content: image({ skin: picture(`town_${file}`) }),
      // Holds the life on the building, which the town's table names.
      model: box({ x: width / 2, y: foot }),
      imgSign: image({ ...sign, skin: picture(`sign_${file}`) }),
      ...each(dot ? [dot] : [], () => redDot({ x: sign.x + 130, y: sign.y + 12 })),
    },
  );
};

type Way = readonly (readonly [x: number, y: number])[];

/** Somebody's figure and way points. */
const walker = (way: Way): SceneNode => {
  // The figure starts on the first point, so a way needs at least one; an empty way would throw
  // here.
  const [x, y] = way[0]!;
  // The points become children path0, path1 and so on, in the order of the way, as sprites without
  // a picture.
  const points = way.map(([x, y], index) => [`path${index}`, sprite({ x, y })]);
  return box({}, { model: box({ x, y }), ...Object.fromEntries(points) });
};

/**
 * Pairs names and ways by position, so there must be at least as many ways as names: the street
 * has seven of each, lane and green six.
 */
const walkers = <const K extends string>(names: readonly K[], ways: readonly Way[]) =>
  each(names, (index) => walker(ways[index]!));

/** What stands on the town's picture, from the farthest to the nearest. */
export const townMap = {
  imgScrollBg1: ground(1, 'jpg'),
  boxMetroArea: box({ width: town.width, height: 360 }),
  imgScrollBg2: ground(2),
  boxScroll2: box(
    {},
    {
      imgRift: building('imgRift', 'imgTipRift'),
      imgPalace: building('imgPalace', 'imgTipPalace'),
      imgPractice: building('imgPractice', 'imgTipPractice'),
      imgFate: building('imgFate', 'imgTipFate'),
    },
  ),
  imgScrollBg3: ground(3),
  boxScroll3: box(
    {},
    {
      // Behind the signs, which must stay readable.
      ...walkers(
        [
          ...(['imgmodel13', 'imgmodel14', 'imgmodel15', 'imgmodel16'] as const),
          ...(['imgmodel17', 'imgmodel18', 'imgmodel19'] as const),
        ],
        walks.street,
      ),
      imgArena: building('imgArena', 'imgTipArena'),
      imgSummon: building('imgSummon', 'imgTipSum'),
      imgClan: building('imgClan'),
      imgWishing: building('imgWishing'),
      ...walkers(
        ['imgmodel1', 'imgmodel2', 'imgmodel3', 'imgmodel4', 'imgmodel5', 'imgmodel6'],
        walks.lane,
      ),
      ...walkers(
        ['imgmodel7', 'imgmodel8', 'imgmodel9', 'imgmodel10', 'imgmodel11', 'imgmodel12'],
        walks.green,
      ),
      imgCombine: building('imgCombine', 'imgTipCombine'),
      imgIns: building('imgIns', 'imgTipTraining'),
      imgMythShop: building('imgMythShop', 'imgTipMythShop'),
      imgCrossServer: building('imgCrossServer', 'imgTipCrossServer'),
    },
  ),
  imgScrollBg4: ground(4),
};
