import { tint } from '../color';
import { relief } from '../icons';
import { caption, lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { across, blur, down, emboss, round } from '../paint';
import { box, bronzeRim, cloud, materials, palette, softShadow } from '../theme';

/** What stands over the hunting party and over battles. */
export function hunt(): Picture[] {
  return [
    picture('btn_chlg.png', 250, 92, challenge()),
    picture('oper.png', 96, 56, operation()),
    picture('2times.png', 64, 40, lettering('×1', 32, 37, { size: 42 })),
    picture('4times.png', 64, 40, lettering('×2', 32, 37, { size: 42 })),
    picture('stage_plate.png', 240, 84, stagePlate()),
    picture('hunt_panel.png', 750, 330, huntPanel()),
    picture('chest_base.png', 190, 130, chestLight()),
    bestMark(),
    // The screen covers the part of the energy that is spent. The name below stays free.
    picture(
      'energy_ring.png',
      92,
      82,
      '<path d="M22 64A33 33 0 1 1 70 64" fill="none" stroke="#8fe0a8" stroke-width="6"/>',
    ),
  ];
}

/** Chests of what the party has found; the longer the hunt, the finer they are. */
export function chests(): Picture[] {
  const chest = (name: string, sign: string, color: string) =>
    picture(`box_${name}.png`, 150, 120, relief(sign, 19, 4, 112, color));
  return [
    chest('wood', 'locked-chest', '#b0763a'),
    chest('bronze', 'locked-chest', '#e0a04a'),
    chest('gold', 'open-treasure-chest', '#ffcf4a'),
  ];
}

function challenge(): string {
  const shape = 'M26 6H224L244 46L224 84H26L6 46Z';
  const leaf = `<g transform="translate(34 46) scale(.8)">${cloud(0, 0, 1, '#ffd98a66')}</g>`;
  return (
    `<path d="${shape}" fill="#ff9a4a" opacity=".55" filter="${blur(4)}"/>` +
    softShadow(`<path d="${shape}" fill="${palette.nightDeep}"/>`) +
    `<path d="${shape}" fill="${materials.bronze}"/>` +
    `<path d="M29 12H221L238 46L221 78H29L12 46Z" fill="${down('#f58a4c', '#d1402a 45%', '#7d1710')}" stroke="${palette.nightDeep}" stroke-width="1.6" filter="${emboss(3, 0.4, 0.4)}"/>` +
    `<path d="M34 17H216L226 38Q125 48 24 38Z" fill="#ffffff" opacity=".14"/>` +
    `${leaf}<g transform="translate(250 0) scale(-1 1)">${leaf}</g>`
  );
}

function operation(): string {
  return (
    softShadow(box(3, 3, 90, 46, 12, `fill="${palette.nightDeep}"`), 2, 2) +
    box(3, 3, 90, 46, 12, `fill="${down('#5b3a2c', '#2c1a14')}"`) +
    bronzeRim(3, 3, 90, 46, 12, 2.4)
  );
}

/** A hanging board for the name of the stage. */
function stagePlate(): string {
  const board = 'M14 0H226V58L206 76H34L14 58Z';
  return (
    softShadow(`<path d="${board}" fill="${palette.nightDeep}"/>`) +
    `<path d="${board}" fill="${materials.lacquer}" stroke="${materials.bronze}" stroke-width="4"/>` +
    `<path d="M22 0V55L38 69H202L218 55V0" fill="none" stroke="${palette.bronze}" stroke-width="1.2" opacity=".8"/>`
  );
}

/** The ground of the party's treasure and the buttons; its foot lies behind the bottom bar. */
function huntPanel(): string {
  const edge = across('#e0b45c00', '#f6d98c 20%', '#fff6d0', '#f6d98c 80%', '#e0b45c00');
  return (
    `<rect y="30" width="750" height="300" fill="${down('#1a0d0a00', '#2a1610e0 16%', '#2a1610f5 45%', '#160b08')}"/>` +
    `<rect y="190" width="750" height="2" fill="${edge}" opacity=".8"/>` +
    `<ellipse cx="640" cy="130" rx="130" ry="80" fill="${round('#ffcf6a55', '#ffcf6a00')}"/>`
  );
}

function chestLight(): string {
  return (
    `<ellipse cx="95" cy="104" rx="84" ry="20" fill="${round('#ffe9a0cc', '#ffc04a66 55%', '#ffc04a00')}"/>` +
    `<path d="M52 100L28 6H162L138 100Z" fill="${down('#fff3b000', '#ffe9a088')}" filter="${blur(5)}"/>`
  );
}

/** Signs and bars of what heroes have done in a battle: damage, healing, blows taken. */
export function deeds(): Picture[] {
  const kinds = [
    { sign: 'crossed-swords', color: '#dd5238' },
    { sign: 'healing', color: '#4fae6a' },
    { sign: 'shield', color: '#4f97cf' },
  ];
  return kinds.flatMap(({ sign, color }, index) => [
    picture(`img_tongji${index + 1}.png`, 36, 36, relief(sign, 2, 2, 32, color)),
    picture(
      `progress__tongji${index + 1}.png`,
      150,
      16,
      box(0.5, 0.5, 149, 15, 5, `fill="${down(tint(color, 0.4), color, tint(color, -0.35))}"`) +
        box(5, 3, 140, 4, 2, 'fill="#ffffff" opacity=".35"'),
    ),
  ]);
}

/** The mark of the strongest on a side. */
function bestMark(): Picture {
  return picture(
    'mvp.png',
    72,
    34,
    `<path d="M6 3H66L71 17L66 31H6L1 17Z" fill="${down('#ffe08a', '#d98a2a', '#8f4a14')}" stroke="${palette.nightDeep}" stroke-width="2"/>` +
      caption('最强', 36, 24, 21, '#fff8e0', '#6a2a10'),
  );
}
