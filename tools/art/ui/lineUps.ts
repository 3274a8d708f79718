/*
 * Draws the parts of a window in which heroes are placed: the stone to stand on, an arrow, masks,
 * marks, button words and round grounds. Local helpers return bare SVG text that picture() wraps
 * with a name and a size, while knob() gives a finished picture. Each helper's coordinates are
 * therefore tied to the size given in the list, and the two must change together.
 */
import { caption, lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { down, emboss, round } from '../paint';
import { box, materials, palette } from '../theme';
import { stamp } from './battle';
import { knob } from './buttons';
import { tick } from './heroScreen';

/** What the window of line-ups is made of. */
export function lineUps(): Picture[] {
  return [
    picture('img_weizhidi.png', 184, 66, stand()),
    picture('free_place.png', 44, 48, arrow()),
    picture('card_mask.png', 122, 152, box(0, 0, 122, 152, 11, 'fill="#170c0a" opacity=".5"')),
    picture('chosen.png', 56, 56, tick()),
    picture('dead.png', 84, 50, stamp('阵亡', '#8d8078')),
    picture('hired.png', 50, 30, flag('租借')),
    picture('tx_kszd.png', 200, 52, words('开始战斗')),
    picture('tx_bczr.png', 200, 52, words('保存阵容')),
    picture('btn_emblem.png', 64, 64, medal()),
    knob('btn_relic.png', 64, 'crystal-shine', materials.jade, palette.cream),
  ];
}

/** The round stone on which a hero takes its place. */
function stand(): string {
  // Painted from back to front. The dark ellipse reaches down to 36 + 29 = 65 and the bronze one
  // only to 31 + 27 = 58, so a dark edge shows below and gives the stone its thickness.
  return (
    `<ellipse cx="92" cy="36" rx="90" ry="29" fill="${palette.nightDeep}"/>` +
    `<ellipse cx="92" cy="31" rx="88" ry="27" fill="${materials.bronze}"/>` +
    `<ellipse cx="92" cy="30" rx="82" ry="24" fill="${down('#5a3a2c', '#3a231c', '#2a1814')}" stroke="${palette.nightDeep}"/>` +
    `<ellipse cx="92" cy="30" rx="62" ry="17" fill="${round('#f6e2a655', '#c4954c22 70%', '#c4954c00')}" stroke="${palette.bronze}" stroke-width="1.4"/>`
  );
}

/** Says that there is room. */
function arrow(): string {
  // The point lies at 46 and half the stroke adds 1.2, which just stays inside the height of 48.
  const shape = 'M15 2H29V22H42L22 46L2 22H15Z';
  return (
    `<path d="${shape}" fill="${materials.jade}" stroke="${palette.nightDeep}" stroke-width="2.4" stroke-linejoin="round" filter="${emboss(2, 0.5, 0.4)}"/>` +
    `<path d="M18 5H26V24" fill="none" stroke="${palette.cream}" stroke-width="1.6" opacity=".7"/>`
  );
}

/** The ground of the emblem of camps. */
function medal(): string {
  return (
    `<circle cx="32" cy="32" r="31" fill="${materials.bronze}" stroke="${palette.nightDeep}"/>` +
    `<circle cx="32" cy="32" r="27" fill="${materials.night}" stroke="${palette.nightDeep}"/>`
  );
}

/**
 * The ground has a fixed width of 48: two characters of size 18 take about 36, a third would run
 * over the edge.
 */
function flag(text: string): string {
  return (
    box(
      1,
      1,
      48,
      27,
      6,
      `fill="${materials.jade}" stroke="${palette.nightDeep}" stroke-width="1.6"`,
    ) + caption(text, 25, 21, 18, palette.cream)
  );
}

/**
 * Centred for a picture 200 wide. Four characters of size 40 take about 160.
 */
function words(text: string): string {
  return lettering(text, 100, 40, { size: 40 });
}
