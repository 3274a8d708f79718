/*
 * Maps the model table to records that join whole-number anchors, pivots and sizes with a real
 * value for each motion.
 */
import { int, type RecordOf, real, recordsOf } from './fields';

/**
 * From attack onward each key equals its column heading, so a new motion needs the same name in
 * both places; the measures above have headings of their own.
 */
const fields = {
  id: int('id'),
  beatenAnchorX: int('锚点x轴心点'),
  beatenAnchorY: int('锚点y轴心点'),
  pivotX: int('脚底x轴心点'),
  pivotY: int('脚底y轴心点'),
  bodyHeight: int('模型身高'),
  hitAreaW: int('点击矩形宽'),
  hitAreaH: int('点击矩形高'),
  attack: real('attack'),
  attack1_1: real('attack1_1'),
  attack1_2: real('attack1_2'),
  attack1_3: real('attack1_3'),
  attack2: real('attack2'),
  hit: real('hit'),
  idle: real('idle'),
  skill: real('skill'),
  beaten: real('beaten'),
  bored: real('bored'),
  die: real('die'),
  cast1: real('cast1'),
  cast2: real('cast2'),
  cast3: real('cast3'),
};

export type ModelConfigInfo = RecordOf<typeof fields>;

declare module './TplRecords' {
  interface TplRecords {
    mydb_moxingshuju_tbl: ModelConfigInfo;
  }
}

/** Decoder of the measures of models; one value for each motion. */
export class ModelConfigTpl extends recordsOf(fields) {}
