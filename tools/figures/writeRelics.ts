import type { Output } from '../pack/Output';
import { readRows } from '../tables/readRows';
import { effectFile } from './effects/effectFile';
import { relicMotions } from './effects/relics';
import { writeSkeleton } from './skeleton/writeSkeleton';

/** Relics are models on battlefields and effects in the cells of screens. */
export async function writeRelics(output: Output): Promise<void> {
  const rows = [...readRows('mydb_shenqi_tbl'), ...readRows('mydb_shenqipifu_tbl')];
  for (const { 战场待机资源: model = '', 特效ID: effect = '' } of rows) {
    const { idle, cast1 } = relicMotions(model);
    writeSkeleton(output, 'avatar', model, await effectFile(model, idle, { idle, cast1 }));
    writeSkeleton(output, 'effect', effect, await effectFile(effect, idle));
  }
}
