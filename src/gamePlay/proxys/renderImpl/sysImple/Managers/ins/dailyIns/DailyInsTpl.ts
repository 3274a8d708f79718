import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  insID: int('副本id'),
  insName: text('副本名称_su8'),
  type: int('副本类型'),
  diff: int('副本难度'),
  diffName: text('难度名称_su8'),
  /** The plate behind the name of the difficulty. */
  diffBg: text('难度底图资源'),
  enterLev: int('进入等级'),
  chlgCP: int('挑战需求战力'),
  freeTime: int('每日免费次数'),
  rwd: text('通关奖励'),
  price: int('单次扫荡价格'),
  res: text('资源图片'),
  tabName: text('页签名称'),
  tabIcon: text('页签icon编号'),
};

export type DailyInsInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_richangfuben_tbl_utf8: DailyInsInfo;
  }
}

/** Decoder of the daily instances: a row for each type and difficulty. */
export class DailyInsTpl extends recordsOf(fields) {}
