import { readCast } from '../art/figure/looks';
import type { Output } from '../pack/Output';
import { readRows } from '../tables/readRows';
import { effectFile } from './effects/effectFile';
import { townEffects } from './effects/town';
import { figureFile } from './figure/figureFile';
import { stroll } from './figure/motions/calm';
import { writeSkeleton } from './skeleton/writeSkeleton';

/** Walkers are shown small. */
const detail = 0.6;

interface TownRow {
  /** Number and motion of the effect, joined by "_". */
  特效编号: string;
}

/** What the table of the town names: effects on its houses, and a 9 and its number for a figure. */
export async function writeTownLife(output: Output): Promise<void> {
  const rows = readRows<TownRow>('mydb_zhujiemianspine_tbl');
  const ids = new Set(rows.map((row) => row.特效编号.split('_')[0]!));
  const cast = readCast();
  await Promise.all(
    Array.from(ids, async (id) => {
      const effect = townEffects[id];
      const walker = cast.find((row) => `9${row.id}` === id);
      if (effect) writeSkeleton(output, 'effect', id, await effectFile(id, effect));
      else if (walker) {
        const files = await figureFile(id, walker, { run: stroll }, detail);
        writeSkeleton(output, 'effect', id, files);
      }
    }),
  );
}
