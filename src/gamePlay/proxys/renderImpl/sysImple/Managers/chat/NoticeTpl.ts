import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('编号'),
  /** Where it is shown: 1 chat and marquee, 2 marquee, 3 chat, 4 chat as a line of its own kind. */
  type: int('公告位置'),
  /** Words with places for the values, and at most one link. */
  content: text('公告文字'),
  deleted: int('deleted'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_gonggao_tbl: RecordOf<typeof fields>;
  }
}

/** Decoder of the texts of announcements. */
export class NoticeTpl extends recordsOf(fields) {}
