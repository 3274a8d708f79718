/*
 * Builds the pictures of a sale: wide banners, backdrops in six colours and written titles, all
 * returned in one list. The three tables drive it: each row becomes one picture, so another
 * banner, backdrop or title needs a row and no new drawing code. The banners and backdrops share a
 * recipe, a vertical gradient of the row's colour with a half-clear ridge over it, and the sign,
 * words, light or frame come last so that nothing covers them.
 */
import { tint } from '../color';
import { relief } from '../icons';
import { lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { down, round } from '../paint';
import { ridge } from '../scenery/land';

const width = 676;

const periods = [
  { name: 'img_day.png', text: '每日特惠', sign: 'sun', color: '#c8502f' },
  { name: 'img_week.png', text: '每周特惠', sign: 'calendar', color: '#3f7a8f' },
  { name: 'img_month.png', text: '每月特惠', sign: 'moon', color: '#6a4a92' },
];

/** Fire, water, wind, thunder, yin and yang. */
const camps = ['#c8402f', '#3a7ab8', '#3f9464', '#7a52b4', '#4a4f86', '#d0902c'];

/** What is sold, by the figures. */
const titles = {
  liuhuo: '流火·炽羽',
  bibo: '碧波·洛水',
  hanmei: '寒梅·墨渊',
  shuangyue: '霜月·惊鸿',
  fenxin: '焚心降世',
  qingluan: '青鸾来仪',
  wuying: '无影踏月',
  xihe: '羲和临凡',
};

/** The heads of the periods, and what stands behind and over skins and heroes for money. */
export function limitShopPictures(): Picture[] {
  // A colour's index is part of its file name, sale0.png to sale5.png, and also feeds the seed, so
  // reordering the colours changes both.
  return [
    ...periods.map((period) => picture(period.name, width, 130, banner(period))),
    ...camps.map((color, camp) => picture(`sale${camp}.png`, width, 296, stage(color, camp))),
    ...Object.entries(titles).map(([name, text]) =>
      picture(`title_${name}.png`, 370, 72, lettering(text, 185, 54, { size: 48 })),
    ),
  ];
}

function banner({ text, sign, color }: (typeof periods)[number]): string {
  // The seed is 4 + 7 = 11 for all three periods: four characters of text and seven of a colour
  // such as #c8502f.
  const hills = { seed: text.length + color.length, width, top: 20, foot: 130, peak: 150 };
  return (
    `<rect width="${width}" height="130" rx="10" fill="${down(tint(color, 0.1), tint(color, -0.55))}"/>` +
    `<g opacity=".4">${ridge({ ...hills, color: tint(color, -0.4), haze: color })}</g>` +
    relief(sign, 34, 22, 86, '#f6dc8a') +
    lettering(text, 140, 78, { size: 54, anchor: 'start' })
  );
}

/** Mountains in the colour of a camp, with light behind whoever stands there. */
function stage(color: string, seed: number): string {
  // The foot equals the picture's height. Seeds run from 3 to 8, one for each colour.
  const hills = { seed: seed + 3, width, top: 60, foot: 296, peak: 190, steep: 0.6 };
  return (
    `<rect width="${width}" height="296" rx="12" fill="${down(tint(color, 0.35), tint(color, -0.6))}"/>` +
    `<g opacity=".5">${ridge({ ...hills, color: tint(color, -0.5), haze: tint(color, 0.2) })}</g>` +
    `<circle cx="150" cy="150" r="150" fill="${round('#fff6d0aa', '#fff6d000')}"/>` +
    `<rect x="2" y="2" width="${width - 4}" height="292" rx="12" fill="none" stroke="#f0c860" stroke-width="3"/>`
  );
}
