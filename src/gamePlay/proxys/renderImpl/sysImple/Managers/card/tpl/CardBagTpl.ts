import {
  int,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The first purchase is 1. */
  id: int('元宝开启次数'),
  /** Places that it adds. */
  grid: int('开启格子'),
  /** In ingots. */
  cost: int('元宝消耗'),
};

export type CardBagInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_yingxiongbeibao_tbl: CardBagInfo;
  }
}

/** Decoder of the purchases of places for heroes. */
export class CardBagTpl extends recordsOf(fields) {}
