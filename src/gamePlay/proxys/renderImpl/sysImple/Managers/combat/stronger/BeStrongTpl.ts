import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('序号'),
  /** The page of the guide, from 1. */
  tabType: int('一级页签'),
  tabName: text('一级页签名称'),
  res: text('三级页签资源'),
  name: text('三级页签描述'),
  desc: text('介绍文字'),
  gameactionID: int('行为'),
};

export type BeStrongInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_bianqiang_tbl: BeStrongInfo;
  }
}

/** Decoder of the guide to growth. */
export class BeStrongTpl extends recordsOf(fields, 'index') {}
