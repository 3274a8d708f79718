import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('关卡id'),
  insID: int('副本id'),
  floor: int('层'),
  lev: int('级'),
  infoStr: text('关卡信息'),
  /** What an ordinary fight brings, and what an elite or a boss leaves. */
  mobRwd: text('普通奖励'),
  eliteRwd: text('精英奖励'),
  /** The same while the event of the expedition runs. */
  mobRwdLoop: text('循环活动普通奖励'),
  eliteRwdLoop: text('循环活动精英奖励'),
};

export type HExpdInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_Expedition_tbl: HExpdInfo;
  }
}

/** Decoder of the levels of the expedition. */
export class HExpdTpl extends recordsOf(fields) {}
