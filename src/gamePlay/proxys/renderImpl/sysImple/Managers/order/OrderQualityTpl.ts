import {
  int,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('分组'),
  weight: int('权重'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_waimaipinzhizu_tbl: RecordOf<typeof fields>;
  }
}

/** Decoder of how often each group of orders is drawn. */
export class OrderQualityTpl extends recordsOf(fields) {}
