import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('序号'),
  province: text('省份名称'),
  provinceID: int('省份ID'),
  city: text('城市名称'),
  cityID: int('城市ID'),
  deleted: int('deleted'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_tongshengtalk: RecordOf<typeof fields>;
  }
}

/** Decoder of the areas in which players can say that they live. */
export class CityChatTpl extends recordsOf(fields) {}
