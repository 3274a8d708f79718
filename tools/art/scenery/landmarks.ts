/*
 * Draws the buildings of a town, and a hanging board for a name, as strings of SVG markup. A table
 * maps the name of each control to a function without arguments, and its type ties the entries to
 * the names in the game's town. Calling a function gives one drawing, joined from shared storeys,
 * roofs, reliefs and plants and from paths written here. The buildings have their ground at y = 0,
 * with heights negative. SVG paints in the order of the markup, so the order of joining decides
 * what stands in front.
 */
import type { town } from '#src/gamePlay/ui/funEntrance/town';
import { tint } from '../color';
import { relief } from '../icons';
import { lettering } from '../lettering';
import { across, blur, down, emboss, round, shadow } from '../paint';
import { randomFrom } from '../random';
import { box, bronzeRim, materials, palette } from '../theme';
import { building, lantern, roof, type Style } from './buildings';
import { flower, pine, tree } from './plants';

const ink = palette.ink;

/**
 * The common look. Buildings spread it and replace only what differs, so a change here reaches
 * those that don't override that value.
 */
const evening: Style = {
  tiles: '#4a7f86',
  wood: '#a8382a',
  wall: '#e6cb9b',
  trim: '#d8a347',
  light: '#ffda8c',
  base: 18,
};

/**
 * The content is scaled before it is moved, so x and y stay in the caller's units.
 */
