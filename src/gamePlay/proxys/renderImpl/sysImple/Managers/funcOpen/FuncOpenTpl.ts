import {
  int,
  intOr,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  funcID: int('功能ID|FuncID'),
  funcName: text('功能名称|Functionname'),
  neednotice: int('是否预告|neednotice'),
  needPass: int('需通过关卡'),
  /** Level of the role from which the feature is open. */
  dwOpenLevel: int('开启等级|dwOpenLevel'),
  /** Whole days of the server that must have passed; none is no number, and locks nothing. */
  daysOpen: intOr('开服天数', Number.NaN),
  castLev: int('预告等级'),
  reqVip: int('VIP开启等级'),
  idAfterOpen: int('功能开启后引导编号'),
  gainDesc: text('产出途径说明'),
  funcDesc: text('功能简述'),
  autoOpen: int('自动开启功能面板'),
  preOpenCheck: text('打开面板前检查条件'),
  enableImg: text('预览图片'),
  mainid: int('运营活动mianid'),
  worldLev: int('世界等级'),
  rwd: text('开启奖励'),
};

export type FuncOpenInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_FunctionOpen_tbl: FuncOpenInfo;
  }
}

/** Decoder of the features that the player unlocks. */
export class FuncOpenTpl extends recordsOf(fields, 'funcID') {}
