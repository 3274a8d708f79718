import { fortune } from '../../art/ui/fortunes';
import { readRows } from '../../tables/readRows';
import type { Piece } from '../skeleton/packPieces';
import type { Effect } from './Effect';
import { glow, motes, spark, swirl, wave, wheel } from './lights';

const size = 92;

/** The best fortunes are alive: a fire turns around them. (0, 0) is the middle. */
export function fortuneEffects(): Map<string, Effect> {
  const icons = new Map(readRows('icons').map((icon) => [icon.name, icon]));
  const items = new Map(readRows('mydb_item_base_tbl_utf8').map((item) => [item.物品编号, item]));
  const rows = readRows('mydb_yunshi_tbl').filter(({ 运势特效: effect }) => effect !== '0');
  return new Map(
    rows.map((row) => {
      const { sign, color } = icons.get(items.get(row.运势id)!.物品图标)!;
      return [row.运势特效, burning(sign!, color!)];
    }),
  );
}

function burning(sign: string, color: string): Effect {
  const disc: Piece = {
    name: 'disc',
    svg: `<g transform="translate(${-size / 2} ${-size / 2})">${fortune(size, sign, color)}</g>`,
    box: [-size / 2, -size / 2, size, size],
  };
  return {
    length: 3,
    pieces: [disc, spark, swirl],
    movers: [
      glow(0, 0, '#ff7a4a', 3.2),
      wheel('swirl', 0, 0, '#ffb45a', 1.02),
      {
        piece: 'disc',
        x: 0,
        y: 0,
        move: (time) => {
          const now = 0.96 + 0.02 * wave(time);
          return { scaleX: now, scaleY: now };
        },
      },
      ...motes(0, 34, 60, 76, 6, '#ffd978'),
    ],
  };
}
