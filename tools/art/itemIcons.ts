import { readRows } from '../tables/readRows';
import { tint } from './color';
import { glyph, relief } from './icons';
import { type Picture, picture } from './Picture';
import { down, emboss, round, shadow, sunk } from './paint';
import { box, materials, palette } from './theme';
import { coins, ingotPile, pill } from './ui/coins';
import { fortune } from './ui/fortunes';

interface IconRow {
  /** File name without its ending, as tables write it. */
  name: string;
  kind: 'item' | 'skill' | 'coin' | 'pile' | 'pill' | 'fortune';
  /** Name in the glyph set, or of the currency; of a pile, how many ingots it has. */
  sign: string;
  color: string;
}

const size = 92;

/** Icons of items and currencies stand free, because their cells have a frame; those of skills don't. */
export function itemIcons(): Picture[] {
  return readRows<IconRow>('icons').map((row) =>
    picture(`${row.name}.png`, size, size, drawings[row.kind](row)),
  );
}

const drawings: Record<IconRow['kind'], (row: IconRow) => string> = {
  item: ({ sign, color }) => relief(sign, 10, 9, 72, color),
  coin: ({ sign }) => `<g transform="translate(9 8)">${coins[sign]!(74)}</g>`,
  pile: ({ sign }) => ingotPile(size, Number(sign)),
  pill: ({ color }) => `<g transform="translate(6 5)">${pill(80, color)}</g>`,
  fortune: ({ sign, color }) => fortune(size, sign, color),
  skill: ({ sign, color }) =>
    box(1, 1, 90, 90, 12, `fill="${palette.nightDeep}"`) +
    box(2.5, 2.5, 87, 87, 11, `fill="${materials.bronze}"`) +
    `<g filter="${sunk(2, 4, 0.6)}">${box(7, 7, 78, 78, 8, `fill="${down(tint(color, 0.15), tint(color, -0.55))}"`)}</g>` +
    box(7, 7, 78, 78, 8, `fill="${round(`${tint(color, 0.6)}aa`, `${color}00`)}"`) +
    `<g filter="${shadow(0, 3, tint(color, 0.5), 0.9)}"><g filter="${emboss(1.5, 0.3, 0.25)}">` +
    `${glyph(sign, 15, 15, 62, down('#fffdf0', tint(color, 0.72)))}</g></g>`,
};
