import {
  int,
  type RecordOf,
  recordsOf,
  texts,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The level that it leads to. */
  id: int('等级'),
  reqItem: texts('消耗道具', '_'),
  reqRes: texts('消耗资源', '_'),
};

export type LCLevUpInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_dengjitupo_tbl: LCLevUpInfo;
  }
}

/** Decoder of what the levels of the crystal cost. */
export class LCLevUpTpl extends recordsOf(fields) {}
