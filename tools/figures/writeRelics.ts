import type { Output } from '../pack/Output';
import { readRows } from '../tables/readRows';
import { effectFile } from './effects/effectFile';
import { relicMotions } from './effects/relics';
import { writeSkeleton } from './skeleton/writeSkeleton';

/** Relics are models on battlefields and effects in the cells of screens. */
export async function writeRelics(output: Output): Promise<void> {
  const rows = [...readRows('mydb_shenqi_tbl'), ...readRows('mydb_shenqipifu_tbl')];
  for (const id of new Set(rows.map((row) => row.战场待机资源!))) {
    const { idle, cast1 } = relicMotions(id);
    const files = await effectFile(id, idle, { idle, cast1 });
    writeSkeleton(output, 'avatar', id, files);
    writeSkeleton(output, 'effect', id, files);
  }
}
