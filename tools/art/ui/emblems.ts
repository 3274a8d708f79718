/*
 * Draws the small badges: banners and medals for the camps, further medals, leaves, signs for
 * empty slots and name plates. The exported `camps` table feeds `flag`, `medal` and `leaves`, so a
 * colour changed there changes all three. The remaining pictures take their names and signs from
 * the calls and small tables below.
 */
import { tint } from '../color';
import { glyph, relief } from '../icons';
import { caption } from '../lettering';
import { type Picture, picture } from '../Picture';
import { down, emboss, shadow } from '../paint';
import { box, bronzeRim, materials, palette } from '../theme';

/** The six camps by the numbers in their file names. */
export const camps = [
  { sign: 'small-fire', color: '#d9482f', leaf: 'hong' },
  { sign: 'water-drop', color: '#3f86cc', leaf: 'lan' },
  { sign: 'whirlwind', color: '#4aa36b', leaf: 'lv' },
  { sign: 'lightning-trio', color: '#8a5cc9', leaf: 'zi' },
  { sign: 'sun', color: '#e0a136', leaf: 'huang' },
  { sign: 'moon', color: '#59608f', leaf: 'hui' },
];

/** Signs of camps, jobs, classes and slots, and the name plates of hero kinds. */
export function emblems(): Picture[] {
  // The camp's position, from 0, numbers its banner and medal: small-fire becomes head_job0.png
  // and img_job0.png. Moving a row therefore renames these, while its leaf keeps the name in the
  // row.
  return [
    ...camps.flatMap(({ sign, color }, index) => [
      flag(`head_job${index}.png`, sign, color),
      medal(`img_job${index}.png`, 64, sign, color),
    ]),
    medal('zhanshi.png', 36, 'battle-axe', '#b5482f'),
    medal('fashi.png', 36, 'wizard-staff', '#7a55b8'),
    medal('jianshi.png', 36, 'high-shot', '#3f8f6a'),
    medal('img_quanbu.png', 40, 'yin-yang', '#a8814a'),
    medal('img_tan.png', 40, 'shield', '#8a6a3f'),
    medal('img_zhan.png', 40, 'crossed-swords', '#b5482f'),
    medal('img_fa.png', 40, 'wizard-staff', '#7a55b8'),
    medal('img_fu.png', 40, 'lotus-flower', '#3f8f6a'),
    ...leaves(),
    ...slots(),
    ...kinds(),
  ];
}

/** Six of them around a middle are the emblem of a line-up. */
function leaves(): Picture[] {
  // The outline mirrors about x 14, the middle of the picture, where the vein also runs.
  const shape = 'M14 42C-2 26 2 10 14 2C26 10 30 26 14 42Z';
  return camps.map(({ leaf, color }) =>
    picture(
      `img_${leaf}.png`,
      28,
      44,
      `<path d="${shape}" fill="${down(tint(color, 0.45), color, tint(color, -0.35))}" stroke="${palette.nightDeep}" stroke-width="2.4"/>` +
        '<path d="M14 36V14" stroke="#fff3d0" stroke-width="1.8" opacity=".7"/>',
    ),
  );
}

/** A small banner that hangs from a cell's upper left corner. */
function flag(name: string, sign: string, color: string): Picture {
  // The cloth is drawn dark, then again at .93 and shifted. Its sides move from 4 and 34 to about
  // 5.1 and 33, and its tip from 45 to about 42.9, which leaves a dark border.
  const cloth = 'M4 1H34V36L19 45L4 36Z';
  return picture(
    name,
    38,
    48,
    `<g filter="${shadow(1, 1.2, palette.nightDeep, 0.6)}"><path d="${cloth}" fill="${palette.nightDeep}"/></g>` +
      `<path d="${cloth}" transform="translate(1.4 1) scale(.93)" fill="${down(tint(color, 0.25), color, tint(color, -0.4))}"/>` +
      `<path d="M6.5 3V35L19 42L31.5 35V3" fill="none" stroke="${palette.bronzeLight}" stroke-width="1.5"/>` +
      `<g filter="${shadow(1, 0.6, palette.nightDeep, 0.7)}">${glyph(sign, 8, 8, 22, '#fff3d0')}</g>`,
  );
}

function medal(name: string, size: number, sign: string, color: string): Picture {
  const c = size / 2;
  // The sign's square must fit the coloured disc. Its half diagonal is about 0.396 of the size and
  // the disc's radius 0.41, so it fits at any size; at 64 it is 35.84 wide and starts at 14.08.
  const inner = size * 0.56;
  return picture(
    name,
    size,
    size,
    `<circle cx="${c}" cy="${c}" r="${c - 1}" fill="${palette.nightDeep}"/>` +
      `<circle cx="${c}" cy="${c}" r="${c - 2}" fill="${materials.bronze}"/>` +
      `<circle cx="${c}" cy="${c}" r="${c * 0.82}" fill="${down(tint(color, 0.3), color, tint(color, -0.4))}" stroke="${palette.nightDeep}" filter="${emboss(size / 32, 0.35, 0.35)}"/>` +
      `<g filter="${shadow(1, 0.6, palette.nightDeep, 0.7)}">${glyph(sign, c - inner / 2, c - inner / 2, inner, '#fff3d0')}</g>`,
  );
}

/** What stands in the empty places for equipment. */
function slots(): Picture[] {
  // The four signs share one dull brown and have no plate beneath them.
  const slot = (name: string, sign: string) =>
    picture(name, 72, 72, relief(sign, 6, 6, 60, '#7d6a55'));
  return [
    slot('wuqi.png', 'broadsword'),
    slot('yifu.png', 'chest-armor'),
    slot('toukui.png', 'samurai-helmet'),
    slot('xiezi.png', 'boots'),
  ];
}

function kinds(): Picture[] {
  const names = {
    shiling: '食灵',
    chushen: '厨神',
    zhujue: '主角',
    shike: '食客',
    chuniang: '厨娘',
    shishen: '食神',
  };
  // The key becomes the file name and the value the lettering. The plate spans 8 to 98, so the
  // text is centred on 53; at size 19 about four full-width characters fit.
  return Object.entries(names).map(([file, text]) =>
    picture(
      `${file}.png`,
      106,
      38,
      box(8, 6, 90, 28, 6, `fill="${materials.lacquer}"`) +
        bronzeRim(8, 6, 90, 28, 6, 2) +
        caption(text, 53, 27, 19, palette.cream),
    ),
  );
}
