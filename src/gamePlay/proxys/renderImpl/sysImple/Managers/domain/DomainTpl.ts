import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  level: int('领地等级'),
  /** Currencies that a settlement brings. */
  src: text('挂机资源结算'),
  item: text('前端道具奖励'),
  /** For so many seconds the territory earns. */
  max: int('挂机时间上限'),
  /** What it costs to reach this level. */
  cost: text('升级消耗资源'),
  /** Items that a settlement may bring, with their rates. */
  item1: text('期望挂机道具奖励'),
};

export type DomainInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_MyTerritory_tbl: DomainInfo;
  }
}

/** Decoder of the levels of the own territory. */
export class DomainTpl extends recordsOf(fields, 'level') {}
