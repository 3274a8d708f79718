import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('序号'),
  reqNum: int('需求数量'),
  desc: text('描述文字'),
  rwdInfo: text('奖励内容'),
};

export type KillingRwdInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shenjiemubiao_tbl: KillingRwdInfo;
  }
}

/** Decoder of the rewards for guards and bosses killed. */
export class FRiftKillingRwdTpl extends recordsOf(fields) {}
