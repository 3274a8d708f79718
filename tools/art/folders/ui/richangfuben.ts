/*
 * Draws the banners of game modes and daily instances, with the small plates, buttons and stamps
 * that go with them. Both kinds of banner are layered alike: a landscape from vista, a landmark on
 * the right, a dark shade from the left, a bronze rim and the title. They differ in height, in the
 * strength of the shade and in the landmark's size. The airs are shared between them, so a new
 * colour in one changes several banners. The plates are made once when the module loads, the
 * banners whenever pictures is called.
 */
import { tint } from '../../color';
import { caption, lettering } from '../../lettering';
import { type Picture, picture } from '../../Picture';
import { across, down } from '../../paint';
import { at, crystals } from '../../scenery/ground';
import { landmarks } from '../../scenery/landmarks';
import { type Air, vista } from '../../scenery/vista';
import { box, bronzeRim, materials } from '../../theme';
import { stamp } from '../../ui/battle';
import { knob } from '../../ui/buttons';

const width = 684;
const height = 292;
/**
 * Height of the instance banners. Their landmark stands 10 above the lower edge, at 204.
 */
const low = 214;

/** A mode's land with what stands there, and its name. */
function mode(name: string, title: string, air: Air, sight: string): Picture {
  // The order matters: the shade lies over land and landmark but under the title, which starts at
  // x 30 where the shade is strongest. It has faded out at 70% of the width, about x 479, so the
  // landmark's foot at x 552 stays bright.
  return picture(
    `mode_${name}.jpg`,
    width,
    height,
    vista(width, height, air) +
      at(552, 278, sight, 1.14) +
      `<rect width="${width}" height="${height}" fill="${across('#1a0d0ae0', '#1a0d0aa0 36%', '#1a0d0a00 70%')}"/>` +
      bronzeRim(0, 0, width, height, 0, 4) +
      lettering(title, 30, 84, { size: 54, anchor: 'start' }),
  );
}

const dawn: Air = {
  sky: ['#4f8f9a', '#a9c9b4', '#f6dfa8'],
  mountain: '#5f8f78',
  light: '#fffbe0',
  seed: 2,
};
/**
 * Serves two instances, forge and star, and two modes, wujin and tianti.
 */
const night: Air = {
  sky: ['#1c1838', '#4a3a78', '#a98bc0'],
  mountain: '#3a2f5a',
  light: '#f0e0ff',
  steep: 0.9,
  seed: 4,
};
/**
 * Serves the gold instance and the modes yuanzheng and leitai. Like dawn it gives no steepness and
 * leaves that to vista.
 */
const dusk: Air = {
  sky: ['#6a3040', '#d07a4a', '#f8cf8a'],
  mountain: '#7a4a3a',
  light: '#fff0c0',
  seed: 6,
};
const spring: Air = {
  sky: ['#7a8fb8', '#e0b0b8', '#fbe3d0'],
  mountain: '#8a7a90',
  light: '#fff6e8',
  steep: 0.3,
  seed: 8,
};
/**
 * Serves the rise instance and the modes lveduo and baoshi.
 */
const depth: Air = {
  sky: ['#12303a', '#2a6a70', '#8fd0c0'],
  mountain: '#1f4a52',
  light: '#d0fff0',
  steep: 1,
  seed: 9,
};

/** Above the difficulties of a daily instance. */
const instance = (sign: string, title: string, air: Air, sight: string) =>
  picture(
    `ins_${sign}.jpg`,
    width,
    low,
    vista(width, low, air) +
      at(560, low - 10, sight, 0.86) +
      `<rect width="${width}" height="${low}" fill="${across('#1a0d0ac0', '#1a0d0a60 36%', '#1a0d0a00 70%')}"/>` +
      bronzeRim(0, 0, width, low, 0, 4) +
      lettering(title, 30, 84, { size: 54, anchor: 'start' }),
  );

/** The plates of the difficulties, from the easiest to the hardest. */
const plates = ['#4fb07c', '#5f86d8', '#9c66c8', '#dc9a3e', '#e04a3c', '#5a2a4a'].map(
  (color, index) =>
    picture(
      `diff_${index + 1}.png`,
      122,
      62,
      box(3, 3, 116, 54, 12, `fill="${down(tint(color, 0.25), color, tint(color, -0.35))}"`) +
        bronzeRim(3, 3, 116, 54, 12, 3),
    ),
);

/** What stands in the menus of modes, and in the daily instances. */
export function pictures() {
  // Landmarks of modes are wrapped in a scale of their own before mode enlarges them by 1.14, and
  // the factors multiply: 0.8 for richang ends at about 0.91. The instances pass theirs bare and
  // get 0.86. The plates are named by index + 1, from diff_1 to diff_6.
  return [
    instance('gold', '金币副本', dusk, landmarks.imgMythShop()),
    instance('forge', '锻造副本', night, landmarks.imgCombine()),
    instance('exp', '经验副本', dawn, landmarks.imgArena()),
    instance('insight', '阅历副本', spring, landmarks.imgFate()),
    instance('star', '星尘副本', night, landmarks.imgSummon()),
    instance('rise', '进阶副本', depth, landmarks.imgPalace()),
    knob('btn_left.png', 64, 'previous-button'),
    knob('btn_right.png', 64, 'next-button'),
    ...plates,
    picture('passed.png', 84, 50, stamp('通关', '#3f8f6a')),
    picture(
      'commend.png',
      64,
      34,
      box(1, 1, 60, 30, 6, `fill="${materials.cinnabar}"`) + caption('推荐', 31, 23, 20, '#fff3cf'),
    ),
    mode('richang', '日常副本', dawn, at(0, 0, landmarks.imgIns(), 0.8)),
    mode('wujin', '无尽试炼', night, at(0, 0, landmarks.imgPractice(), 0.66)),
    mode('yuanzheng', '英雄远征', dusk, at(0, 0, landmarks.imgCrossServer(), 0.7)),
    mode('huanjing', '美食幻境', spring, at(0, 0, landmarks.imgMythShop(), 0.8)),
    mode('leitai', '跨服擂台', dusk, at(0, 0, landmarks.imgArena(), 0.84)),
    mode('tianti', '跨服天梯', night, at(0, 0, landmarks.imgPalace(), 0.66)),
    mode('lveduo', '掠地夺宝', depth, at(0, 0, landmarks.imgRift(), 0.84)),
    mode('baoshi', '宝石秘境', depth, at(0, -4, crystals('#8fd0ff'), 1.6)),
  ];
}
