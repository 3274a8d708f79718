import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The action that leads there. */
  id: int('行为id'),
  desc: text('获取途径'),
  /** The feature that must be open. */
  funid: int('功能id'),
  showBtn: int('是否可跳转'),
};

export type GetItemInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_huoqutujing_tbl: GetItemInfo;
  }
}

/** Decoder of the ways to get items. */
export class GetItemTpl extends recordsOf(fields) {}
