/*
 * Collects the marks on goods and the counter of the shop. Some bodies come from the dreamland
 * module and the rest are painted here, and picture gives each a name and a size. The rank plates
 * are made from a table, whose order decides their file names.
 */
import { tint } from '../color';
import { caption } from '../lettering';
import { type Picture, picture } from '../Picture';
import { down, shadow } from '../paint';
import { soldOut, tag, words } from './dreamland';

/** The places on the ladder that buyers need. */
const ranks = [
  { text: '前250名', color: '#b98a5a' },
  { text: '前100名', color: '#8fa3b8' },
  { text: '前10名', color: '#e8b23c' },
];

/** The marks on goods. */
export function shopPictures(): Picture[] {
  // The index gives xiangou0.png to xiangou2.png, so reordering the ranks changes what each file
  // shows. Some painters are constants set further down; this function must not be called before
  // the module has finished loading.
  return [
    picture('badge.png', 72, 38, ribbon()),
    picture('stamp.png', 132, 72, stamp()),
    picture('discount.png', 72, 60, tag()),
    picture('sold.png', 120, 48, soldOut()),
    picture('words.png', 200, 120, words()),
    picture('counter.png', 690, 130, counter()),
    ...ranks.map(({ text, color }, index) =>
      picture(`xiangou${index}.png`, 76, 32, plate(text, color)),
    ),
  ];
}

/** Hangs over the corner of the goods. */
const ribbon = () =>
  `<path d="M3 4H62L69 17L62 30H3Z" fill="${down('#f0604a', '#a8281c')}" stroke="#fff0c8" stroke-width="2" filter="${shadow(2, 2)}"/>`;

/**
 * The turn is about 66 36, the middle of both the rectangle and the picture.
 */
const stamp = () =>
  `<g transform="rotate(-12 66 36)"><rect x="8" y="14" width="116" height="44" rx="6" fill="#fff3d6d8" stroke="#a8321f" stroke-width="4"/>${caption('已售罄', 66, 47, 30, '#a8321f')}</g>`;

/**
 * The plate ends at 72 and 28 in a picture of 76 by 32, which leaves 4 units for its shadow.
 */
const plate = (text: string, color: string) =>
  `<rect x="2" y="2" width="70" height="26" rx="8" fill="${down(color, tint(color, -0.4))}" stroke="#fff0c8" stroke-width="2" filter="${shadow(1, 1)}"/>${caption(text, 37, 21, 17, '#ffffff', '#2b1712')}`;

/** A cloth with fringes over a wooden counter, behind which somebody stands. */
function counter(): string {
  // 23 fringes of 30 fill the width of 690 exactly, and the odd count puts red at both ends.
  const fringes = Array.from(
    { length: 23 },
    (_, i) => `<path d="M${i * 30} 56h30l-15 20Z" fill="${i % 2 ? '#d8a347' : '#a8281c'}"/>`,
  );
  // The cloth reaches down to 58 and is painted last, covering the tops of the fringes at 56 so
  // that no gap shows.
  return (
    `<rect y="20" width="690" height="110" fill="${down('#6a3a22', '#3a1c12')}"/>` +
    `<path d="M0 76H690M0 104H690" stroke="#2a120c" stroke-width="3" opacity=".5"/>` +
    fringes.join('') +
    `<rect y="8" width="690" height="50" rx="6" fill="${down('#8a2c5a', '#4a1638')}" stroke="#f0c860" stroke-width="3" filter="${shadow(3, 3)}"/>`
  );
}
