import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('任务id'),
  name: text('任务名称'),
  desc: text('任务描述'),
  src: text('奖励资源'),
  type: int('任务类型'),
  /** The progress that finishes the quest. */
  condition: int('任务完成条件'),
  parm1: int('额外参数1'),
  /** The item in which lies what the quest asks for; 0 for none. */
  parm2: int('额外参数2'),
  lastTask: int('前置任务'),
  nextTask: int('下个任务id'),
  /** Items and counts. */
  rwd: text('奖励物品'),
  /** The action that leads to where the quest is done. */
  gameactionID: int('行为'),
  /** Guides of the tutorial for the beginning and the end. */
  guildStart: int('接取触发引导组'),
  guildEnd: int('完成触发引导组'),
};

export type MainTaskInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_task_tbl: MainTaskInfo;
  }
}

/** Decoder of the main quests. */
export class MainTaskTpl extends recordsOf(fields) {}
