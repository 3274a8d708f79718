import { int, type RecordOf, text } from '#src/game/resource/pattern/resource/templates/fields';
import { TplBase, type TplRow } from '#src/game/resource/pattern/resource/templates/TplBase';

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
export class CoinTpl extends TplBase {
  override getCustome(data: TplRow[]): Record<string, CoinInfo> {
    return this.readRecords(data, fields);
  }
}
