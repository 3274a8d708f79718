/*
 * Composes SVG fragments for short moments, the bag and speech, and wraps them as named pictures
 * of a fixed size. Small helpers return strings, and the exported lists join them in painting
 * order, from back to front. Two exports serve as parts for others: title makes one finished
 * picture from a word, while inkHills returns a bare fragment that its caller must place in a
 * sheet.
 */
import { relief } from '../icons';
import { lettering } from '../lettering';
import { type Picture, picture } from '../Picture';
import { across, blur, down, round, shadow } from '../paint';
import { birds, ridge } from '../scenery/land';
import { box, bronzeRim, cloud, materials, meander, palette, paperSheet } from '../theme';

/** Pictures of short moments: rewards, success, growth. */
export function moments(): Picture[] {
  return [
    picture('band.png', 750, 360, band()),
    picture('power_band.png', 560, 84, powerBand()),
    picture('rays.png', 500, 500, rays()),
    title('art_gongxi.png', '恭喜获得'),
    title('art_chenggong.png', '成 功'),
    title('art_shengji.png', '升 级'),
    title('art_tishi.png', '提 示'),
  ];
}

/** A short word of praise in gold leaf. */
export function title(name: string, text: string): Picture {
  // The clouds come first so that the word lies over them; 170 is the middle of the 340 wide
  // picture.
  return picture(name, 340, 96, cloudPair(170, 56, 150) + lettering(text, 170, 72, { size: 62 }));
}

function cloudPair(x: number, y: number, reach: number): string {
  // The cloud is drawn once, reach units left of the origin, and the same text is flipped for the
  // right side. With x 170 and reach 150 the two are placed at 20 and 320.
  const one = cloud(-reach, 0, 0.75, '#e8b85488');
  return `<g transform="translate(${x} ${y})">${one}<g transform="scale(-1 1)">${one}</g></g>`;
}

/** A dark strip across the whole screen on which rewards lie. */
function band(): string {
  // The gold fades to nothing at both ends of the screen. The lines sit where the dark strip gains
  // its strength: 12% and 88% of 360 are about 43 and 317, beside the thick lines at 42 and 316.
  const edge = across('#e0b45c00', '#f6d98c 25%', '#fff6d0', '#f6d98c 75%', '#e0b45c00');
  return (
    `<rect width="750" height="360" fill="${down('#1a0d0a00', '#1a0d0ae6 12%', '#2a120cf2 50%', '#1a0d0ae6 88%', '#1a0d0a00')}"/>` +
    `<ellipse cx="375" cy="60" rx="330" ry="70" fill="${round('#ffcf6a66', '#ffcf6a00')}"/>` +
    `<rect y="42" width="750" height="3" fill="${edge}"/><rect y="48" width="750" height="1" fill="${edge}"/>` +
    `<rect y="316" width="750" height="3" fill="${edge}"/><rect y="312" width="750" height="1" fill="${edge}"/>`
  );
}

/** A breath of dark behind numbers that rise over a picture; it ends softly on all sides. */
function powerBand(): string {
  // Here the dark fades to the left and right, and the gold lines at 3 and 78.5 cover its straight
  // edges at 4 and 80.
  const edge = across('#e0b45c00', '#f6d98c 30%', '#fff6d0', '#f6d98c 70%', '#e0b45c00');
  return (
    `<rect y="4" width="560" height="76" fill="${across('#1a0d0a00', '#1a0d0ae6 24%', '#2a120cf2 50%', '#1a0d0ae6 76%', '#1a0d0a00')}"/>` +
    `<ellipse cx="280" cy="42" rx="230" ry="36" fill="${round('#ffcf6a55', '#ffcf6a00')}"/>` +
    `<rect y="3" width="560" height="2.5" fill="${edge}"/><rect y="78.5" width="560" height="2.5" fill="${edge}"/>`
  );
}

