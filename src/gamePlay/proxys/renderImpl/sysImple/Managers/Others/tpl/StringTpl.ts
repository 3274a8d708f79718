import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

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
export class StringTpl extends recordsOf(fields, 'serial') {}
