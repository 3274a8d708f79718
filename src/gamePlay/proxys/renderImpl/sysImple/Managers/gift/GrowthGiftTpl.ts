import {
  firstRecordsOf,
  int,
  type RecordOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('序号'),
  /** The pack that the part belongs to. */
  serType: int('类型'),
  type: int('多条目'),
  /** The place of the part in its pack, from 1, and its bit among those that were taken. */
  subIdx: int('子条目排序'),
  contTime: int('持续时间'),
  desc: text('条件说明文本'),
  img: text('美宣图'),
  option: text('页签'),
  heroId: int('英雄id'),
  freeReward: text('免费奖励'),
  payReward: text('付费奖励'),
  nrechargeid: int('充值档位id'),
  sPrice: text('价格显示'),
};

export type GrowthGiftInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_ChengZhangLiBao_tbl: GrowthGiftInfo;
  }
}

/** Decoder of the packs that help heroes to grow. */
export class GrowthGiftTpl extends firstRecordsOf(fields, 'index') {}
