/*
 * Composes a night valley in its own size: vista, ground, a glowing ring and crystals at both
 * sides. The ring stays empty here, as no figure is drawn.
 */
import { round } from '../paint';
import { palette } from '../theme';
import { at, crystals } from './ground';
import { vista } from './vista';

const [width, height] = [646, 390];

/** Where a boss waits for the whole clan: a valley at night. */
export function clanLair(): string {
  const air = {
    sky: ['#151a33', '#4a3558', '#b8705a'],
    mountain: '#3a3350',
    light: '#ffb27a',
    seed: 9,
  } as const;
  // The ground ellipse reaches from -97 to 743, beyond both edges, so its ends never show inside
  // the frame.
  return [
    vista(width, height, air),
    `<ellipse cx="323" cy="348" rx="420" ry="84" fill="${round('#8a6a70', '#3a2c40')}"/>`,
    `<ellipse cx="323" cy="340" rx="190" ry="34" fill="none" stroke="#f0a060" stroke-width="4" opacity=".5"/>`,
    at(60, 350, crystals('#e08a5a'), 0.9),
    at(590, 356, crystals('#b58cf0'), -0.9, 0.9),
    `<rect x="2" y="2" width="${width - 4}" height="${height - 4}" rx="10" fill="none" stroke="${palette.bronze}" stroke-width="4"/>`,
  ].join('');
}
