import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** A `FRiftEventType`. */
  id: int('类型'),
  /** The client takes it by itself. */
  auto: int('是否自动拾取'),
  name: text('类型名称'),
  icon: text('图标'),
};

export type FRiftEventInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shenjieqiyu_tbl: FRiftEventInfo;
  }
}

/** Decoder of the kinds of events. */
export class FRiftEventTpl extends recordsOf(fields) {}
