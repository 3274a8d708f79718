import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  chapter: int('章节数'),
  name: text('章节名称'),
  icon: text('章节图标'),
  bgRes: text('章节背景'),
  /** For three stars in every stage. */
  rwd: text('完美奖励'),
  /** The item of it that is shown. */
  showRwd: text('奖励展示'),
};

export type GemChapterInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_gemFBchapter_tbl: GemChapterInfo;
  }
}

/** Decoder of the chapters of the gem dungeon. */
export class GemChapterTpl extends recordsOf(fields, 'chapter') {}
