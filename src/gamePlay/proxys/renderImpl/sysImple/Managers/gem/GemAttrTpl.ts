import { readAttrList } from '#src/game/resource/pattern/resource/templates/attrStrings';
import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
  texts,
} from '#src/game/resource/pattern/resource/templates/fields';

const pairs = (column: string) => field(column, (cell) => readAttrList(cell, '|', '_'));

const fields = {
  id: int('宝石ID'),
  name: text('宝石名称'),
  /** A picture of the icons without its extension. */
  icon: text('宝石图标'),
  eff: text('宝石特效'),
  typeName: text('宝石类型'),
  lev: int('宝石等级'),
  /** Slot of the equipment that it fits. */
  pos: int('装备部位'),
  /** What it becomes, 0 for nothing. */
  upId: int('升级后宝石ID'),
  refineId: int('神炼后宝石ID'),
  isRefine: int('是否神炼宝石'),
  attr: pairs('属性'),
  score: int('评分'),
  /** A `CoinType` and an amount; gems that may be used up. */
  upSrcCost: texts('升级消耗资源', '_'),
  upItemCost: texts('升级消耗宝石', '|'),
  refineCost: texts('神炼消耗道具', '_'),
  /** What comes back. */
  meltItem: pairs('分解返还道具'),
  recastGem: pairs('重铸返还宝石'),
  recastItem: pairs('重铸返还道具'),
  /** The item that stands for it. */
  dwBaseId: int('道具ID'),
  /** Skills and their levels, joined by "_", the pairs by "|". */
  skill: text('技能'),
};

export type GemAttrInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_baoshishuxing_tbl: GemAttrInfo;
  }
}

/** Decoder of the gems in equipment. */
export class GemAttrTpl extends recordsOf(fields) {}
