import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('Index'),
  lev: int('活跃等级'),
  /** What all heroes of the member get. */
  attrs: text('属性'),
  /** The points that lead to this level from the one before. */
  cost: int('升级所需经验'),
  rwds: text('奖励道具'),
};

export type ClanActUpInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_guildhuoyue_tbl: ClanActUpInfo;
  }
}

/** Decoder of the activity levels. */
export class ClanActUpTpl extends recordsOf(fields) {}
