/*
 * Builds houses, towers and lanterns as SVG fragments from sizes and a set of colours. A building
 * stands on (0, 0) and grows upwards into negative y: the stone base first, then walls and roof
 * for each storey, with one running height handed from part to part. Parts are centred on x = 0,
 * so the left side mirrors the right. Lines that need an outline are stroked twice, wide in ink
 * and then narrower in colour.
 */
import { mix, tint } from '../color';
import { down, round } from '../paint';

/** One storey from the bottom up: its walls and the roof over them. */
interface Storey {
  width: number;
  height: number;
  /** How far the roof reaches beyond the walls on each side, and how high it is. */
  eaves: number;
  roof: number;
}

/**
 * Walls append two alpha digits to the light colour, so a light has to be written as six hex
 * digits after the sign.
 */
export interface Style {
  tiles: string;
  wood: string;
  wall: string;
  trim: string;
  /** Light in the windows; empty by day. */
  light: string;
  /** Height of the stone base; none when 0. */
  base: number;
}

const ink = '#2b1712';

/** A building of any number of storeys, standing on (0, 0) and seen from the front. */
export function building(storeys: Storey[], style: Style): string {
  // Lower edge of the next part. It starts on top of the stone base, negative because SVG counts y
  // downwards.
  let y = -style.base;
  // The base is measured from the first storey, so the list must hold at least one.
  const parts = [base(storeys[0]!, style)];
  for (const [index, storey] of storeys.entries()) {
    parts.push(walls(storey, y, style, index === 0));
    y -= storey.height;
    // Only the last roof gets the crown. Each roof is pushed before the next storey's walls, so
    // those walls hide its ridge.
    parts.push(roof(storey, y, style, index === storeys.length - 1));
    // The next storey starts at 62 percent of the roof's height and sinks into it. With a base of
    // 16, walls of 52 and a roof of 34, y goes from -16 to -68 and then to -89.08.
    y -= storey.roof * 0.62;
  }
  return parts.join('');
}

function base({ width, eaves }: Storey, { base: height, wall }: Style): string {
  if (height === 0) return '';
  const stone = mix(wall, '#a59b8a', 0.6);
  const half = width / 2 + eaves * 0.55;
  // Three steps, each 10 wider and a third of the base lower than the one above. For a width of
  // 150 they are 39, 49 and 59 wide.
  const steps = [0, 1, 2].map((i) => {
    const w = width * 0.26 + i * 10;
    return `<rect x="${-w / 2}" y="${-height + (i * height) / 3}" width="${w}" height="${height / 3}" fill="${tint(stone, 0.25 - i * 0.08)}" stroke="${tint(stone, -0.5)}" stroke-width="1"/>`;
  });
  return (
    `<path d="M${-half} ${-height}H${half}L${half + 5} 0H${-half - 5}Z" fill="${down(tint(stone, 0.15), tint(stone, -0.25))}" stroke="${ink}" stroke-width="1.6"/>` +
    `<path d="M${-half} ${-height + 4}H${half}" stroke="${tint(stone, 0.5)}" stroke-width="2"/>${steps.join('')}`
  );
}

