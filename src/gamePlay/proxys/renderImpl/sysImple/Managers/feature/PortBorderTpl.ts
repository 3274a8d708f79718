import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** 0 is the border that everybody has. */
  id: int('头像框ID'),
  name: text('头像框名称'),
  sortIndex: int('头像框排序'),
  /** A picture of the icons without its extension. */
  pic: text('头像框图片'),
  /** Skeleton effect over the border, "0" for none. */
  eff: text('头像框特效'),
  desc: text('头像框说明'),
  /** Not 0 for one that players have for a time. */
  expireT: int('头像框时长'),
  /** Leads to where it can be had, 0 for nowhere. */
  action: int('跳转面板'),
};

export type PortBorderInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_touxiangkuang_tbl: PortBorderInfo;
  }
}

/** Decoder of the borders of portraits. */
export class PortBorderTpl extends recordsOf(fields) {}
