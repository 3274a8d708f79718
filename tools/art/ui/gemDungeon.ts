/*
 * Draws the pictures of the gem dungeon: ledges with crystals, the path, stars, a seal and one
 * wide cave banner per gem colour. Crystals come from the shared stone helper, and the code here
 * chooses their place, size, tilt and colour. The only varied layout is that of the caves, which
 * is seeded from the chapter's index. Some file names, such as spot.png, also occur in the
 * expedition list with another size, so names are unique only within one list.
 */
import { tint } from '../color';
import { caption } from '../lettering';
import { type Picture, picture } from '../Picture';
import { blur, down, emboss, round, shadow } from '../paint';
import { randomFrom } from '../random';
import { palette } from '../theme';
import { stone } from './crystal';

/** The gems of the chapters. */
const gems = [
  '#e8563c',
  '#45b878',
  '#62b8e8',
  '#a06ae0',
  '#e8b23c',
  '#f0782c',
  '#7fd8f0',
  '#d86ac8',
];

/** The stages and chapters of the gem dungeon. */
export function gemDungeon(): Picture[] {
  // The order of the gems decides the numbers of the caves and their seeds. Inserting a colour in
  // the middle renumbers the later files and changes their crystals; adding one at the end leaves
  // the others as they are.
  return [
    picture('spot.png', 200, 150, spot('#58a8f0', '#8f7fe0')),
    picture('spot_boss.png', 200, 150, spot('#f0783c', '#e8b23c')),
    picture('glow.png', 200, 150, glow()),
    picture('path.png', 300, 156, steps()),
    picture('img_star.png', 40, 40, star('#ffe27a', '#e89a2c')),
    picture('img_star2.png', 40, 40, star('#7a7f98', '#3c4058')),
    picture('fold.png', 28, 24, '<path d="M3 5H25L14 21Z" fill="#fbefd2"/>'),
    picture('perfect.png', 240, 130, seal()),
    ...gems.map((color, index) => picture(`cave_${index + 1}.png`, 630, 146, cave(color, index))),
  ];
}

function star(light: string, dark: string): string {
  return `<path d="M20 3L25 14.5L37.5 15.8L28 24.2L30.8 36.5L20 30L9.2 36.5L12 24.2L2.5 15.8L15 14.5Z" fill="${down(light, dark)}" stroke="${palette.nightDeep}" stroke-width="2" stroke-linejoin="round" filter="${emboss(1.5, 0.5, 0.3)}"/>`;
}

/** A ledge of rock on which crystals grow. */
function spot(color: string, other: string): string {
  // The two small crystals are drawn before the large one, which therefore stands in front. The
  // first colour is used for the large crystal and the glow behind it, the second for the small
  // ones.
  return (
    `<ellipse cx="100" cy="112" rx="94" ry="30" fill="#05081c" opacity=".6" filter="${blur(4)}"/>` +
    `<path d="M8 98L30 78L82 70L134 72L176 80L194 100L170 128L118 142L62 138L24 122Z" fill="${down('#6f7cb4', '#3c467c 45%', '#1c2248')}" stroke="${palette.nightDeep}" stroke-width="3" stroke-linejoin="round"/>` +
    `<path d="M8 98L30 78L82 70L134 72L176 80L194 100L150 108L60 108Z" fill="${down('#a4b2e4', '#6c7ab8')}" opacity=".8"/>` +
    `<ellipse cx="100" cy="66" rx="70" ry="50" fill="${round(`${color}88`, `${color}00`)}"/>` +
    stone(66, 66, 0.26, -16, other) +
    stone(136, 68, 0.24, 18, other) +
    stone(100, 58, 0.4, 0, color)
  );
}

function glow(): string {
  return (
    `<ellipse cx="100" cy="100" rx="98" ry="46" fill="${round('#fff2a8cc', '#ffd05a77 55%', '#ffb03000')}"/>` +
    `<ellipse cx="100" cy="102" rx="92" ry="38" fill="none" stroke="#ffe89a" stroke-width="4" opacity=".9"/>`
  );
}

/** Stepping stones from one side down to the other. */
function steps(): string {
  const stones = Array.from({ length: 7 }, (_, i) => {
    // The sine bends the straight descent a little: the stones start at 22, 12, the second lies at
    // 64, 39.7 and the last at 274, 135.8. With its shade the last one ends near 148, inside the
    // height of 156.
    const [x, y] = [22 + i * 42, 12 + i * 21 + 8 * Math.sin(i)];
    return `<ellipse cx="${x}" cy="${(y + 4).toFixed(1)}" rx="15" ry="8" fill="#0a0e28"/><ellipse cx="${x}" cy="${y.toFixed(1)}" rx="15" ry="8" fill="${down('#b8c8f4', '#5c6aa8')}"/>`;
  });
  // The opacity belongs to the group and not to the single ellipses, so the dark shades do not
  // show through the stones above them.
  return `<g opacity=".85">${stones.join('')}</g>`;
}

function seal(): string {
  return (
    `<g transform="rotate(-8 120 65)"><rect x="14" y="20" width="212" height="88" rx="12" fill="none" stroke="#c8402e" stroke-width="7"/>` +
    `<rect x="26" y="31" width="188" height="66" rx="6" fill="none" stroke="#c8402e" stroke-width="2.5"/>` +
    `${caption('完美通关', 120, 78, 40, '#c8402e')}</g>`
  );
}

/** The way into a cave, lit by its gems. */
function cave(color: string, seed: number): string {
  // Seeds run from 5 for the first chapter over 18 for the second to 96 for the eighth, so no two
  // chapters start from the same number.
  const random = randomFrom(seed * 13 + 5);
  const crystals = Array.from({ length: 9 }, (_, i) => {
    const x = 250 + i * 42 + random() * 20;
    // Each crystal takes four numbers in a fixed order: x, y, size, tilt. An extra call or another
    // order would shift every later crystal of the cave. For numbers from 0 to 1, y lies between
    // 102 and 118, size between 0.2 and 0.46 and tilt between -25 and 25.
    return stone(x, 118 - random() * 16, 0.2 + random() * 0.26, (random() - 0.5) * 50, color);
  });
  // The floor is drawn after the crystals to cover their feet. The border stays outside the
  // clipped group; its stroke of 4 fills exactly the outermost 4 pixels. The clip's id is the same
  // for all caves, so two of them must not be placed in one SVG document.
  return (
    `<clipPath id="frame"><rect width="630" height="146" rx="14"/></clipPath><g clip-path="url(#frame)">` +
    `<rect width="630" height="146" fill="${down(tint(color, -0.75), tint(color, -0.55), tint(color, -0.8))}"/>` +
    `<ellipse cx="420" cy="110" rx="260" ry="100" fill="${round(`${color}88`, `${color}00`)}"/>` +
    `<path d="M0 0H630V26L580 44L536 18L480 52L430 20L370 38L310 14L250 46L190 20L130 40L70 16L0 40Z" fill="#0a0c20" opacity=".75"/>` +
    `<g filter="${shadow(3, 3)}">${crystals.join('')}</g>` +
    `<path d="M0 146V116L60 128L140 122L240 134L360 128L480 138L630 124V146Z" fill="#0a0c20" opacity=".8"/></g>` +
    `<rect x="2" y="2" width="626" height="142" rx="13" fill="none" stroke="${palette.bronze}" stroke-width="4"/>`
  );
}
