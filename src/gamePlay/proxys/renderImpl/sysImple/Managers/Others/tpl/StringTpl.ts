import { int, type RecordOf, text } from '#src/game/resource/pattern/resource/templates/fields';
import { TplBase, type TplRow } from '#src/game/resource/pattern/resource/templates/TplBase';

const fields = {
  serial: int('序号'),
  content: text('内容'),
};

export type StringInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_String_tbl: StringInfo;
  }
}

/** Decoder of the texts that screens show by number. */
export class StringTpl extends TplBase {
  override getCustome(data: TplRow[]): Record<string, StringInfo> {
    return this.readRecords(data, fields, 'serial');
  }
}
