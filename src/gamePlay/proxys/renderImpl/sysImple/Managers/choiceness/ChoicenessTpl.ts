import {
  firstRecordsOf,
  int,
  type RecordOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('序号'),
  /** 1 for the first days of a server, 2 for the days of the week, 3 for the privilege mall. */
  type: int('类型'),
  /** From 0, the first day or a Sunday; in the mall the days that a privilege lasts. */
  day: int('天数'),
  reqVip: int('需求vip'),
  /** In the mall 0 for what is sold for ingots. */
  rechargeid: int('充值档位'),
  limit: int('限购次数'),
  name: text('礼包名称'),
  rwd: text('礼包奖励'),
  desc: text('礼包描述'),
  tabRes: text('页签图'),
  /** Only the pack that has all others of the day in it has a former price. */
  prePrice: int('原价'),
  nowPrice: int('现价'),
};

export type ChoicenessInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_meirijingxuan_tbl: ChoicenessInfo;
  }
}

/** Decoder of the packs that change by the day, and of those of the privilege mall. */
export class ChoicenessTpl extends firstRecordsOf(fields, 'index') {}