const at = (x: number, y: number, content: string, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;

/** The drawings of the buildings, standing on (0, 0), by the names of their controls. */
export const landmarks: Record<keyof typeof town.buildings, () => string> = {
  imgPalace: palace,
  imgPractice: pagoda,
  imgFate: observatory,
  imgRift: cavern,
  imgArena: arena,
  imgSummon: altar,
  imgClan: clanHall,
  imgIns: trialGate,
  imgCombine: forge,
  imgMythShop: market,
  imgWishing: wishingTree,
  imgCrossServer: skyShip,
};

function palace(): string {
  // The wider base replaces the 18 of the common look under the largest building width used here,
  // 236.
  const style = { ...evening, tiles: '#d2932f', base: 26 };
  return (
    building(
      [
        { width: 236, height: 60, eaves: 42, roof: 46 },
        { width: 160, height: 44, eaves: 34, roof: 38 },
        { width: 92, height: 36, eaves: 30, roof: 50 },
      ],
      style,
    ) +
    [-120, 120].map((x) => at(x, -92, lantern(26))).join('') +
    [-92, 92].map((x) => at(x, 0, relief('lion', -17, -34, 34, '#c9bfa8'))).join('')
  );
}

function pagoda(): string {
  // The eaves shrink by 1.5 per storey, from 28 to 22. The high roof belongs to the last storey,
  // index 4, which must follow when a width is added or removed.
  const storeys = [116, 98, 82, 66, 50].map((width, i) => ({
    width,
    height: i === 0 ? 48 : 34,
    eaves: 28 - i * 1.5,
    roof: i === 4 ? 44 : 26,
  }));
  return building(storeys, { ...evening, tiles: '#4f648c', wood: '#8a3f2c' });
}

/** Over its roof a terrace carries the instrument of the star watchers. */
function observatory(): string {
  // Eleven posts, 12 apart, from x = -60 to 60. The minus sign also separates the numbers, as in
  // M-60-118; a positive y would need a space.
  const rail = Array.from({ length: 11 }, (_, i) => `M${-60 + i * 12}-118V-138`).join('');
  // The instrument comes before the rail and so stands behind it. The rail is stroked twice, dark
  // and wide under pale and narrow, which leaves an outline of 0.9 on both sides of a post.
  return (
    building([{ width: 140, height: 52, eaves: 36, roof: 46 }], {
      ...evening,
      tiles: '#75629f',
      wood: '#6a3f5a',
    }) +
    `<path d="M-52-112H52L66-122H-66Z" fill="#b7a6c9" stroke="${ink}" stroke-width="2"/>` +
    `<circle cy="-192" r="66" fill="${round('#d9c6ff99', '#cdb8ff00')}"/>` +
    `<path d="M-20-122L0-150L20-122Z" fill="#8d6231" stroke="${ink}" stroke-width="2"/>` +
    relief('orrery', -48, -238, 96, '#e9b850') +
    `<path d="${rail}" stroke="${ink}" stroke-width="4"/><path d="${rail}" stroke="#c9b6da" stroke-width="2.2"/>` +
    `<path d="M-64-138H64" stroke="${ink}" stroke-width="6"/><path d="M-64-138H64" stroke="#c9b6da" stroke-width="3.4"/>`
  );
}

function cavern(): string {
  const arch = 'M-118 0C-126-60-104-120-70-150C-40-190 34-196 66-158C104-132 126-70 116 0Z';
  const mouth = 'M-62 0C-70-60-44-112 0-114C44-112 70-60 62 0Z';
  // The grass comes after the rock and the mouth, to cover the line where they meet the ground.
  // The pine's foot at (-96, -104) lies just inside the left shoulder of the arch, so it has to
  // move with that curve.
  return (
    `<path d="${arch}" fill="${down('#9a9482', '#6d6a5c', '#48463c')}" stroke="${ink}" stroke-width="2.4" filter="${emboss(4, 0.3, 0.3)}"/>` +
    '<path d="M-96-40L-80-96L-58-70ZM70-150L96-92L80-60ZM-30-176L10-180L-8-150Z" fill="#ffffff" opacity=".12"/>' +
    `<path d="${mouth}" fill="${round('#e9c8ff', '#8b57d8 45%', '#2a1648')}" stroke="${ink}" stroke-width="3"/>` +
    `<path d="M-34-20C-40-70 30-92 34-50C36-20-10-18-8-44C-6-60 14-60 16-48" fill="none" stroke="#fbeaff" stroke-width="5" stroke-linecap="round" opacity=".85"/>` +
    `<path d="M-118 0C-110-16-92-20-78-4C-64-20-40-16-34 0ZM40 0C48-18 70-18 80-4C94-18 112-14 118 0Z" fill="#6f944f" stroke="${ink}" stroke-width="1.6"/>` +
    at(-96, -104, pine(74, '#4f7350', '#5b3b26', 4)) +
    [-84, 86].map((x, i) => at(x, -2, crystal(i ? 34 : 26))).join('')
  );
}

/**
 * Only the heights follow h; the widths are fixed, so a taller crystal looks slimmer.
 */
function crystal(h: number): string {
  return (
    `<path d="M-9 0L-11 ${-h * 0.6}L0 ${-h}L11 ${-h * 0.55}L9 0Z" fill="${across('#f0dcff', '#a877ea', '#5d36a0')}" stroke="${ink}" stroke-width="1.6"/>` +
    `<path d="M0 ${-h}L2 0" stroke="#fff" stroke-width="1.4" opacity=".7"/>`
  );
}

function arena(): string {
  // Colours alternate, while the heights run 150, 140, 130 and then 150 again, because i % 3
  // starts over at the fourth flag.
  const flags = [-136, -96, 96, 136].map((x, i) =>
    at(x, 0, banner(i % 2 ? '#c8392b' : '#e0a136', 150 - (i % 3) * 10)),
  );
  return (
    flags.join('') +
    building([{ width: 190, height: 62, eaves: 40, roof: 62 }], {
      ...evening,
      tiles: '#b4492f',
      wood: '#7a2a1e',
      base: 30,
    }) +
    at(0, -64, relief('crossed-swords', -24, -96, 48, '#e8e4da')) +
    [-112, 112].map((x) => at(x, -2, relief('drum', -22, -44, 44, '#c8452f'))).join('')
  );
}

/**
 * The longest tip of the cloth hangs 70 below the top of the pole, so a shorter pole would let it
 * sink into the ground. The cloth flies to the right only, from x = 2 to 36.
 */
function banner(color: string, height: number): string {
  return (
    `<path d="M0 0V${-height}" stroke="${ink}" stroke-width="6"/><path d="M0 0V${-height}" stroke="#a9793c" stroke-width="3.4"/>` +
    `<path d="M2 ${-height + 4}C14 ${-height - 2} 24 ${-height + 10} 36 ${-height + 4}V${-height + 66}L26 ${-height + 56}L16 ${-height + 70}L2 ${-height + 60}Z" fill="${down(tint(color, 0.2), tint(color, -0.2))}" stroke="${ink}" stroke-width="1.8"/>` +
    `<path d="M8 ${-height + 12}V${-height + 56}" stroke="#f6dc9a" stroke-width="2"/><circle cx="0" cy="${-height - 3}" r="4.4" fill="#e6b64e" stroke="${ink}" stroke-width="1.4"/>`
  );
}

function altar(): string {
  // Each step is 18 higher than the last and its upper face 14 above its foot. The top face
  // therefore lies at -36 - 14 = -50, where the glowing ring is centred; the ring must move if a
  // step is added.
  const steps = [126, 100, 74].map((r, i) => {
    const y = -i * 18;
    const stone = tint('#cfc3a6', i * 0.14);
    return (
      `<path d="M${-r} ${y - 14}V${y}A${r} ${r * 0.26} 0 0 0 ${r} ${y}V${y - 14}Z" fill="${down(tint(stone, -0.1), tint(stone, -0.35))}" stroke="${ink}" stroke-width="1.8"/>` +
      `<ellipse cx="0" cy="${y - 14}" rx="${r}" ry="${r * 0.26}" fill="${stone}" stroke="${ink}" stroke-width="1.8"/>`
    );
  });
  // Called twice so that the light can be painted between the pairs. The back pair stands closer
  // together and higher up, which gives the depth.
  const posts = (front: boolean) =>
    [-1, 1]
      .map((side) => {
        const [x, y] = front ? [side * 92, -22] : [side * 56, -70];
        return (
          `<path d="M${x - 7} ${y}V${y - 92}H${x + 7}V${y}Z" fill="${across('#e4573c', '#8a241a')}" stroke="${ink}" stroke-width="1.8"/>` +
          at(
            x,
            y - 92,
            `<path d="M-12 0L0-18L12 0Z" fill="#e0ad4b" stroke="${ink}" stroke-width="1.8"/>`,
          )
        );
      })
      .join('');
  const whole =
    steps.join('') +
    posts(false) +
    `<path d="M-38-52L-52-230H52L38-52Z" fill="${down('#fff3b800', '#ffe79a99 60%', '#ffffffee')}"/>` +
    `<ellipse cx="0" cy="-50" rx="52" ry="14" fill="${round('#ffffff', '#8fe6ff 55%', '#3f9bd000')}"/>` +
    `<ellipse cx="0" cy="-50" rx="46" ry="12" fill="none" stroke="#fff8d8" stroke-width="2.4"/>` +
    relief('yin-yang', -20, -150, 40, '#f4e6b8') +
    posts(true);
  // The front of the lowest step bulges 126 * 0.26, about 33, below its own zero. Lifting the
  // whole by 18 leaves about 15 of that below the ground line.
  return at(0, -18, whole);
}

function clanHall(): string {
  // The poles stand unevenly because both cloths fly to the right: they cover -132 to -98 and 100
  // to 134, almost equally far from the middle.
  return (
    [-134, 98].map((x) => at(x, 0, banner('#3f8f66', 158))).join('') +
    building(
      [
        { width: 190, height: 60, eaves: 38, roof: 40 },
        { width: 118, height: 44, eaves: 32, roof: 54 },
      ],
      { ...evening, tiles: '#4b8a5c' },
    ) +
    at(0, -80, `<g transform="scale(.9)">${relief('dragon-head', -20, -54, 40, '#e8b64e')}</g>`)
  );
}

/** A memorial archway over steps. */
function trialGate(): string {
  const post = (x: number, h: number) =>
    `<path d="M${x - 9} 0V${-h}H${x + 9}V0Z" fill="${across('#d8cfb8', '#8d846e')}" stroke="${ink}" stroke-width="2"/>` +
    `<path d="M${x - 14} 0V-20H${x + 14}V0Z" fill="#a59b84" stroke="${ink}" stroke-width="1.8"/>`;
  const stone: Style = { ...evening, tiles: '#5e7a80', trim: '#c99a4a' };
  // Here x is the middle of the beam, but y is its upper edge.
  const beam = (x: number, y: number, w: number) =>
    `<rect x="${x - w / 2}" y="${y}" width="${w}" height="20" fill="${down('#4d9a86', '#2c6a5a')}" stroke="${ink}" stroke-width="2"/>` +
    `<path d="M${x - w / 2 + 6} ${y + 10}H${x + w / 2 - 6}" stroke="#f0cf7a" stroke-width="4" stroke-dasharray="10 6"/>`;
  // Posts, beams and roofs share their levels: the posts end at -104 and -136, hidden in beams
  // that start at -106 and -138, and the roofs get the same two values. Change them together.
  return (
    `<path d="M-60 0H60V-120H-60Z" fill="${round('#bfe7ff', '#5f8fd0 60%', '#2a3d7a')}" opacity=".75"/>` +
    [-100, -56, 56, 100].map((x, i) => post(x, i === 0 || i === 3 ? 104 : 136)).join('') +
    beam(-80, -106, 56) +
    beam(80, -106, 56) +
    beam(0, -138, 126) +
    [-84, 84]
      .map((x) => at(x, 0, roof({ width: 52, height: 0, eaves: 18, roof: 24 }, -106, stone, false)))
      .join('') +
    roof({ width: 118, height: 0, eaves: 28, roof: 40 }, -138, stone, true) +
    relief('crossed-swords', -18, -92, 36, '#fff6df')
  );
}

function forge(): string {
  // The chimney ends at -90, above the ground, so it is painted first, to stand behind the roof.
  return (
    `<path d="M72-90V-190H104V-90Z" fill="${across('#b9ad98', '#6f6657')}" stroke="${ink}" stroke-width="2"/>` +
    `<g fill="#f7eedd" opacity=".75" filter="${blur(3)}"><circle cx="88" cy="-204" r="13"/><circle cx="100" cy="-222" r="10"/></g>` +
    building([{ width: 170, height: 62, eaves: 36, roof: 56 }], {
      ...evening,
      tiles: '#8a5f3c',
      wood: '#7a4a2a',
      light: '#ffb35a',
    }) +
    at(-96, 0, cauldron())
  );
}

function cauldron(): string {
  const bronze = down('#e8c277', '#a9763a', '#5c3b1c');
  // The bowl is painted over the tops of the legs, and the bright surface over the bowl's straight
  // upper edge, which hides both joints.
  return (
    `<circle cy="-30" r="44" fill="${round('#ffb45a88', '#ffb45a00')}"/>` +
    `<path d="M-24-12L-28 0H-18L-14-14ZM24-12L28 0H18L14-14Z" fill="${bronze}" stroke="${ink}" stroke-width="1.8"/>` +
    `<path d="M-32-48H32C32-18 20-8 0-8C-20-8-32-18-32-48Z" fill="${bronze}" stroke="${ink}" stroke-width="2"/>` +
    `<ellipse cy="-48" rx="34" ry="8" fill="#ffcf5c" stroke="${ink}" stroke-width="2"/>` +
    `<path d="M-36-46C-46-60-38-70-30-62M36-46C46-60 38-70 30-62" fill="none" stroke="${ink}" stroke-width="5" stroke-linecap="round"/>` +
    '<path d="M-22-30H22" stroke="#f6dfa2" stroke-width="3" stroke-dasharray="5 4"/>'
  );
}

function market(): string {
  // Each strip is 15.5 wide above and 24 below, so the awning spreads from 139.5 to 216. The odd
  // number of strips gives both ends the same red.
  const stripes = Array.from({ length: 9 }, (_, i) => {
    const x = -108 + i * 24;
    const top = -70 + i * 15.5;
    return `<path d="M${top} -146H${top + 15.5}L${x + 24} -92Q${x + 12} -80 ${x} -92Z" fill="${i % 2 ? '#f6e7c2' : '#c8452f'}" stroke="${ink}" stroke-width="1.6"/>`;
  });
  // Painted from the dark inside forward to the awning and its lanterns. Names and colours are
  // looked up by the index of the position; the ! checks nothing when it runs, so a fifth position
  // needs a fifth name and colour.
  return (
    `<path d="M-92 0V-96H92V0Z" fill="${down('#5a3a28', '#7d5436')}" stroke="${ink}" stroke-width="2"/>` +
    `<path d="M-70-60H70M-70-86H70" stroke="#3a2418" stroke-width="4"/>` +
    [-54, -18, 18, 54]
      .map((x, i) =>
        relief(
          ['amphora', 'round-potion', 'jug', 'covered-jar'][i]!,
          x - 14,
          -92,
          28,
          ['#5fa08f', '#c8552f', '#d9a24a', '#7a8fc0'][i]!,
        ),
      )
      .join('') +
    `<path d="M-106 0V-40H106V0Z" fill="${down('#b07a45', '#7a4c28')}" stroke="${ink}" stroke-width="2"/>` +
    `<path d="M-100-30H100M-100-14H100" stroke="#5f3a1e" stroke-width="1.6"/>` +
    [-66, -22, 22, 66]
      .map((x, i) =>
        relief(
          ['peach', 'scroll-unfurled', 'emerald', 'mushroom'][i]!,
          x - 15,
          -66,
          30,
          ['#f09a9a', '#f0dfb4', '#58b98c', '#d8553c'][i]!,
        ),
      )
      .join('') +
    [-100, 100]
      .map(
        (x) =>
          `<path d="M${x - 4} 0V-100H${x + 4}V0Z" fill="#8a5a32" stroke="${ink}" stroke-width="1.6"/>`,
      )
      .join('') +
    stripes.join('') +
    `<rect x="-74" y="-152" width="148" height="9" rx="3" fill="#d8a347" stroke="${ink}" stroke-width="1.8"/>` +
    [-104, 104].map((x) => at(x, -92, lantern(24))).join('')
  );
}

function wishingTree(): string {
  const random = randomFrom(5);
  const ribbons = Array.from({ length: 24 }, (_, i) => {
    // 2.4 radians is close to the golden angle, and the radius grows with the square root of the
    // index, so the ribbons spread evenly without forming rows. The first lies 21 from the centre,
    // the last about 103, before the circle is flattened to an oval.
    const angle = i * 2.4;
    const r = Math.sqrt(i + 1) * 21;
    const x = Math.cos(angle) * r * 1.05;
    const y = -172 + Math.sin(angle) * r * 0.6;
    const l = 20 + random() * 16;
    // The curve is relative and ends l below its start, where the tag begins, moved left by half
    // its width.
    return `<path d="M${x.toFixed(0)} ${y.toFixed(0)}q3 ${(l / 2).toFixed(0)} 0 ${l.toFixed(0)}" stroke="#d8352a" stroke-width="4"/><rect x="${(x - 4).toFixed(0)}" y="${(y + l).toFixed(0)}" width="8" height="11" fill="#f6d98c" stroke="${ink}" stroke-width="1"/>`;
  });
  return (
    `<ellipse cy="-4" rx="92" ry="16" fill="#b9ad92" stroke="${ink}" stroke-width="2"/><ellipse cy="-10" rx="80" ry="13" fill="#7d9c58" stroke="${ink}" stroke-width="1.6"/>` +
    at(0, -8, tree(250, '#f0a3b4', '#6b4530', 3)) +
    `<g fill="none">${ribbons.join('')}</g>` +
    [-60, 50, 74].map((x, i) => flower(x, -8 + i * 2, 7, '#f7c2cc')).join('')
  );
}

/** A flying ship moored to its landing: the way to other lands. */
function skyShip(): string {
  // The keel lies at -24, so the ship hangs above the ground line.
  const hull = 'M-132-74C-96-66 92-66 132-92C126-46 88-26 52-24H-62C-98-26-124-46-132-74Z';
  // The sails are 30 high at their edges and 32 apart, which leaves gaps of 2. They narrow
  // downwards, from -74 to 74 at the top to -56 to 68 at the bottom. The small roof is centred on
  // 101, the middle of the cabin between 84 and 118.
  return (
    `<g fill="#ffe6bd" opacity=".55" filter="${blur(4)}"><ellipse cx="-60" cy="-10" rx="66" ry="17"/><ellipse cx="50" cy="-8" rx="76" ry="18"/><ellipse cx="-6" cy="-18" rx="60" ry="18"/></g>` +
    `<path d="M-6-70V-226" stroke="${ink}" stroke-width="9"/><path d="M-6-70V-226" stroke="#a9793c" stroke-width="5.4"/>` +
    [0, 1, 2, 3]
      .map(
        (i) =>
          `<path d="M${-74 + i * 6} ${-206 + i * 32}Q0 ${-222 + i * 32} ${74 - i * 2} ${-208 + i * 32}L${72 - i * 2} ${-178 + i * 32}Q0 ${-190 + i * 32} ${-70 + i * 6} ${-176 + i * 32}Z" fill="${down('#fff3d2', '#e9c98c')}" stroke="${ink}" stroke-width="2"/>`,
      )
      .join('') +
    `<path d="${hull}" fill="${down('#c8653a', '#7a3320')}" stroke="${ink}" stroke-width="2.6" filter="${emboss(3, 0.3, 0.3)}"/>` +
    '<path d="M-126-62C-92-54 92-54 126-78" fill="none" stroke="#f0c25c" stroke-width="5"/>' +
    `<path d="M84-92V-124H118V-98Z" fill="#efdcb4" stroke="${ink}" stroke-width="2"/>` +
    at(
      101,
      0,
      roof(
        { width: 34, height: 0, eaves: 14, roof: 22 },
        -122,
        { ...evening, tiles: '#3f7f96' },
        false,
      ),
    ) +
    relief('dragon-head', -160, -118, 50, '#e8b64e') +
    at(126, -104, lantern(20))
  );
}

/** A hanging board with a name in brush lettering. */
export function signBoard(text: string): string {
  // Unlike the buildings, the board hangs down from y = 0 and is centred on x = 70, halfway
  // between 6 and 134. The cords reach 2 into it and come first, so the board covers their ends.
  // The lettering gets size 27 whatever the length of the text.
  return (
    `<path d="M26 0V10M114 0V10" stroke="${palette.nightDeep}" stroke-width="3"/>` +
    box(
      6,
      8,
      128,
      38,
      7,
      `fill="${materials.lacquer}" filter="${shadow(2, 2, palette.nightDeep, 0.5)}"`,
    ) +
    bronzeRim(6, 8, 128, 38, 7, 2.5) +
    lettering(text, 70, 37, { size: 27 })
  );
}
