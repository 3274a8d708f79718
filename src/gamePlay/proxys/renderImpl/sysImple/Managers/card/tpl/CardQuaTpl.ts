import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('英雄阶数'),
  /** Level and star that a hero needs for the tier. */
  level: int('进阶所需等级'),
  star: int('进阶所需星数'),
  /** A `CoinType` and an amount, an item and a count, joined by "_"; "0" for none. */
  costWealth: text('升级消耗阅历'),
  costItem: text('升级消耗进阶丹'),
};

export type CardQuaInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_yingxiongjinjie_tbl: CardQuaInfo;
  }
}

/** Decoder of the tiers of heroes. */
export class CardQuaTpl extends recordsOf(fields) {}
