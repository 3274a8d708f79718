import {
  int,
  ints,
  type RecordOf,
  recordsOf,
  text,
  texts,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('层数'),
  /** The guards: monsters with the order in which they stand. */
  subInfo: text('精英配置'),
  bossID: ints('boss配置', '_'),
  /** Frames of the guards, in that order, and of the boss. */
  borderRes: texts('边框显示', '|'),
};

export type FRiftInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shenjie_tbl: FRiftInfo;
  }
}

/** Decoder of the floors of the dreamland. */
export class FRiftTpl extends recordsOf(fields) {}
