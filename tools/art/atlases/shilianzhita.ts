/*
 * Draws one storey of a building in three lightings and adds two stamps and two sign buttons. The
 * function storey holds the whole geometry, and a Light holds only what differs, so the three
 * pictures match line for line and can replace each other. Walls, glow, floor, pillars, lanterns,
 * beam and roof are laid over one another in that order.
 */
import { type Picture, picture } from '../Picture';
import { across, down, round } from '../paint';
import { lantern, roof, type Style } from '../scenery/buildings';
import { at } from '../scenery/ground';
import { palette } from '../theme';
import { stamp } from '../ui/battle';
import { signButtons } from '../ui/home';

/**
 * Left and right are mirrored through this width, as in 62 and width - 62, so a new value keeps
 * the storey symmetrical.
 */
const width = 710;
/**
 * Walls and pillars follow this value, but the floor at 206 and the beam at 234 are fixed numbers
 * and have to be moved along by hand.
 */
const height = 252;
/**
 * The height at which walls and pillars begin; lanterns and roof are placed relative to it.
 */
const eave = 60;

interface Light {
  /**
   * Both colours make the gradient of the back wall; the first is also the wall colour in the
   * roof's style.
   */
  wall: readonly [string, string];
  /**
   * Must be a colour of six hex digits, because storey appends the alpha: "#ffe2a0" becomes
   * "#ffe2a0cc" in the middle and "#ffe2a000" at the rim.
   */
  glow: string;
  tiles: string;
}

/** A storey of the tower seen from outside, its hall open to the viewer. */
function storey(name: string, { wall, glow, tiles }: Light): Picture {
  const style: Style = {
    tiles,
    wood: '#93362a',
    wall: wall[0],
    trim: '#d0983f',
    light: '',
    base: 0,
  };
  // Runs from y 60 over 252 - 60 - 18 = 174 pixels to 234, exactly where the beam begins. The two
  // golden bands are 22 and 28 below the eave.
  const pillar = (x: number) =>
    `<rect x="${x - 13}" y="${eave}" width="26" height="${height - eave - 18}" fill="${across('#3a0f0b', '#b8402e 35%', '#5a1a12 80%')}" stroke="${palette.ink}" stroke-width="2"/>` +
    `<path d="M${x - 13} ${eave + 22}h26M${x - 13} ${eave + 28}h26" stroke="#d8a347" stroke-width="3"/>`;
  return picture(
    name,
    width,
    height,
    `<rect x="46" y="${eave}" width="${width - 92}" height="${height - eave - 14}" fill="${down(...wall)}"/>` +
      `<ellipse cx="${width / 2}" cy="168" rx="280" ry="92" fill="${round(`${glow}cc`, `${glow}00`)}"/>` +
      `<path d="M46 206H${width - 46}L${width - 30} 238H30Z" fill="${down('#8a5a3a', '#4a2a1a')}"/>` +
      [62, width - 62].map(pillar).join('') +
      [180, width - 180].map((x) => at(x, eave + 6, lantern(30))).join('') +
      `<rect x="22" y="234" width="${width - 44}" height="14" rx="4" fill="${down('#c4a671', '#6a4a2a')}" stroke="${palette.ink}" stroke-width="2"/>` +
      at(
        width / 2,
        0,
        roof({ width: 610, height: 0, eaves: 44, roof: 44 }, eave - 4, style, false),
      ),
  );
}

const cinnabar = '#b8382a';

/** The storeys of the tower by how far the player has come, and what hangs beside it. */
export function pictures(): Picture[] {
  return [
    storey('storey.png', { wall: ['#6a4a3a', '#a8764a'], glow: '#ffe2a0', tiles: '#4a7f86' }),
    storey('storey_next.png', { wall: ['#8a2a1c', '#d8743a'], glow: '#fff0b0', tiles: '#d2932f' }),
    storey('storey_dark.png', { wall: ['#1f1c2c', '#3a3448'], glow: '#5a5478', tiles: '#3a4656' }),
    picture('zuikuai.png', 84, 50, stamp('最快', '#e0503a')),
    picture('zuidi.png', 84, 50, stamp('最低', '#3f8f6a')),
    ...signButtons({
      btnRank: ['podium', cinnabar, '排行'],
      btnRwdBox: ['open-treasure-chest', '#c98a2e', '目标'],
    }),
  ];
}
