/*
 * Maps the columns of the currency table to the fields of a record, and registers that record type
 * under the table's name.
 */
import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('ID'),
  name: text('资源说明'),
  item: int('对应物品'),
  wealth: int('VCT'),
};

export type CoinInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_ziyuanmeiju_tbl: CoinInfo;
  }
}

/** Decoder of the currencies. */
export class CoinTpl extends recordsOf(fields) {}
