import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('Index'),
  /** The points that open the box. */
  liveless: int('活跃值'),
  rwd: text('奖励道具'),
  showItem: text('奖励展示'),
  /** 0 a box of the day, 1 of the week. */
  type: int('任务类型'),
};

export type TaskRwdInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_meirijiangli_tbl: TaskRwdInfo;
  }
}

/** Decoder of the boxes that points open. */
export class TaskRwdTpl extends recordsOf(fields, 'index') {}
