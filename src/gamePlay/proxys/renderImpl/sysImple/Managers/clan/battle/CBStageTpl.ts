import {
  int,
  ints,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('段位'),
  /** The points from which on, and up to which, a clan is in the stage. */
  scoreSec: ints('分数区间', '_'),
  name: text('段位名称'),
  icon: text('图标资源id'),
  /** For all members, at the end of the season. */
  seasonRwd: text('赛季奖励'),
  winRwd: text('获胜宝箱'),
  failRwd: text('失败宝箱'),
  /** Those of the first stage hold for the best clan and the best player of all. */
  topClanRwd: text('最强公会奖励'),
  topPlayerRwd: text('最强个人奖励'),
  likeRwd: text('膜拜奖励'),
};

export type CBStageInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_guildPiecewise_tbl: CBStageInfo;
  }
}

/** Decoder of the stages of a season. */
export class CBStageTpl extends recordsOf(fields) {}
