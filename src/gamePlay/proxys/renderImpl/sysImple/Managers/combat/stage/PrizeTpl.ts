/*
 * Describes a row of the prize table, a numeric id with its preview as text, and registers that
 * type under the table's name.
 */
import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('通关奖励索引'),
  prevPrize: text('奖励预览'),
};

export type PrizeInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_eleprize_tbl: PrizeInfo;
  }
}

/** Decoder of what the stages yield. */
export class PrizeTpl extends recordsOf(fields) {}
