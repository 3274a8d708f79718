import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('主键'),
  chapter: int('章节'),
  pass: text('关卡'),
  passName: text('关卡名称'),
  isBoss: text('是否BOSS'),
  achCon: text('成就限制'),
  insID: int('副本id'),
  /** Items and their counts. */
  firstRwd: text('首通奖励'),
  /** What is counted, how it is compared, and with how many; see `meetsCondition`. */
  con1: int('条件1'),
  con1Type: int('条件1判断'),
  con1Parm: int('条件1参数'),
  con2: int('条件2'),
  con2Type: int('条件2判断'),
  con2Parm: int('条件2参数'),
  showCon1: text('展示条件1'),
  showCon2: text('展示条件2'),
  recCP: int('推荐战力'),
};

export type GemInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_gemFB_tbl: GemInfo;
  }
}

/** Decoder of the stages of the gem dungeon. */
export class GemTpl extends recordsOf(fields, 'index') {}
