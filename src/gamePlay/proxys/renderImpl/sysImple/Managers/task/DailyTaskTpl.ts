import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('Index'),
  /** What is counted; progress names goals by it. */
  type: int('目标类型'),
  /** The count that completes the goal. */
  cnt4Cpl: int('完成次数'),
  name: text('目标名称'),
  rwd: text('奖励'),
  /** The points that it adds to the day or the week. */
  liveless: int('活跃度'),
  gameactionID: int('面板行为'),
  /** 0 a goal of the day, else of the week. */
  panelType: int('任务类型'),
};

export type DailyTaskInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_meirimubiao_tbl: DailyTaskInfo;
  }
}

/** Decoder of the goals. */
export class DailyTaskTpl extends recordsOf(fields, 'index') {}
