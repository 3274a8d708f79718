/*
 * Paints how battles end, along with the buttons that lead a beaten party onward and small signs
 * for fights and territories. Victory and defeat share one ribbon and differ in its colours, in
 * the emblem behind it and in the filters laid over it. Both count on a width of 700, around whose
 * middle, 350, the ribbon is mirrored.
 */
import { relief } from '../icons';
import { lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { blur, down, emboss, frayed, round, shadow } from '../paint';
import { materials, palette } from '../theme';
import { medallion } from './home';
import { title } from './popups';

/** The results of battles, and what makes a beaten party stronger. */
export function results(): Picture[] {
  // Each key becomes part of a file name, so buzhen yields btn_buzhen.png; renaming a key renames
  // its picture. The pairs hold the sign and the ground colour in the order in which medallion
  // takes them.
  const ways: Record<string, [sign: string, ground: string]> = {
    buzhen: ['battle-gear', '#2f8a7d'],
    yingxiong: ['muscle-up', '#c0562a'],
    zhaohuan: ['three-friends', '#3f8f6a'],
    shenqi: ['magic-trident', '#3f7fa8'],
    fuwen: ['rune-stone', '#7a55a8'],
    maoxian: ['fast-arrow', '#c98a2e'],
    tuijian: ['gems', '#b8382a'],
    zhuangbei: ['breastplate', '#5a6a8a'],
    hecheng: ['anvil', '#8a5a3a'],
  };
  return [
    picture('victory.png', 700, 330, victory()),
    picture('defeat.png', 700, 300, defeat()),
    title('art_earned.png', '冒险收获'),
    ...Object.entries(ways).map(([name, [sign, ground]]) =>
      picture(`btn_${name}.png`, 92, 84, medallion(sign, ground)),
    ),
  ];
}

const tail = 'M92 176L20 168L44 204L16 240L112 236Z';

function ribbon(face: string, back: string, rim: string): string {
  // The control point 40 above the ends lifts the middle by half of that, so the upper edge rises
  // from 152 to 132. The rim lines use the same 40 and thus stay parallel to the edges.
  const body = 'M78 152Q350 112 622 152V226Q350 186 78 226Z';
  const line = (y: number) => `M84 ${y}Q350 ${y - 40} 616 ${y}`;
  const end = `<path d="${tail}" fill="${back}" stroke="${palette.nightDeep}" stroke-width="3"/>`;
  // The right tail is the left one flipped by x to 700 - x. Both are painted before the body,
  // which covers their inner ends from 78 to 92 and beyond, and the one filter gives all three a
  // common shadow.
  return (
    `<g filter="${shadow(5, 5, palette.nightDeep, 0.6)}">${end}` +
    `<g transform="translate(700 0) scale(-1 1)">${end}</g>` +
    `<path d="${body}" fill="${face}" stroke="${palette.nightDeep}" stroke-width="3"/></g>` +
    `<path d="${line(161)}${line(217)}" fill="none" stroke="${rim}" stroke-width="3"/>`
  );
}

export function victory(): string {
  const leaves = relief('laurels', 222, 0, 256, '#f3c04a');
  // A star with four tips at distance r and four notches at a fifth of it: for r 28 the notches
  // lie 5.6 from the middle on both axes.
  const spark = (x: number, y: number, r: number) =>
    `<path d="M${x} ${y - r}L${x + r / 5} ${y - r / 5}L${x + r} ${y}L${x + r / 5} ${y + r / 5}L${x} ${y + r}L${x - r / 5} ${y + r / 5}L${x - r} ${y}L${x - r / 5} ${y - r / 5}Z" fill="#fffbe0"/>`;
  // The ribbon comes after laurels and swords and hides their lower parts. The swords are drawn
  // from -62 to 62 around the shifted origin, which centres them on 350.
  return (
    `<ellipse cx="350" cy="150" rx="340" ry="140" fill="${round('#ffe08acc', '#ffb04a55 50%', '#ffb04a00')}"/>` +
    leaves +
    `<g transform="translate(350 92)">${relief('crossed-swords', -62, -62, 124, '#f6ecd0')}</g>` +
    ribbon(down('#f0563c', '#c02a1c 50%', '#7d1410'), '#7d1410', materials.bronzeFlat) +
    lettering('胜 利', 350, 226, { size: 118, spacing: 6 }) +
    spark(150, 108, 22) +
    spark(560, 84, 28) +
    spark(604, 262, 16) +
    spark(108, 262, 14)
  );
}

/** Torn cloth without any gold. */
export function defeat(): string {
  // The fraying wraps the finished ribbon, so cloth, rim lines and shadow are torn together. The
  // crack and the word are added outside that group and keep their own outlines.
  return (
    `<ellipse cx="350" cy="160" rx="330" ry="120" fill="${round('#5a6a8088', '#5a6a8000')}"/>` +
    `<g opacity=".9">${relief('broken-shield', 274, 4, 152, '#8d97a5')}</g>` +
    `<g filter="${frayed(26, 12, 4)}">${ribbon(down('#6a7688', '#434c5c 50%', '#262c38'), '#262c38', '#98a4b4')}</g>` +
    `<path d="M470 132L452 170L474 186L448 222" fill="none" stroke="#161a22" stroke-width="5" filter="${blur(1)}"/>` +
    `<g filter="${emboss(2, 0.3, 0.3)}">` +
    `${lettering('失 败', 350, 220, { size: 104, spacing: 6, fill: down('#f2f5f8', '#b8c2ce 55%', '#77828f'), stroke: '#1c222c' })}</g>`
  );
}

/** A round stamp with one character. */
export function seal(name: string, text: string, color: string): Picture {
  const ring = `<circle cx="26" cy="26" r="22" fill="${color}" stroke="${palette.cream}" stroke-width="2.5" filter="${shadow(1.5, 1.5, palette.nightDeep, 0.5)}"/>`;
  return picture(name, 52, 52, ring + lettering(text, 26, 37, { size: 30, flat: true, width: 0 }));
}

/** How a fight has ended for one of the two. */
export const fightSeals = (): Picture[] => [
  seal('img_sheng.png', '胜', palette.cinnabar),
  seal('img_bai.png', '败', '#6d6a66'),
];

/** Whether those who hold a territory are safe there, or can be attacked. */
export const guardSigns = (): Picture[] => [
  picture('1st1.png', 42, 42, relief('checked-shield', 2, 2, 38, '#6ad08a')),
  picture('2nd1.png', 42, 42, relief('crossed-swords', 2, 2, 38, '#f0704a')),
];
