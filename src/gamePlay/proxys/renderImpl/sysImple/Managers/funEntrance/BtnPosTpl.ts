import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** See `BtnID`. */
  id: int('索引'),
  /** 1 the group at the upper left, 2 the column at the upper right. */
  type: int('类型'),
  order: int('顺序'),
  name: text('控件名'),
  level: int('等级条件'),
  vip: int('vip限制'),
  func: text('功能名称'),
};

export type BtnPosInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_zhujiemiantubiao_tbl: BtnPosInfo;
  }
}

/** Decoder of the places of the home screen's activity buttons. */
export class BtnPosTpl extends recordsOf(fields) {}
