/*
 * Builds the buttons, result signs and card pictures of one screen. The small round signs come
 * from seal, while the large words are set straight by lettering. Won and lost share size and
 * place and differ in the text and the fill, so they can take each other's place on the screen.
 */
import { relief } from '../icons';
import { lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { down, shadow } from '../paint';
import { box, bronzeRim, materials, palette } from '../theme';
import { knob } from '../ui/buttons';

/**
 * Handed to lettering as the fill of the lost word; the won one passes no fill and keeps
 * lettering's own.
 */
const pale = down('#f4f1ea', '#b9b2a6 55%', '#7d766c');

/** The ring: its buttons, how series have ended, and the cards that follow them. */
export function pictures(): Picture[] {
  return [
    knob('btn_format.png', 84, 'battle-gear', materials.jade, palette.cream),
    knob('btn_rank.png', 84, 'podium'),
    knob('btn_reward.png', 84, 'trophy'),
    knob('btn_thumb.png', 84, 'thumb-up'),
    knob('btn_record.png', 84, 'scroll-unfurled'),
    knob('btn_shop.png', 84, 'shop', materials.jade, palette.cream),
    seal('img_sheng.png', '胜', palette.cinnabar),
    seal('img_bai.png', '败', '#6d6a66'),
    picture('img_won.png', 300, 110, lettering('胜 利', 150, 82, { size: 84 })),
    picture('img_lost.png', 300, 110, lettering('惜 败', 150, 82, { size: 84, fill: pale })),
    picture('img_vs.png', 96, 96, relief('crossed-swords', 4, 4, 88, '#e8c27a')),
    picture('img_hidden.png', 72, 72, relief('hooded-figure', 6, 6, 60, '#a88a6a')),
    picture('card_back.png', 150, 186, cardBack()),
  ];
}

function seal(name: string, text: string, color: string): Picture {
  // Radius and half the stroke reach 23.25 from the middle, which leaves 2.75 of the 52 pixels on
  // each side for the shadow.
  const ring = `<circle cx="26" cy="26" r="22" fill="${color}" stroke="${palette.cream}" stroke-width="2.5" filter="${shadow(2, 2, palette.nightDeep, 0.5)}"/>`;
  return picture(name, 52, 52, ring + lettering(text, 26, 37, { size: 30, flat: true, width: 0 }));
}

/** Lacquer with crossed swords in a bronze frame. */
function cardBack(): string {
  const face = down('#9c3022', '#6d1a14 55%', '#3f0e0c');
  // Everything is centred on (75, 93): the inner line keeps 16 from all four edges of the 150 by
  // 186 card, and the swords start at 33 and 51 with a size of 84. The bronze frame uses the
  // rectangle of the face and comes last, so it covers the face's edge.
  return (
    box(3, 3, 144, 180, 12, `fill="${face}"`) +
    box(16, 16, 118, 154, 8, 'fill="none" stroke="#d8a347" stroke-width="2" opacity=".6"') +
    `<g opacity=".85">${relief('crossed-swords', 33, 51, 84, '#e8b95a')}</g>` +
    bronzeRim(3, 3, 144, 180, 12, 4)
  );
}
