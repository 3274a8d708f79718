import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('索引'),
  /** A `CombineType`: the page that the recipe belongs to. */
  panelType: int('面板类型'),
  type: int('道具类型'),
  mainRes: text('主页签状态1'),
  mainRes2: text('主页签状态2'),
  txt: text('子页签文字'),
  name: text('获得物品'),
  subType: int('物品类型'),
  prevID: int('当前物品ID'),
  /** The product. */
  id: int('获得物品ID'),
  cnt: text('获得物品数量'),
  /** Items and counts. */
  cost: text('消耗材料'),
  lev: int('合成等级'),
  /** The material that tells the player when there is enough for the recipe. */
  reddotCost: text('合成消耗材料'),
  maxCnt: int('可使用数量'),
};

export type CombineInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_hecheng_tbl: CombineInfo;
  }
}

/** Decoder of the recipes by which items are combined. */
export class CombineTpl extends recordsOf(fields, 'index') {}
