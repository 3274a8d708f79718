/*
 * Makes the pictures for VIP levels, privileges and daily packs. Two exported lists call small
 * painters, of which some return finished pictures and others only the SVG body that picture then
 * wraps. The gradients are built once when the module loads and are passed around like plain
 * colours, so one fill parameter takes either.
 */
import { caption, lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { down, shadow } from '../paint';
import { box, bronzeRim, cloud, materials, palette } from '../theme';

const crimson = down('#f2683f', '#b3261c 60%', '#6d1210');
const violet = down('#b98ae8', '#6a3ba0 60%', '#34185c');

/** The word beside which the level stands; the higher levels have a colour of their own. */
function rankWord(name: string, word: string, size: number, stroke: string): Picture {
  // The width follows the letters: VIP at size 52 gives 52 * (0.2 + 1.35) = 80.6, and SVIP gives
  // 104. The 0.45 per letter suits narrow Latin capitals; Chinese characters, about a full size
  // wide, would run over the edges.
  const width = size * (0.2 + 0.45 * word.length);
  return picture(
    name,
    width,
    size * 1.24,
    lettering(word, width / 2, size * 0.96, { size, stroke, width: size / 6, weight: 1 }),
  );
}

/** A tongue of silk with what comes on top. */
function bonusRibbon(): string {
  const shape = 'M2 2H166L158 17L166 32H2Z';
  // The gold lines stop at 160 because the notched end has already drawn back to about 164 at
  // their height.
  return (
    `<path d="${shape}" fill="${crimson}" stroke="${palette.nightDeep}" stroke-width="2" filter="${shadow(1, 2)}"/>` +
    '<path d="M4 5.5H160M4 28.5H160" stroke="#ffd98a" stroke-width="1.4" opacity=".8"/>'
  );
}

/** How long a privilege lasts. */
function lengthMark(name: string, text: string, color: string): Picture {
  // A radius of 17 is half the height of 34, which makes the ends fully round.
  return picture(
    name,
    88,
    38,
    box(2, 2, 84, 34, 17, `fill="${color}" stroke="${materials.bronze}" stroke-width="2"`) +
      caption(text, 44, 27, 22, palette.cream, palette.nightDeep),
  );
}

/** A stamp of red ink, pressed at an angle. */
function seal(text: string): string {
  // The stamp turns about 70 38, the middle of both its box and its 140 by 76 picture, so it tilts
  // without drifting.
  return (
    '<g transform="rotate(-8 70 38)" opacity=".9">' +
    box(10, 12, 120, 52, 8, `fill="none" stroke="${palette.cinnabar}" stroke-width="4"`) +
    `${caption(text, 70, 49, 32, palette.cinnabar)}</g>`
  );
}

function banner(color: string, height: number): string {
  // The height must equal that of the picture around it, since box and rim end 2 units above it.
  // The lower cloud moves along: at 200 it is placed at 130, at 160 at 90.
  return (
    box(2, 2, 654, height - 4, 14, `fill="${color}"`) +
    `${cloud(430, 40, 1.4, '#ffd98a1c')}${cloud(60, height - 70, 1.2, '#ffd98a16')}` +
    bronzeRim(2, 2, 654, height - 4, 14, 3)
  );
}

/** VIP levels and what money buys. */
export function vipPictures(): Picture[] {
  return [
    rankWord('img_vip.png', 'VIP', 52, '#7a1712'),
    rankWord('img_svip.png', 'SVIP', 52, '#3d1a6b'),
    rankWord('vip.png', 'VIP', 28, '#7a1712'),
    rankWord('svip.png', 'SVIP', 28, '#3d1a6b'),
    picture('bonus.png', 170, 36, bonusRibbon()),
    picture('strike.png', 90, 4, `<rect width="90" height="4" rx="2" fill="${palette.cinnabar}"/>`),
    lengthMark('forever.png', '永 久', materials.cinnabar),
    lengthMark('month.png', '30 天', violet),
    lengthMark('week.png', '7 天', materials.jade),
    picture('acted.png', 140, 76, seal('已激活')),
    picture('banner.png', 658, 200, banner(materials.lacquer, 200)),
  ];
}

/** The packs of the day. */
export function dailyPictures(): Picture[] {
  return [picture('bundle.png', 658, 160, banner(violet, 160))];
}
