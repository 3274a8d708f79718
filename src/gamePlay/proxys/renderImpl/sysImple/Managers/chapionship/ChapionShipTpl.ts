import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('id'),
  rank: int('顺序'),
  rwd: text('奖励内容'),
  showRwd: text('显示奖励'),
  desc: text('奖励描述'),
};

export type ChapionShipInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_guanjunsaijiangli_tbl_utf8: ChapionShipInfo;
  }
}

/** Decoder of the rewards of a championship. */
export class ChapionShipTpl extends recordsOf(fields) {}
