import { readAttrList } from '#src/game/resource/pattern/resource/templates/attrStrings';
import {
  field,
  int,
  ints,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('皮肤ID'),
  name: text('神器名称'),
  pic: text('神器大图'),
  eff: text('特效ID'),
  /** Model that stands on the battlefield in place of the relic's own. */
  sceneEff: text('战场待机资源'),
  getItemDesc: text('任务说明'),
  /** An item wakes it, otherwise tasks do. */
  actByItem: int('任务类型'),
  reqItem: ints('激活道具', '_'),
  reqTask: ints('激活任务', '|'),
  avT: int('激活时间'),
  attr: field('附加属性', (cell) => readAttrList(cell, '|', '_')),
  /** Digits before the id of the relic's skill that give the skin's own; 0 for none. */
  skillIDOff: int('技能特效偏移'),
  skillID: int('附加技能'),
  rdTip: int('是否红点提示'),
  actID: int('行为id'),
};

export type RelicFashionInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shenqipifu_tbl: RelicFashionInfo;
  }
}

/** Decoder of the skins of relics. */
export class RelicFashionTpl extends recordsOf(fields) {}
