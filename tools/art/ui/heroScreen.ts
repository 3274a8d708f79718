import { relief } from '../icons';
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
    lock(),
    slot('slot_equip.png', 'broadsword'),
    slot('slot_armor.png', 'chest-armor'),
    slot('slot_helmet.png', 'samurai-helmet'),
    slot('slot_boots.png', 'boots'),
    slot('slot_rune.png', 'rune-stone'),
    slot('slot_jewel.png', 'emerald-necklace'),
    slot('slot_skin.png', 'kimono', '#e8cf9a'),
    slot('slot_skill.png', 'magic-swirl'),
    picture('head_strip.png', 520, 116, headStrip()),
    picture('tier.png', 84, 84, tierBadge()),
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
