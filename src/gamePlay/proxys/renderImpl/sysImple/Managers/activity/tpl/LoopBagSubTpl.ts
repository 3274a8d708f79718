import {
  groupsOf,
  int,
  type RecordOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  mainID: int('主条目'),
  subID: int('子条目'),
  /** The row of the recharge table that sells it. */
  chargeId: int('对应recharge表id'),
  price: int('礼包价格'),
  rwds: text('奖励物品'),
  limitCnt: int('次数限制'),
  desc: text('礼包名称'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_xiangouzi_tbl: Record<string, RecordOf<typeof fields>>;
  }
}

/** Decoder of the limited packs: those of a group by their numbers. */
export class LoopBagSubTpl extends groupsOf(fields, 'subID', 'mainID') {}