function walls({ width: w, height: h }: Storey, y: number, style: Style, ground: boolean): string {
  const { wall, wood, trim, light } = style;
  const x = -w / 2;
  // At least three bays, and the lowest bit is set to make the number odd, so that one bay lies
  // exactly in the middle for the door. A width of 150 gives 3.57, rounded to 4 and raised to 5,
  // hence bays of 30.
  const bays = Math.max(3, Math.round(w / 42)) | 1;
  const bay = w / bays;
  const fields = Array.from({ length: bays }, (_, i) => {
    // Upper storeys have no door; there the middle bay gets a lattice like the others.
    const door = ground && i === (bays - 1) / 2;
    return door ? doorway(x + i * bay, y, bay, h, style) : lattice(x + i * bay, y, bay, h, style);
  });
  // One post more than there are bays, centred on the joints and on both ends of the wall.
  const posts = Array.from({ length: bays + 1 }, (_, i) => {
    const px = x + i * bay;
    return `<rect x="${px - 3.5}" y="${y - h}" width="7" height="${h}" fill="${down(tint(wood, 0.25), tint(wood, -0.2))}" stroke="${ink}" stroke-width="1"/>`;
  });
  // The glow lies on the wall but under windows and posts. Upper storeys finish with a railing
  // that reaches 8 beyond the wall on each side and covers the lower 26 percent of it.
  return (
    `<rect x="${x}" y="${y - h}" width="${w}" height="${h}" fill="${down(tint(wall, -0.35), wall)}" stroke="${ink}" stroke-width="1.6"/>` +
    (light
      ? `<rect x="${x}" y="${y - h}" width="${w}" height="${h}" fill="${round(`${light}aa`, `${light}00`)}"/>`
      : '') +
    fields.join('') +
    posts.join('') +
    `<rect x="${x - 4}" y="${y - h}" width="${w + 8}" height="${h * 0.16}" fill="${trim}" stroke="${ink}" stroke-width="1"/>` +
    `<path d="M${x - 2} ${y - h + h * 0.08}H${-x + 2}" stroke="${tint(trim, 0.5)}" stroke-width="${h * 0.05}" stroke-dasharray="${bay / 6} ${bay / 10}"/>` +
    (ground ? '' : railing(x - 8, y, w + 16, h * 0.26, wood))
  );
}

function lattice(x: number, y: number, w: number, h: number, { wood, light, wall }: Style): string {
  const paper = light || mix(wall, '#fff3d6', 0.5);
  // Here y is the bottom of the wall: the window spans 12 to 74 percent of its height and leaves
  // 17 percent of the bay free at each side.
  const [l, t, b, r] = [x + w * 0.17, y - h * 0.74, y - h * 0.12, x + w * 0.83];
  // Three upright and four level bars divide the paper into four columns and five rows.
  const bars =
    [1, 2, 3].map((i) => `M${l + ((r - l) * i) / 4} ${t}V${b}`).join('') +
    [1, 2, 3, 4].map((i) => `M${l} ${t + ((b - t) * i) / 5}H${r}`).join('');
  return (
    `<path d="M${l} ${t}H${r}V${b}H${l}Z" fill="${paper}" stroke="${tint(wood, -0.45)}" stroke-width="2"/>` +
    `<path d="${bars}" stroke="${tint(wood, -0.3)}" stroke-width="1" fill="none"/>`
  );
}

function doorway(x: number, y: number, w: number, h: number, { wood, light }: Style): string {
  // A lit house shows its light through the door, darker towards the floor; otherwise the inside
  // is brown.
  const inner = light ? down(light, mix(light, '#8a4a1c', 0.5)) : down('#2a1510', '#5b3423');
  // The opening takes 88 percent of the bay. The second path lays two leaves over it, each 18
  // percent wide, so just over half of the bay stands open.
  return (
    `<path d="M${x + w * 0.06} ${y}V${y - h * 0.78}H${x + w * 0.94}V${y}Z" fill="${inner}" stroke="${tint(wood, -0.4)}" stroke-width="2.4"/>` +
    `<path d="M${x + w * 0.06} ${y}V${y - h * 0.78}H${x + w * 0.24}V${y}ZM${x + w * 0.76} ${y}V${y - h * 0.78}H${x + w * 0.94}V${y}Z" fill="${tint(wood, -0.05)}" stroke="${ink}" stroke-width="1"/>`
  );
}

