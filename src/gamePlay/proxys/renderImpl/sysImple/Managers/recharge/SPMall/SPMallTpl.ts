import { readAttrMap } from '#src/game/resource/pattern/resource/templates/attrStrings';
import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The number of its pack among the daily ones. */
  id: int('礼包id'),
  level: int('开启等级'),
  price: int('礼包价格'),
  pic: text('标签图片'),
  desc: text('说明'),
  /** How long it lasts, 0 for ever. */
  time: int('存续时间'),
  rwds: text('物品奖励'),
  /** Values by `SPType`. */
  privs: field('激活特权', (cell) => readAttrMap(cell, '|', '_')),
};

export type SPMallInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_tequanshangcheng_tbl: SPMallInfo;
  }
}

/** Decoder of the privileges that the packs of the mall open. */
export class SPMallTpl extends recordsOf(fields) {}
