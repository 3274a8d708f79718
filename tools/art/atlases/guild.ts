/*
 * Builds the buttons, ribbons, donation grounds and envelopes of one screen as one list. Signs
 * with a label go through signButtons, which takes them as a record from name to icon, colour and
 * text. The other makers take one base colour and derive the lighter and darker ends of their
 * gradients from it with tint, so a new variant needs only a colour and an icon. The envelopes
 * come from the table bagKinds, which redBags turns into pictures.
 */
import { tint } from '../color';
import { relief } from '../icons';
import { lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { down, shadow } from '../paint';
import { box, cloud, palette } from '../theme';
import { knob } from '../ui/buttons';
import { signButtons, signColors } from '../ui/home';
import { seal } from '../ui/tasks';

const { cinnabar, jade, sky, violet, amber } = signColors;

/** The ways through a clan, the badges of its leaders, and what is donated. */
export function pictures(): Picture[] {
  return [
    ...signButtons({
      btnMember: ['three-friends', jade, '成员'],
      btnDonate: ['receive-money', amber, '捐献'],
      btnQuest: ['scroll-unfurled', sky, '任务'],
      btnSkill: ['spell-book', violet, '技能'],
      btnList: ['podium', cinnabar, '排行'],
      btnBoss: ['dragon-head', cinnabar, '首领'],
      btnRedBag: ['envelope', cinnabar, '红包'],
      btnClanBattle: ['crossed-swords', violet, '公会战'],
      btnShop: ['shop', jade, '商店'],
    }),
    knob('btn_notice.png', 52, 'quill-ink'),
    badge('biaoqian1.png', '#3f7fb8'),
    badge('biaoqian2.png', '#b8382a'),
    offering('img_juanxian1.png', 'coins-pile', '#a8742a'),
    offering('img_juanxian2.png', 'gold-nuggets', '#8a3a5c'),
    offering('img_juanxian3.png', 'open-treasure-chest', '#6a3f9a'),
    seal('killed.png', 94, '已击杀'),
    ...redBags(),
  ];
}

/** A ribbon on which the job stands. */
function badge(name: string, color: string): Picture {
  // The right end is notched: from x 84 the outline goes in to 76 at half height and out again.
  // The filter sits on the group around the path, so the shadow follows the stroke too.
  const shape = 'M2 3H84L76 16L84 29H2Z';
  return picture(
    name,
    86,
    34,
    `<g filter="${shadow(1.5, 1.2, palette.nightDeep, 0.5)}"><path d="${shape}" fill="${down(tint(color, 0.25), tint(color, -0.3))}" stroke="${palette.bronze}" stroke-width="2"/></g>`,
  );
}

/** The ground of a way to donate, with what is given. */
function offering(name: string, sign: string, color: string): Picture {
  // Only the frame follows these two numbers. The glow at x 102 and the sign, 50 plus half of 104,
  // are centred for a width of 204 and must be moved by hand if it changes.
  const [width, height] = [204, 200];
  return picture(
    name,
    width,
    height,
    `<rect x="3" y="3" width="${width - 6}" height="${height - 6}" rx="12" fill="${down(tint(color, 0.35), tint(color, -0.45))}" stroke="${palette.bronze}" stroke-width="3"/>` +
      `<ellipse cx="102" cy="88" rx="84" ry="70" fill="#fff3cf" opacity=".16"/>` +
      relief(sign, 50, 32, 104, '#f2c458'),
  );
}

/**
 * The number becomes part of the envelopes' file names, while the titles are numbered by the place
 * in this list. A new order would therefore give the titles other files but leave the envelopes as
 * they are.
 */
const bagKinds = [
  { number: '', title: '如意红包', color: '#c4392b', sign: 'clover' },
  { number: '1', title: '吉祥红包', color: '#b3203c', sign: 'lotus-flower' },
  { number: '2', title: '鸿运红包', color: '#96202a', sign: 'dragon-head' },
];

/** Envelopes with gifts, each also as an opened one, and their titles. */
function redBags(): Picture[] {
  // Each kind gives three pictures. The one with number "1" stands at index 1 and yields
  // hongbao1.png, hongbaoan1.png and tx_hongbao2.png, so its title counts one ahead of its
  // envelopes.
  return bagKinds.flatMap(({ number, title, color, sign }, index) => [
    envelope(`hongbao${number}.png`, color, sign),
    envelope(`hongbaoan${number}.png`, tint(color, -0.55), sign, 0.35),
    picture(`tx_hongbao${index + 1}.png`, 240, 60, lettering(title, 120, 44, { size: 40 })),
  ]);
}

/** A red envelope with its flap and a seal; `faded` hides what shines. */
function envelope(name: string, color: string, sign: string, faded = 1): Picture {
  const [width, height] = [180, 232];
  // Three stops from one colour, so the opened envelope, which gets a tinted colour, keeps the
  // same shading.
  const body = `fill="${down(tint(color, 0.2), color, tint(color, -0.3))}" stroke="${palette.nightDeep}" stroke-width="3"`;
  // The upper corners follow the body's radius of 14. The curve below aims at y 132 but reaches
  // only 105, half way from 78, so its lowest point lies under the seal centred on (90, 104).
  const flap = 'M8 22Q8 8 22 8H158Q172 8 172 22V78Q90 132 8 78Z';
  return picture(
    name,
    width,
    height,
    `<g filter="${shadow(3, 3, palette.nightDeep, 0.5)}">${box(8, 8, 164, 214, 14, body)}</g>` +
      `<path d="${flap}" fill="${down(tint(color, 0.35), tint(color, 0.05))}" stroke="#e8b656" stroke-width="3" stroke-opacity="${faded}"/>` +
      `<g opacity="${faded}">${cloud(48, 208, 0.6, '#e8b656')}${cloud(132, 204, 0.6, '#e8b656')}` +
      `<circle cx="90" cy="104" r="34" fill="${down('#ffe9a8', '#e0a63e')}" stroke="#7a4a14" stroke-width="3"/>` +
      `${relief(sign, 66, 80, 48, '#a8321f')}</g>`,
  );
}