function railing(x: number, y: number, w: number, h: number, wood: string): string {
  // The number of gaps, each about 11 wide. A width of 112 gives 10 gaps of 11.2 and 11 posts. It
  // must not round to 0, as the spacing is divided by it.
  const count = Math.round(w / 11);
  const posts = Array.from(
    { length: count + 1 },
    (_, i) => `M${(x + (w * i) / count).toFixed(1)} ${y}v${-h}`,
  ).join('');
  return (
    `<path d="${posts}" stroke="${ink}" stroke-width="3.6"/><path d="${posts}" stroke="${tint(wood, 0.15)}" stroke-width="2"/>` +
    `<path d="M${x - 2} ${y - h}h${w + 4}M${x} ${y - h * 0.4}h${w}" stroke="${ink}" stroke-width="4.4"/>` +
    `<path d="M${x - 2} ${y - h}h${w + 4}M${x} ${y - h * 0.4}h${w}" stroke="${tint(wood, 0.3)}" stroke-width="2.4"/>`
  );
}

/** A tiled roof whose corners sweep up. `y` is the wall's upper edge. */
export function roof(
  { width, eaves, roof: h }: Storey,
  y: number,
  { tiles, trim }: Style,
  crowned: boolean,
) {
  const half = width / 2 + eaves;
  const ridge = crowned ? width * 0.28 : width * 0.4;
  // The smaller of overhang and height limits how far the corners rise, so a flat roof with wide
  // eaves does not curl above its ridge.
  const lift = Math.min(eaves, h) * 0.42;
  const side = `C${ridge + 8} ${y - h * 0.42} ${half * 0.74} ${y - h * 0.06} ${half} ${y - lift}`;
  const back = `C${-half * 0.74} ${y - h * 0.06} ${-ridge - 8} ${y - h * 0.42} ${-ridge} ${y - h}`;
  const under = `Q${half * 0.62} ${y + 7} 0 ${y + 7}Q${-half * 0.62} ${y + 7} ${-half} ${y - lift}`;
  // Runs clockwise from the left end of the ridge: along it, down the right side, under the eaves
  // and back up. Each piece starts where the one before ended, so they cannot be reordered.
  const outline = `M${-ridge} ${y - h}H${ridge}${side}${under}${back}Z`;
  const rows = Math.round(width / 11);
  const channels = Array.from({ length: rows - 1 }, (_, i) => {
    // Runs between -1 and 1 without reaching either, since the corner ridges draw the outermost
    // lines.
    const t = ((i + 1) / rows) * 2 - 1;
    // Follows the eaves: 6 below the wall's edge in the middle, raised by the full lift at the
    // corners. With a lift of 12.6, t = 0.5 takes away about 2 and ends near y + 4. Without the
    // absolute value, a negative t to a broken power would be NaN.
    const end = y + 6 - Math.abs(t) ** 3.2 * (lift + 6);
    return `M${(t * ridge).toFixed(1)} ${y - h}Q${(t * (ridge + 6)).toFixed(1)} ${(y - h * 0.35).toFixed(1)} ${(t * half).toFixed(1)} ${end.toFixed(1)}`;
  });
  const ends = Array.from({ length: rows + 1 }, (_, i) => {
    // Unlike the channels, the end tiles include both corners, from -1 to 1. This curve must match
    // the one for the channels or the discs leave their lines.
    const t = (i / rows) * 2 - 1;
    const end = y + 6 - Math.abs(t) ** 3.2 * (lift + 6);
    return `<circle cx="${(t * half * 0.985).toFixed(1)}" cy="${end.toFixed(1)}" r="2.6"/>`;
  });
  return (
    `<path d="M${-half * 0.9} ${y - 2}H${half * 0.9}L${width / 2} ${y + 10}H${-width / 2}Z" fill="${tint(trim, -0.5)}"/>` +
    `<path d="${outline}" fill="${down(tint(tiles, 0.28), tiles, tint(tiles, -0.32))}" stroke="${ink}" stroke-width="2"/>` +
    `<path d="${channels.join('')}" fill="none" stroke="${tint(tiles, -0.5)}" stroke-width="1.5" opacity=".8"/>` +
    `<g fill="${tint(tiles, 0.35)}" stroke="${ink}" stroke-width=".8">${ends.join('')}</g>` +
    corner(half, y - lift, ridge, y - h, tiles) +
    corner(-half, y - lift, -ridge, y - h, tiles) +
    (crowned
      ? crown(ridge, y - h, trim)
      : `<rect x="${-ridge - 4}" y="${y - h - 4}" width="${ridge * 2 + 8}" height="7" rx="2" fill="${tint(tiles, -0.25)}" stroke="${ink}" stroke-width="1.4"/>`)
  );
}

