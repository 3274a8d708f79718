import { relief } from '../icons';
import { caption } from '../lettering';
import { type Picture, picture } from '../Picture';
import { across, down, emboss } from '../paint';
import { bronzeRim, hollow, materials, palette } from '../theme';
import { knob } from './buttons';
import { twoStates } from './controls';

/** What the screen of one hero is made of. */
export function heroScreen(): Picture[] {
  return [
    knob('btn_share.png', 60, 'megaphone', materials.jade, palette.cream),
    knob('btn_comment.png', 60, 'conversation', materials.jade, palette.cream),
    knob('btn_legend.png', 60, 'scroll-unfurled', materials.jade, palette.cream),
    knob('btn_look.png', 60, 'eye-target', materials.jade, palette.cream),
    knob('btn_shop.png', 60, 'shop', materials.jade, palette.cream),
    figureOrCard(),
    vote('btn_like.png', 36, 'thumb-up', '#3f8f6a'),
    vote('btn_dislike.png', 36, 'thumb-down', '#8a5a4a'),
    vote('btn_heart.png', 56, 'hearts', '#d8392b'),
    picture('hot.png', 32, 32, relief('flame', 0, 0, 32, '#f0802c')),
    worn(),
    lock(),
    slot('slot_equip.png', 'broadsword'),
    slot('slot_armor.png', 'chest-armor'),
    slot('slot_helmet.png', 'samurai-helmet'),
    slot('slot_boots.png', 'boots'),
    slot('slot_jewel.png', 'emerald-necklace'),
    slot('slot_skin.png', 'kimono', '#e8cf9a'),
    picture('head_strip.png', 520, 116, headStrip()),
    picture('tier.png', 84, 84, tierBadge()),
    picture('skill_slot.png', 150, 150, skillSlot()),
    picture('suits.png', 52, 26, suits()),
    picture('task.png', 64, 64, relief('scroll-quill', 2, 2, 60, '#b07a3c')),
    picture('done.png', 60, 60, seal()),
    picture('ticked.png', 56, 56, tick()),
  ];
}

/** Shut; the selected look is open. */
function lock(): Picture {
  return twoStates('btn_lock.png', 60, 60, (open) =>
    open
      ? knob('open', 60, 'padlock-open', materials.jade, palette.cream).svg
      : knob('shut', 60, 'padlock', materials.cinnabar, palette.cream).svg,
  );
}

/** Pale until the player has voted so. */
function vote(name: string, size: number, sign: string, color: string): Picture {
  return twoStates(name, size, size, (given) =>
    relief(sign, 2, 2, size - 4, given ? color : '#c9b595'),
  );
}

/** Leads to the card of a hero, or with the selected look to its figure. */
function figureOrCard(): Picture {
  return twoStates('btn_figure.png', 60, 60, (card) => {
    const icon = card ? 'person' : 'card-joker';
    return knob(card ? 'figure' : 'card', 60, icon, materials.jade, palette.cream).svg;
  });
}

/** A corner ribbon on what is worn. */
export function worn(): Picture {
  const ribbon = 'M4 2H52V34L43 28L34 34L25 28L16 34L4 34Z';
  return picture(
    'worn.png',
    56,
    38,
    `<path d="${ribbon}" fill="${materials.cinnabar}" stroke="${palette.bronzeLight}" stroke-width="1.6"/>` +
      caption('穿戴', 28, 22, 17, palette.cream),
  );
}

/** A dark hollow with the outline of what belongs into it. */
function slot(name: string, sign: string, color = '#7d6a55'): Picture {
  return picture(
    name,
    96,
    96,
    `<g opacity=".86">${hollow(2, 2, 92, 92, 12, '#2a1a14')}</g>` +
      bronzeRim(2, 2, 92, 92, 12, 2.4) +
      relief(sign, 20, 20, 56, color),
  );
}

/** Lies under the hero's name and fades out to the right. */
function headStrip(): string {
  return (
    `<rect width="520" height="112" fill="${across('#1d0f0cd8', '#1d0f0cb0 60%', '#1d0f0c00')}"/>` +
    `<rect y="110" width="520" height="2.5" fill="${across(palette.bronze, `${palette.bronze} 40%`, '#c4954c00')}"/>`
  );
}

/** The badge of a tier; its number stands on it. */
function tierBadge(): string {
  const edge = 'M42 3L75 22V62L42 81L9 62V22Z';
  return (
    `<path d="${edge}" fill="${palette.nightDeep}"/>` +
    `<path d="${edge}" transform="translate(2.5 2.5) scale(.94)" fill="${materials.bronze}" filter="${emboss(2, 0.4, 0.4)}"/>` +
    `<path d="${edge}" transform="translate(6.3 6.3) scale(.85)" fill="${down('#9b3326', '#6d1c14', '#3f0f0b')}" stroke="${palette.nightDeep}" stroke-width="1.4"/>`
  );
}

/** The red seal on what is done. */
function seal(): string {
  return (
    `<g transform="rotate(-12 30 30)" opacity=".92">` +
    `<rect x="6" y="6" width="48" height="48" rx="8" fill="none" stroke="${palette.cinnabar}" stroke-width="4"/>` +
    `${caption('完', 30, 41, 32, palette.cinnabar)}</g>`
  );
}

/** Lies on what has been chosen. */
export function tick(): string {
  const sign = 'M16 29L25 38L41 19';
  return (
    `<circle cx="28" cy="28" r="24" fill="${materials.jade}" stroke="${palette.bronzeLight}" stroke-width="2.4" filter="${emboss(2, 0.4, 0.4)}"/>` +
    `<path d="${sign}" fill="none" stroke="${palette.nightDeep}" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/>` +
    `<path d="${sign}" fill="none" stroke="${palette.cream}" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`
  );
}

/** The ring in which a unique skill lies. */
function skillSlot(): string {
  return (
    `<circle cx="75" cy="75" r="72" fill="${materials.bronze}" stroke="${palette.nightDeep}" stroke-width="2" filter="${emboss(2, 0.4, 0.4)}"/>` +
    `<circle cx="75" cy="75" r="63" fill="${materials.lacquer}" stroke="${palette.nightDeep}" stroke-width="1.6"/>` +
    `<circle cx="75" cy="75" r="53" fill="#2a1a14" stroke="${palette.bronze}" stroke-width="1.6"/>`
  );
}

/** Marks what suits a hero. */
function suits(): string {
  return (
    `<rect x="1" y="1" width="50" height="24" rx="6" fill="${materials.cinnabar}" stroke="${palette.nightDeep}"/>` +
    caption('推荐', 26, 19, 18, palette.cream)
  );
}
