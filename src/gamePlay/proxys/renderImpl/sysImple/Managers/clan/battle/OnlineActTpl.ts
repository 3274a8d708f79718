import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** An `OnlineActType`. */
  id: int('活动类型'),
  name: text('活动名称'),
  sortID: int('活动排序'),
  icon: text('活动图标'),
  bgRes: text('玩法面板底图'),
  reqLev: int('等级需求'),
  timeDesc: text('活动时间说明'),
  intro: text('规则介绍'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_huodong_tbl: RecordOf<typeof fields>;
  }
}

/** Decoder of the online activities. */
export class OnlineActTpl extends recordsOf(fields) {}
