import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** So many stars. */
  index: int('星星数'),
  stageRwd: text('阶段奖励'),
  dailyRwd: text('每日奖励'),
  /** The rewards of one group are shown together. */
  lev: int('分组'),
  desc: text('描述'),
};

export type GemStarInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_gemFBstar_tbl: GemStarInfo;
  }
}

/** Decoder of the rewards for stars of the gem dungeon. */
export class GemStarTpl extends recordsOf(fields, 'index') {}
