import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('序号'),
  round: int('轮数'),
  roundName: text('标识字'),
  chapter: int('关数'),
  res: text('关卡资源图'),
  modelBoss: text('boss模型id'),
  nameBoss: text('boss名称'),
  endTime: text('截止时间'),
  rwds: text('关卡奖励'),
  /** The battle instance. */
  mapID: int('引用副本id'),
  cp: int('副本推荐战力'),
};

export type ChlgBookInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_GuoGuanZhanJiang_tbl: ChlgBookInfo;
  }
}

/** Decoder of the chapters of the challenge book. */
export class ChlgBookTpl extends recordsOf(fields, 'index') {}
