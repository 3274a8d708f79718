import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('ID'),
  /** What the server is asked for. */
  type: int('召唤类型'),
  /** A currency and its amount, joined by "_"; of the integral summon the points. */
  srcCost: text('资源消耗'),
  /** An item and its count, joined by "_": for a box its key. */
  itemCost: text('道具消耗'),
  vipLev: int('vip限制'),
  /** Not 0: a single summon is free now and then. */
  freeCnt: int('免费次数'),
  desc: text('出卡界面描述'),
  /** The box that the row opens, 0 for a summon. */
  boxID: int('对应宝箱id'),
  /** How many can be opened at once. */
  maxUse: int('最大批量次数'),
  /** The figure that stands for the summon. */
  pic: text('背景图片'),
  /** After so many summons of an activity its featured hero is certain. */
  reCnt: int('重置次数'),
  card: int('保底英雄'),
  /** What may be in the box, as texts of items and counts. */
  rwdRare: text('宝箱稀有奖励预览'),
  rwdGreat: text('宝箱极品奖励预览'),
};

export type SummonInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_lotterycontrol_tbl: SummonInfo;
  }
}

/** Decoder of all that is drawn by lot: summons, and boxes with a key. */
export class SummonTpl extends recordsOf(fields) {}
