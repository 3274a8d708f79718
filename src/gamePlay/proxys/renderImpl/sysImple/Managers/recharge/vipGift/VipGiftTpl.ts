import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** Also its bit among the packs that were bought. */
  id: int('编号'),
  name: text('礼包名称'),
  vip: int('需求VIP'),
  rwds: text('礼包奖励'),
  /** The former price, and the one in ingots. */
  orig: int('原价'),
  money: int('现价'),
};

export type VipGiftInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_viplibao_tbl: VipGiftInfo;
  }
}

/** Decoder of the packs for VIP levels. */
export class VipGiftTpl extends recordsOf(fields) {}
