import {
  groupsOf,
  int,
  type RecordOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('Index'),
  lang: text('Type'),
  value: text('Text_su8'),
};

export type LocalizationInfo = Record<string, RecordOf<typeof fields>>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_localization_tbl: LocalizationInfo;
  }
}

/** Decoder of the texts that come in several languages: by id a record for each language. */
export class LocalizationTpl extends groupsOf(fields, 'lang') {}
