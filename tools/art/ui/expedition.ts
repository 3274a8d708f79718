/*
 * Builds the SVG drawings for the expedition map and pairs each with a file name and a size in
 * pixels. Stage signs, buffs and grade grounds are generated from lists, the remaining pictures
 * from single calls. The helpers return bare SVG markup and keep no state. Their coordinates are
 * written for the size given beside the call, so the two must be changed together.
 */
import { tint } from '../color';
import { relief } from '../icons';
import { caption } from '../lettering';
import { type Picture, picture } from '../Picture';
import { blur, down, emboss, round, shadow } from '../paint';
import { palette } from '../theme';
import { qualityColors } from './frames';

/** What waits on the stages of the map. */
const stages = [
  { name: 'putong', sign: 'crossed-swords', color: '#8fb0d8' },
  { name: 'jingying', sign: 'oni', color: '#b98af0' },
  { name: 'boss', sign: 'daemon-skull', color: '#f0603c' },
  { name: 'shangdian', sign: 'shop', color: '#f0b860' },
  { name: 'quanshui', sign: 'water-fountain', color: '#6ad0e8' },
  { name: 'fuhuo', sign: 'angel-wings', color: '#f6e2a6' },
  { name: 'jiuguan', sign: 'beer-stein', color: '#e8a050' },
  { name: 'box', sign: 'open-treasure-chest', color: '#f6d060' },
  { name: 'chuansong', sign: 'magic-portal', color: '#7fe0b0' },
  { name: 'xbuff', sign: 'upgrade', color: '#ff9a5a' },
];

const buffs = [
  { name: 'attack', sign: 'sword-brandish', color: '#f0703c' },
  { name: 'defence', sign: 'checked-shield', color: '#6aa0e8' },
  { name: 'life', sign: 'hearts', color: '#6ad07a' },
];

/** The map of the expedition, and what is met on it. */
export function expedition(): Picture[] {
  // The grade grounds skip the first and the last quality colour: grade 0 gives img_pinzhi1.png in
  // qualityColors[1], '#5f86d8', and grade 2 gives img_pinzhi3.png in qualityColors[3]. That list
  // must therefore keep at least four entries.
  return [
    ...stages.map(({ name, sign, color }) =>
      picture(`img_${name}.png`, 132, 132, medallion(sign, color)),
    ),
    ...buffs.map(({ name, sign, color }) =>
      picture(`buff_${name}.png`, 76, 76, relief(sign, 4, 4, 68, color)),
    ),
    ...[0, 1, 2].map((grade) =>
      picture(`img_pinzhi${grade + 1}.png`, 106, 106, ground(qualityColors[grade + 1]!)),
    ),
    picture('spot.png', 160, 62, spot()),
    picture('next.png', 180, 84, next()),
    picture('way_left.png', 44, 72, way(36, 8)),
    picture('way_up.png', 30, 72, way(15, 15)),
    picture('way_right.png', 44, 72, way(8, 36)),
    picture('power.png', 26, 26, relief('crossed-swords', 1, 1, 24, '#f6d980')),
    picture('dead.png', 80, 42, stamp('阵亡', '#c8402e')),
    picture('hired.png', 46, 28, tag('雇佣')),
    picture('discount.png', 58, 52, burst()),
    picture('sold.png', 120, 48, caption('已售罄', 60, 34, 28, '#a8321f', '#fff3d6')),
  ];
}

/**
 * The colour has to be written as six hex digits, because two digits of opacity are appended to
 * it: '#8fb0d8' becomes '#8fb0d888' in the middle and '#8fb0d822' at the edge. The outer disc ends
 * at 127.5 of 132 with its stroke, which leaves room for the shadow.
 */
