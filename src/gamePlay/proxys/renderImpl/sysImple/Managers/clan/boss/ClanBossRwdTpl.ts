import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('id'),
  chapter: int('章节'),
  /** The last place that gets it. */
  rank: int('名次'),
  rwds: text('奖励内容'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_guildbosspaihang_tbl: RecordOf<typeof fields>;
  }
}

/** Decoder of the rewards for damage. */
export class ClanBossRwdTpl extends recordsOf(fields) {}
