import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('序号'),
  order: int('优先级'),
  res: text('图标资源'),
  funName: text('功能名称'),
  gameActionID: int('行为'),
  /** The feature that must be open; 0 asks for the level instead. */
  funID: int('功能编号'),
  maxLev: int('满级消失判断'),
  lev: int('开启等级'),
};

export type StrongerInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shibaibianqiang_tbl: StrongerInfo;
  }
}

/** Decoder of the ways to become stronger that are named after a defeat. */
export class StrongerTpl extends recordsOf(fields) {}
