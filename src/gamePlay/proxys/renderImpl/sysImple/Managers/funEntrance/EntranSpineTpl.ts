import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const effect = '特效编号';

const fields = {
  id: int('序号'),
  fun: text('名称'),
  /** A control of the home screen. */
  name: text('控件名称'),
  /** The effect and its motion. */
  eff: text(effect),
  effID: int(effect),
  effMotion: field(effect, (cell = '') => cell.split('_')[1] || 'texiao'),
  /** In parts of 10000. */
  scale: field('大小缩放', (cell) => Number.parseInt(cell, 10) || 10_000),
};

export type EntranSpineInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_zhujiemianspine_tbl: EntranSpineInfo;
  }
}

/** Decoder of the figures and effects that move on the home screen. */
export class EntranSpineTpl extends recordsOf(fields) {}
