import {
  int,
  type RecordOf,
  recordsOf,
  text,
  textOrNone,
  texts,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The place in the row of diviners, from 0 on. */
  id: int('索引'),
  name: text('名称'),
  /** Its portrait, and with "_1" the one while it is called. */
  res: text('头像资源'),
  /** A currency and an amount. */
  costDiv: texts('占卜花费', '_'),
  /** What it costs to call it at once; "0" for those who cannot be called. */
  costFate: textOrNone('开运花费'),
};

export type DivinationInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_zhanbujuese_tbl: DivinationInfo;
  }
}

/** Decoder of the diviners. */
export class DivinationTpl extends recordsOf(fields) {}
