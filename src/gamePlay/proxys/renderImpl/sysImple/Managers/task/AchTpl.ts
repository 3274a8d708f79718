import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('索引'),
  /** The line that the achievement belongs to, and its place there from 1. */
  showType: int('显示类型'),
  order: int('顺序'),
  type: int('目标类型'),
  /** The count that completes it. */
  cnt4Cpl: int('完成次数'),
  name: text('目标名称'),
  rwd: text('奖励'),
  gameactionID: int('面板行为'),
  panelType: int('任务类型'),
  /** The feature that must be open, 0 for none. */
  funID: int('功能编号'),
};

export type AchInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_chengjiu_tbl: AchInfo;
  }
}

/** Decoder of the achievements. */
export class AchTpl extends recordsOf(fields, 'index') {}
