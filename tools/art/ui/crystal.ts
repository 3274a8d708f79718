/*
 * Builds SVG markup for a cave, a cluster of cut stones and a furnace, and hands each string to
 * `picture` with a file name and a size. `stone` is the shared piece: it shades the `faces` table
 * with one colour and sets the result at a point, and `stones` calls it five times. Shapes are
 * joined in painting order, so a later string covers an earlier one.
 */
import { tint } from '../color';
import { type Picture, picture } from '../Picture';
import { ball, blur, down, emboss, round, shadow } from '../paint';
import { randomFrom } from '../random';
import { materials, palette } from '../theme';

/** The faces of a cut stone: its outline, and how light it is. */
const faces: readonly [points: string, light: number][] = [
  ['0,-120 -34,-64 -40,52 0,116', 0.1],
  ['0,-120 34,-64 40,52 0,116', -0.35],
  ['0,-120 -34,-64 0,-46 34,-64', 0.7],
  ['0,-46 -34,-64 -40,52 0,70', 0.35],
  ['0,-46 34,-64 40,52 0,70', -0.1],
  ['0,70 -40,52 0,116 40,52', -0.5],
];

export function crystal(): Picture[] {
  return [
    picture('cave.png', 674, 394, cave()),
    picture('crystal.png', 180, 260, stones()),
    picture('furnace.png', 240, 206, furnace()),
  ];
}

/** A cut stone about a point. */
export function stone(x: number, y: number, scale: number, turn: number, color: string): string {
  // The first two faces are the left and right halves of the outline; the four after them are
  // painted over these, so the order of the table matters.
  const cut = faces.map(
    ([points, light]) => `<polygon points="${points}" fill="${tint(color, light)}"/>`,
  );
  // SVG applies the transforms from the right: scale, turn, then move, so x and y stay in picture
  // units. At scale 0.42 the tip at -120 comes to -50.4 before the turn. The dark outline goes
  // first, and the outer half of its stroke stays visible around the faces.
  return (
    `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">` +
    `<polygon points="0,-120 -34,-64 -40,52 0,116 40,52 34,-64" fill="${palette.nightDeep}" stroke="${palette.nightDeep}" stroke-width="7" stroke-linejoin="round"/>` +
    `${cut.join('')}<path d="M-22-56L-27 36" stroke="#ffffff" stroke-width="5" stroke-linecap="round" opacity=".75"/></g>`
  );
}

/** The crystal among smaller ones. */
function stones(): string {
  return (
    `<ellipse cx="90" cy="130" rx="88" ry="126" fill="${round('#bfe9ffaa', '#6fb8ff44 50%', '#6fb8ff00')}"/>` +
    stone(40, 190, 0.42, -24, '#8f7fe0') +
    stone(142, 192, 0.4, 22, '#5fc0d8') +
    stone(90, 134, 1, 0, '#58a8f0') +
    stone(62, 222, 0.28, -12, '#5fc0d8') +
    stone(120, 224, 0.26, 14, '#b48af0')
  );
}

/** A round floor of stone under the night of a cave, lit by the crystal. */
function cave(): string {
  const random = randomFrom(47);
  // With draws from 0 to 1, x runs from 20 to 654 and y from 14 to 254, which keeps the sparks
  // inside the frame.
  const sparks = Array.from({ length: 46 }, () => {
    const [x, y] = [20 + random() * 634, 14 + random() * 240];
    return `<circle cx="${x}" cy="${y}" r="${0.8 + random() * 1.8}" opacity="${0.3 + random() * 0.6}"/>`;
  });
  // The bronze border stands outside the clipped group. Its stroke of 3, inset by 1.5, ends
  // exactly at the picture's edge.
  return (
    `<clipPath id="frame"><rect width="674" height="394" rx="14"/></clipPath><g clip-path="url(#frame)">` +
    `<rect width="674" height="394" fill="${down('#14193c', '#27346e 52%', '#3a4a8c 66%', '#1a2148')}"/>` +
    `<path d="M0 0H674V90L610 40L560 120L500 36L450 74L400 20L330 62L270 18L220 84L170 34L120 128L60 44L0 96Z" fill="#0d1129"/>` +
    `<ellipse cx="337" cy="170" rx="330" ry="190" fill="${round('#8fd0ff77', '#5f8fe033 55%', '#5f8fe000')}"/>` +
    `<g fill="#d9f0ff">${sparks.join('')}</g>` +
    `<ellipse cx="337" cy="304" rx="328" ry="84" fill="#11163a" opacity=".7" filter="${blur(6)}"/>` +
    `<ellipse cx="337" cy="296" rx="320" ry="78" fill="${round('#8fb4ee', '#4f66ac 45%', '#2b3874')}" stroke="#0d1129" stroke-width="3"/>` +
    `<ellipse cx="337" cy="292" rx="250" ry="58" fill="none" stroke="#cfe6ff" stroke-width="2" opacity=".6"/>` +
    `<ellipse cx="337" cy="290" rx="130" ry="30" fill="none" stroke="#cfe6ff" stroke-width="2" opacity=".7"/></g>` +
    `<rect x="1.5" y="1.5" width="671" height="391" rx="13" fill="none" stroke="${palette.bronze}" stroke-width="3"/>`
  );
}

/** A bronze tripod with fire below, which bears what is made. */
function furnace(): string {
  // The flames come before the bowl, which hides their tips.
  return (
    `<ellipse cx="120" cy="100" rx="116" ry="96" fill="${round('#ffd97877', '#ffb45a22 60%', '#ffb45a00')}"/>` +
    `<path d="M86 196C84 170 104 172 108 152C122 164 116 176 126 180C130 172 136 166 134 158C152 172 156 184 152 196Z" fill="${down('#fff0a8', '#ff9a3c', '#d0402c')}"/>` +
    `<g stroke="${palette.nightDeep}" stroke-width="4" stroke-linejoin="round" filter="${shadow(3, 3)}">` +
    `<path d="M62 150L50 202H68L84 158ZM178 150L190 202H172L156 158Z" fill="${materials.bronze}"/>` +
    `<path d="M44 60C30 120 70 168 120 168C170 168 210 120 196 60Z" fill="${ball('#e9c987', '#b0803c 55%', '#5a3a1c')}" filter="${emboss(2, 0.4, 0.35)}"/>` +
    `<ellipse cx="120" cy="60" rx="78" ry="18" fill="#2a1814"/></g>`
  );
}
