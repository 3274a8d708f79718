import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('Index'),
  /** What is counted. */
  type: int('目标类型'),
  /** How often it is to be done. */
  num: int('完成次数'),
  desc: text('目标名称'),
  /** Activity for each time. */
  rwd: int('奖励活跃点数'),
  /** The action that leads there. */
  actID: int('面板行为'),
  order: int('面板排序'),
};

export type ClanTaskInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_guildtask_tbl: ClanTaskInfo;
  }
}

/** Decoder of the tasks for the clan. */
export class ClanTaskTpl extends recordsOf(fields) {}