/** The hip ridge that runs down to a corner and curls up. */
function corner(x: number, y: number, rx: number, ry: number, tiles: string): string {
  // The sign turns one path into both sides: offsets multiplied by it point outwards, left or
  // right.
  const s = Math.sign(x);
  const path = `M${rx} ${ry}C${rx + s * 10} ${ry + (y - ry) * 0.62} ${x - s * Math.abs(x - rx) * 0.3} ${y + 3} ${x + s * 2} ${y}q${s * 6}-4 ${s * 6}-12`;
  return (
    `<path d="${path}" fill="none" stroke="${ink}" stroke-width="6.5" stroke-linecap="round"/>` +
    `<path d="${path}" fill="none" stroke="${tint(tiles, 0.2)}" stroke-width="3.6" stroke-linecap="round"/>`
  );
}

function crown(half: number, y: number, trim: string): string {
  // Takes 1 or -1 and mirrors the horn; its tip lies 8 beyond the ridge's end and 22 above it.
  const horn = (s: number) =>
    `<path d="M${s * (half - 6)} ${y}C${s * (half + 2)} ${y - 6} ${s * (half + 12)} ${y - 8} ${s * (half + 8)} ${y - 22}C${s * (half + 2)} ${y - 14} ${s * (half - 8)} ${y - 16} ${s * (half - 12)} ${y - 6}Z" fill="${trim}" stroke="${ink}" stroke-width="1.6"/>`;
  return (
    `<rect x="${-half - 2}" y="${y - 8}" width="${half * 2 + 4}" height="11" rx="3" fill="${down(tint(trim, 0.3), tint(trim, -0.3))}" stroke="${ink}" stroke-width="1.6"/>` +
    horn(1) +
    horn(-1) +
    `<path d="M-6 ${y - 8}L0 ${y - 24}L6 ${y - 8}Z" fill="${tint(trim, 0.2)}" stroke="${ink}" stroke-width="1.4"/>`
  );
}

/** A paper lantern that hangs from (0, 0). */
export function lantern(size: number, color = '#e2472f'): string {
  // The shape is drawn for size 40 and scaled as a whole, strokes included. Size 30 gives 0.75, so
  // the longest tassel ends 43.5 below the hook instead of 58.
  const s = size / 40;
  return (
    `<g transform="scale(${s})"><circle cy="26" r="34" fill="${round('#ffca6a99', '#ffca6a00')}"/>` +
    `<path d="M0 0V10" stroke="${ink}" stroke-width="1.6"/>` +
    `<path d="M-9 11H9C20 17 20 34 9 40H-9C-20 34-20 17-9 11Z" fill="${down('#ffb45a', color, tint(color, -0.3))}" stroke="${ink}" stroke-width="1.6"/>` +
    `<path d="M-5 12C-11 20-11 32-5 39M5 12C11 20 11 32 5 39M0 12V39" fill="none" stroke="${tint(color, -0.35)}" stroke-width="1"/>` +
    '<path d="M-9 9H9V13H-9ZM-8 38H8V42H-8Z" fill="#e0ad4b" stroke="#2b1712" stroke-width="1"/>' +
    `<path d="M-3 42V54M0 42V58M3 42V54" stroke="${color}" stroke-width="1.6"/></g>`
  );
}
