import {
  head,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The chapter. */
  id: int('id'),
  /** A monster. */
  bossID: int('BOSSid'),
  bossName: head('BOSS名称'),
  desc: text('所属章节'),
  /** In ten-thousandths. */
  modelScale: int('面板模型大小'),
  chlgRwds: text('挑战奖励'),
  killRwds: text('击杀奖励'),
  maxhp: int('boss最大生命值'),
};

export type ClanBossInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_guildboss_tbl: ClanBossInfo;
  }
}

/** Decoder of the chapters, each with its boss. */
export class ClanBossTpl extends recordsOf(fields) {}
