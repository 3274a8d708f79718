import {
  int,
  ints,
  type RecordOf,
  recordsOf,
  text,
  textOrNone,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('段位ID'),
  name: text('段位名称'),
  /** The points that fill the tier, counted from the beginning of the season. */
  totalPoints: int('需要积分'),
  /** The length of the way into the tier. */
  reqPoints: int('段位积分'),
  /** Rewards for reaching the tier, "0" for none, and at the end of a season. */
  levRwdStr: textOrNone('首达奖励'),
  seasonRwd: text('赛季奖励'),
  icon: text('段位图标'),
  bigIcon: text('段位大图标'),
  /** The promotion series: wins that are needed, and fights. */
  upLevReq: ints('升段赛胜利场数', '_'),
};

export type KRLevInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_duanwei_tbl: KRLevInfo;
  }
}

/** Decoder of the tiers. */
export class KRLevTpl extends recordsOf(fields) {}
