/*
 * Draws one badge of 260 by 72 for each row of the table: a notched ribbon, a medal with the
 * title's sign on it, and the name beside the medal. The row's place plus one becomes the number
 * in the file name, so the order of the rows must match the ids. One colour per title yields the
 * shades of glow, ribbon and medal.
 */
import { tint } from './color';
import { relief } from './icons';
import { lettering } from './lettering';
import { type Picture, picture } from './Picture';
import { across, blur, emboss, shadow } from './paint';
import { palette } from './theme';

interface Title {
  name: string;
  color: string;
  sign: string;
}

const width = 260;
const height = 72;

/** By their ids, from 1 on. */
const titles: readonly Title[] = [
  { name: '初出茅庐', color: '#5f8f4a', sign: 'bamboo' },
  { name: '小有名气', color: '#3f86cc', sign: 'conversation' },
  { name: '名动一方', color: '#8a5cc9', sign: 'sun' },
  { name: '登塔者', color: '#2f8f86', sign: 'pagoda' },
  { name: '擂台新星', color: '#d9482f', sign: 'crossed-swords' },
  { name: '百里闻香', color: '#c9762f', sign: 'bowl-of-rice' },
  { name: '七日之星', color: '#b8342a', sign: 'round-star' },
  { name: '天梯魁首', color: '#c98a1e', sign: 'crown' },
  { name: '天梯榜眼', color: '#5d7fa8', sign: 'laurels' },
  { name: '天梯探花', color: '#a8603a', sign: 'flower-emblem' },
  { name: '超凡入圣', color: '#b8342a', sign: 'dragon-head' },
  { name: '剑压群英', color: '#8a5cc9', sign: 'winged-sword' },
  { name: '名震八方', color: '#c98a1e', sign: 'tiger-head' },
  { name: '锋芒毕露', color: '#3f86cc', sign: 'sword-brandish' },
  { name: '一骑当千', color: '#2f8f86', sign: 'mailed-fist' },
  { name: '后起之秀', color: '#5f8f4a', sign: 'mountaintop' },
];

/** The badges that stand over the heads of those who wear them. */
export function titleBadges(): Picture[] {
  return titles.map((title, index) =>
    picture(`title_${index + 1}.png`, width, height, badge(title)),
  );
}

/** A ribbon that fades out on both sides, with a medal before the words. */
function badge({ name, color, sign }: Title): string {
  const deep = tint(color, -0.45);
  // Both ends are notched by 14 at y = 38, half the height of the ribbon, which spans 20 to 56.
  const ribbon = 'M8 20H252L238 38L252 56H8L22 38Z';
  // The medal reaches from 10 to 64 without its stroke, so it stands out above and below the
  // ribbon, and the sign's square of 38 is centred on it at (40, 37). The name is centred at 154:
  // four characters of size 38 take about 78 to 230, between the medal's edge at 67 and the right
  // notch at 238. A fifth would run into the medal.
  return (
    `<path d="${ribbon}" fill="${tint(color, 0.5)}" opacity=".5" filter="${blur(4)}"/>` +
    `<path d="${ribbon}" fill="${across(deep, color, deep)}" stroke="${palette.bronzeLight}" stroke-width="2.4" filter="${shadow(1, 2, palette.nightDeep, 0.6)}"/>` +
    `<circle cx="40" cy="37" r="27" fill="${tint(color, -0.2)}" stroke="${palette.bronzeLight}" stroke-width="3" filter="${emboss(2, 0.4, 0.4)}"/>` +
    relief(sign, 21, 18, 38, '#ffe6a8') +
    lettering(name, 154, 50, { size: 38, width: 6 })
  );
}
