/*
 * Builds the pictures of the gift, pack, fund and login windows as SVG markup. The exported
 * functions return lists of pictures and decide the file names, sizes and colours; the helpers
 * below them do the drawing. Some helpers return bare markup, which callers join with + so that
 * later parts lie over earlier ones, while others wrap their markup in a finished picture. Several
 * helpers append two hex digits of opacity to a colour, so such colours must be written as # and
 * six digits.
 */
import { plaque } from '../eventTabs';
import { glyph, relief } from '../icons';
import { caption, lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { across, blur, down, round, shadow } from '../paint';
import { ridge } from '../scenery/land';
import { box, bronzeRim, cloud, palette } from '../theme';

const tabs = [
  { name: 'tab_sign', text: '签 到', sign: 'calendar', color: '#3f8fc6' },
  { name: 'tab_month', text: '月 卡', sign: 'card-pickup', color: '#c98a2e' },
  { name: 'tab_leap', text: '累充好礼', sign: 'open-treasure-chest', color: '#b8382a' },
  { name: 'tab_code', text: '激活码', sign: 'ticket', color: '#3f8f6a' },
];

/** The window of the daily gifts, and what belongs to it. */
export function welfarePictures(): Picture[] {
  // The gold pictures share one glow and differ in sign and size: indexes 0, 1 and 2 give piles of
  // 74, 88 and 102 pixels. The order of the signs therefore decides both the file number and the
  // size.
  return [
    ...tabs.map(plaque),
    picture('more.png', 88, 48, seal('充值再领', '#3f8f6a')),
    card('card1.png', '#7d93a8', '#e8eef2', 'moon'),
    card('card2.png', '#a8712a', '#fff0c4', 'sun'),
    picture('gift.png', 180, 180, glow(180, '#ffd98a') + relief('present', 24, 22, 132, '#d9483c')),
    banner('first.png', ['#4a1626', '#b8382a 55%', '#f4c06a'], '每日首充', 'swap-bag', '#f0bd46'),
    banner(
      'luxury.png',
      ['#2b1f5c', '#6a3ba0 55%', '#f0b0c8'],
      '豪华首充',
      'jewel-crown',
      '#f0bd46',
    ),
    ...['coins', 'coins-pile', 'gold-stack'].map((sign, index) =>
      picture(`gold${index}.png`, 140, 130, glow(140, '#ffd98a') + pile(sign, 74 + 14 * index)),
    ),
  ];
}

/** The windows of packs and funds, which stand in atlases of their own. */
export function packPictures(): Picture[] {
  return [
    banner('pack.png', ['#2b1f5c', '#7a4fb0 55%', '#f4c9d8'], '奇遇礼包', 'hourglass', '#f0bd46'),
    picture('percent.png', 116, 116, percentSeal()),
  ];
}

export function fundPictures(): Picture[] {
  return [
    banner('fund.png', ['#14453a', '#3f8f6a 55%', '#f4e2a0'], '成长基金', 'coins-pile', '#f0bd46'),
  ];
}

/** The window of the first seven days. */
export function loginPictures(): Picture[] {
  return [
    banner('free.png', ['#1f3f6a', '#5f8fb8 55%', '#f4d9a8'], '登录有礼', 'present', '#e0574a'),
    banner('offer.png', ['#4a1626', '#a83a2e 55%', '#f0a050'], '限时特惠', 'price-tag', '#f0bd46'),
    picture('light.png', 150, 150, glow(150, '#ffc83a')),
  ];
}

/**
 * The glow ends in its own colour at opacity 00, so it fades out without an edge. The radius stays
 * two pixels short of the half: a size of 180 gives the centre 90 and the radius 88.
 */
function glow(size: number, color: string): string {
  const middle = size / 2;
  return `<circle cx="${middle}" cy="${middle}" r="${middle - 2}" fill="${round(color, `${color}88 45%`, `${color}00`)}"/>`;
}

/** The ground of what a pack gives more than its price. */
function percentSeal(): string {
  // A star of 16 teeth: 32 points stand a sixteenth of a half turn apart, even ones 55 from the
  // centre and odd ones 48. Index 0 lands at 58,113, the bottom, since y grows downwards, which
  // leaves three pixels to the edge of the 116 pixel picture.
  const points = Array.from({ length: 32 }, (_, index) => {
    const [angle, radius] = [(index * Math.PI) / 16, index % 2 ? 48 : 55];
    return `${58 + radius * Math.sin(angle)},${58 + radius * Math.cos(angle)}`;
  });
  return (
    `<polygon points="${points.join(' ')}" fill="${down('#f2683f', '#b3261c 60%', '#6d1210')}" filter="${shadow(2, 3)}"/>` +
    '<circle cx="58" cy="58" r="42" fill="none" stroke="#ffd98a" stroke-width="2"/>'
  );
}

/**
 * Keeps the middle of the sign at 70,68 whatever its size: 74 pixels start at 33,31 and 102 pixels
 * at 19,17.
 */
const pile = (sign: string, size: number) =>
  relief(sign, 70 - size / 2, 68 - size / 2, size, '#f0b93a');

/** A slanted seal over a day of the calendar that a recharge makes worth more. */
function seal(text: string, color: string): string {
  const ground = `fill="#fff6e2" fill-opacity=".92" stroke="${color}" stroke-width="2.6"`;
  // The turn goes around 44,24, which is the middle of both the box and the 88 by 48 picture, so
  // the seal tilts without shifting.
  return `<g transform="rotate(-8 44 24)">${box(4, 8, 80, 32, 6, ground)}${caption(text, 44, 31, 18, color)}</g>`;
}

/** The ground of a month card: its name stands on the upper strip. */
function card(name: string, edge: string, light: string, sign: string): Picture {
  const [w, h] = [678, 392];
  // The clip path and the rim use the same rectangle and the same radius of 16, so change them
  // together. The rim comes after the clipped group, otherwise the clip would cut its outer half.
  // The id is the same in all cards and banners, so two of these pictures can't share one SVG
  // document.
  return picture(
    name,
    w,
    h,
    `<clipPath id="card"><rect x="4" y="3" width="${w - 8}" height="${h - 10}" rx="16"/></clipPath>` +
      `<g clip-path="url(#card)"><rect width="${w}" height="${h}" fill="${down('#fdf3dc', light)}"/>` +
      `<rect width="${w}" height="74" fill="${across(edge, `${edge}cc`)}"/>` +
      `<g opacity=".16">${glyph(sign, 400, 130, 250, edge)}</g>${cloud(500, 360, 1.4, `${edge}33`)}${cloud(60, 356, 1.1, `${edge}33`)}</g>` +
      bronzeRim(4, 3, w - 8, h - 10, 16, 4),
  );
}

/** Hills under a coloured sky, with the title on the left and a sign on the right. */
function banner(
  name: string,
  sky: [string, string, string],
  title: string,
  sign: string,
  color: string,
): Picture {
  const [w, h] = [638, 270];
  // The hills take the first sky colour with the opacity appended as hex digits, and an empty text
  // leaves the colour as it is. So the first entry must be a bare colour, while the second may
  // carry a position such as 55%.
  const range = (seed: number, top: number, opacity: string) =>
    ridge({
      seed,
      width: w,
      top,
      foot: h,
      color: `${sky[0]}${opacity}`,
      haze: sky[2],
      peak: 60,
      steep: 0.3,
    });
  // Painted from back to front: sky, hills, a dark veil from y 70 down, then sign, title and rim.
  // The blur softens the upper edge of the veil, and the clip cuts off what it spreads beyond the
  // rounded corners. The sign and the title stay outside the clipped group, so the veil doesn't
  // dim them.
  return picture(
    name,
    w,
    h,
    `<clipPath id="card"><rect x="3" y="3" width="${w - 6}" height="${h - 6}" rx="12"/></clipPath><g clip-path="url(#card)">` +
      `<rect width="${w}" height="${h}" fill="${down(...sky)}"/>${range(4, 130, '')}` +
      `<rect y="70" width="${w}" height="${h - 70}" fill="${palette.nightDeep}" opacity=".28" filter="${blur(14)}"/></g>` +
      `<g filter="${shadow(3, 4)}">${relief(sign, 476, 20, 130, color)}</g>` +
      lettering(title, 300, 64, { size: 44, spacing: 4 }) +
      bronzeRim(3, 3, w - 6, h - 6, 12, 3),
  );
}
