import {
  int,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('订单id'),
  group: int('分组'),
  weight: int('权重'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_waimaidingdanzu_tbl: RecordOf<typeof fields>;
  }
}

/** Decoder of the groups from which orders are drawn. */
export class OrderGroupTpl extends recordsOf(fields) {}