function medallion(sign: string, color: string): string {
  return (
    `<circle cx="66" cy="66" r="60" fill="${down('#4a3a34', '#1c1210')}" stroke="${palette.nightDeep}" stroke-width="3" filter="${shadow(4, 4)}"/>` +
    `<circle cx="66" cy="66" r="55" fill="none" stroke="${down(tint(color, 0.5), color, tint(color, -0.5))}" stroke-width="8"/>` +
    `<circle cx="66" cy="66" r="49" fill="${round(`${color}88`, `${color}22`)}"/>` +
    relief(sign, 28, 26, 76, color)
  );
}

/**
 * The stroke of 6 is centred on the edge of the rectangle, so the drawing runs from 1 to 105 in a
 * picture of 106.
 */
function ground(color: string): string {
  return `<rect x="4" y="4" width="98" height="98" rx="14" fill="${down(tint(color, -0.3), tint(color, -0.7))}" stroke="${down(tint(color, 0.5), color)}" stroke-width="6" filter="${emboss(2, 0.4, 0.3)}"/>`;
}

/** A stone slab on which somebody can stand. */
function spot(): string {
  // The darker ellipse has the same width but sits 6 lower than the top face, and the strip that
  // stays visible gives the slab its thickness.
  return (
    `<ellipse cx="80" cy="38" rx="76" ry="22" fill="#20140c" opacity=".5" filter="${blur(3)}"/>` +
    `<ellipse cx="80" cy="32" rx="72" ry="21" fill="${down('#5c4a3a', '#2e221a')}"/>` +
    `<ellipse cx="80" cy="26" rx="72" ry="20" fill="${down('#e6d3ac', '#a88a60')}" stroke="#3a2a1c" stroke-width="2.5"/>` +
    `<ellipse cx="80" cy="26" rx="54" ry="13" fill="none" stroke="#7a5c3a" stroke-width="2" opacity=".7"/>`
  );
}

/** Light around a stage that can be reached. */
function next(): string {
  // The gradient is clear in the middle, strongest at 70% and clear again at the rim, so the light
  // forms a ring and does not cover what stands inside.
  return (
    `<ellipse cx="90" cy="42" rx="88" ry="36" fill="${round('#fff4a800', '#ffe27acc 70%', '#ffb03000')}"/>` +
    `<ellipse cx="90" cy="38" rx="80" ry="25" fill="none" stroke="#ffe89a" stroke-width="5"/>`
  );
}

/** Footprints from the lower point to the upper one. */
function way(from: number, to: number): string {
  const steps = Array.from({ length: 4 }, (_, i) => {
    const share = i / 3;
    // The first step is the upper end. way(36, 8) gives x 8, 17.3, 26.7 and 36 at y 9, 27, 45 and
    // 63; with radius and stroke, 8 and 36 just touch the sides of a picture 44 wide.
    const [x, y] = [to + (from - to) * share, 9 + 54 * share];
    return `<ellipse cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" rx="7" ry="5.5" fill="#fff2cc" stroke="#5a3c20" stroke-width="2"/>`;
  });
  return steps.join('');
}

function stamp(text: string, color: string): string {
  // Frame and text share one group, so both tilt together about 40, 21, the middle of the 80 by 42
  // picture.
  return `<g transform="rotate(-8 40 21)"><rect x="5" y="5" width="70" height="32" rx="5" fill="#fff3d6dd" stroke="${color}" stroke-width="3"/>${caption(text, 40, 30, 24, color)}</g>`;
}

function tag(text: string): string {
  return `<rect x="1" y="1" width="44" height="26" rx="6" fill="${down('#4fa583', '#1d5a47')}" stroke="${palette.nightDeep}" stroke-width="2"/>${caption(text, 23, 20, 17, palette.cream)}`;
}

function burst(): string {
  return `<path d="M29 1L37 9L49 6L50 18L57 26L50 34L49 46L37 43L29 51L21 43L9 46L8 34L1 26L8 18L9 6L21 9Z" fill="${down('#f0705a', '#b8281c')}" stroke="#fbefd2" stroke-width="2"/>`;
}
