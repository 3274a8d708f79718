import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('领地编号'),
  /** The area, and the place in it from 1 on. */
  type: int('领域编号'),
  pos: int('领地位置'),
  insid: int('副本编号'),
  name: text('领地名称'),
  model: int('怪物形象'),
  monName: text('怪物名称'),
  cp: int('怪物战力'),
  /** Currencies that a settlement brings. */
  src: text('前端资源结算'),
  item: text('前端道具奖励'),
  /** For so many seconds the cell earns. */
  max: int('挂机时间上限'),
  /** Items that a settlement may bring, with their rates. */
  item1: text('期望挂机道具奖励'),
};

export type CellInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_SeizeTerritory_tbl: CellInfo;
  }
}

/** Decoder of the cells. */
export class DomainInfoTpl extends recordsOf(fields, 'index') {}
