import {
  firstRecordsOf,
  int,
  type RecordOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('序号'),
  /** 1 for packs of the day, 2 of the week, 3 of the month. */
  type: int('类型'),
  /** In yuan; of a free pack what its button says. */
  price: text('价格'),
  /** A row of the recharge table; below 0 for free packs. */
  nrechargeid: int('充值档位'),
  reward: text('奖励道具'),
  /** How often it can be taken in its period. */
  count: int('限购次数'),
  /** Packs of a group follow one another, 0 for none. */
  group: int('分组'),
  /** 1 for those that show once the first of the group was bought. */
  hideGroup: int('分组隐藏'),
};

export type LimitShopInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_xiangoushop_tbl: LimitShopInfo;
  }
}

/** Decoder of the packs that can be taken a few times in a day, a week or a month. */
export class LimitShopTpl extends firstRecordsOf(fields, 'index') {}
