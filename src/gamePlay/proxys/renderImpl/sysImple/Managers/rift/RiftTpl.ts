import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  listRank: int('面板排序'),
  funID: int('功能id'),
  funName: text('功能名称'),
  rwdList: text('奖励展示'),
  bgRes: text('底图'),
  desc: text('文字描述'),
  /** What happens when the row is chosen: an action of `GameAction`. */
  chosenAct: int('选中行为'),
};

export type RiftInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_mijing_tbl: RiftInfo;
  }
}

/** Decoder of the rows of the side adventures. */
export class RiftTpl extends recordsOf(fields) {}