function rays(): string {
  // Sixteen beams at 22.5 degrees close the circle, so the count and the angle must change
  // together. Even beams are 44 wide at their outer end and odd ones 28; an even count keeps them
  // alternating all the way round.
  const beams = Array.from(
    { length: 16 },
    (_, i) =>
      `<path d="M250 250L${i % 2 ? 236 : 228} 6H${i % 2 ? 264 : 272}Z" transform="rotate(${i * 22.5} 250 250)"/>`,
  );
  // The mask dims the beams with distance: full in the middle, about half at 45% of the radius,
  // nothing at the rim. The last circle stays outside the mask and lays a glow over the point
  // where the beams meet.
  return (
    `<mask id="fade"><circle cx="250" cy="250" r="250" fill="${round('#ffffff', '#ffffff88 45%', '#00000000')}"/></mask>` +
    `<g mask="url(#fade)"><g fill="#ffe9a0" filter="${blur(2)}">${beams.join('')}</g></g>` +
    `<circle cx="250" cy="250" r="120" fill="${round('#fffbe0dd', '#ffe9a000')}"/>`
  );
}

/** Hills in thin ink at the foot of a sheet, which few items leave empty. */
export function inkHills(sky: boolean): string {
  const [color, haze] = ['#a88352', '#ecd9b0'];
  // The group gives one opacity to a whole range, so overlapping shapes within it do not add up to
  // darker patches.
  const range = (seed: number, top: number, peak: number, opacity: number) => {
    const shape = { seed, width: 684, top, foot: 300, color, haze, peak, steep: 0.2 };
    return `<g opacity="${opacity}">${ridge(shape)}</g>`;
  };
  // The ranges are painted from far to near: each next one starts lower, at -60, 40 and 150, and
  // is less transparent.
  const hills = range(4, -60, 210, 0.26) + range(9, 40, 170, 0.34) + range(23, 150, 130, 0.42);
  // Without a sky the hills are returned alone. With it the sun goes before them, so that they can
  // cover it, and the birds go last.
  if (!sky) return hills;
  return (
    `<circle cx="500" cy="124" r="34" fill="#c9573c" opacity=".15"/>${hills}` +
    `<g opacity=".5">${birds(270, 70, 4, 9, color)}</g>`
  );
}

/** Only for the bag. */
export function bag(): Picture[] {
  return [
    picture(
      'tip_plate.png',
      660,
      64,
      box(
        3,
        3,
        654,
        55,
        10,
        `fill="${down('#fef7e6', '#f0deb6')}" stroke="#a97c45" stroke-width="2" filter="${shadow(2, 1.5, palette.nightDeep, 0.3)}"`,
      ) + relief('asian-lantern', 12, 8, 46, '#d8553c'),
    ),
  ];
}

/** Speech of the tutorial and of battles. */
export function speech(): Picture[] {
  // The speech frame is stacked from shadow to lacquer, rim, paper and corner signs. Turns 0 to 3
  // go clockwise from the upper left: 27 27, then 703 27, 703 199 and 27 199.
  return [
    picture(
      'duihuakuang.png',
      730,
      230,
      box(
        5,
        5,
        720,
        216,
        16,
        `fill="${palette.nightDeep}" filter="${shadow(3, 3, palette.nightDeep, 0.6)}"`,
      ) +
        box(6, 6, 718, 214, 15, `fill="${materials.lacquer}"`) +
        bronzeRim(6, 6, 718, 214, 15, 3.5) +
        paperSheet(19, 19, 692, 188, 8) +
        [0, 1, 2, 3]
          .map((turn) => meander(turn % 3 === 0 ? 27 : 703, turn < 2 ? 27 : 199, 24, turn))
          .join(''),
    ),
    picture(
      'mingzi.png',
      220,
      54,
      `<path d="M8 6H212L200 27L212 48H8L20 27Z" fill="${materials.lacquer}" stroke="${palette.nightDeep}" stroke-width="5"/><path d="M8 6H212L200 27L212 48H8L20 27Z" fill="none" stroke="${materials.bronze}" stroke-width="3"/>`,
    ),
    picture(
      'jixu.png',
      40,
      32,
      `<path d="M5 6H35L20 27Z" fill="${materials.cinnabar}" stroke="${palette.nightDeep}" stroke-width="2.4" stroke-linejoin="round"/>`,
    ),
  ];
}
