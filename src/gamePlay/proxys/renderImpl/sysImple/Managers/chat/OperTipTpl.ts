import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** Code of the request, a point, and the number of the result. */
  id: text('消息号'),
  desc: text('提示文字'),
  mode: int('提示位置'),
};

export type OperTipInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_tishipiaozi_tbl: OperTipInfo;
  }
}

/** Decoder of the texts for the results of requests. */
export class OperTipTpl extends recordsOf(fields) {}
