import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('主键'),
  job: int('英雄职业'),
  star: int('英雄星级'),
  /** Ids of items joined by "|"; 0 stands for none. */
  equipInfo: text('对应装备'),
  runeInfo: text('对应符文'),
  /** Fortunes and their levels, joined by "_", the pairs by "|". */
  fateInfo: text('对应运势'),
};

export type HExpdTavernInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_Arsenal_tbl: HExpdTavernInfo;
  }
}

/** Decoder of what heroes wear who belong to no player. */
export class HExpdTavernTpl extends recordsOf(fields) {}
