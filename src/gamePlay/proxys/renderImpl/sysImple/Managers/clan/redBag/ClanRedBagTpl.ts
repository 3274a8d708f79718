import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('序号'),
  /** The place of its goods among those for red bags, from 1. */
  gear: int('充值档位'),
  /** Parts of a bag. */
  num: int('发放个数'),
  /** Bags that a player can send a day. */
  time: int('发放次数'),
  duration: int('时间'),
  min: int('红包最小值'),
  max: int('红包最大值'),
  smin: int('单次最小值'),
  smax: int('单次最大值'),
  cRate: int('暴击概率'),
  cPower: int('暴击倍数'),
  /** What the sender gets, as resources. */
  rwd: text('获得奖励'),
  /** What a bag holds, and of which resource. */
  res: int('资源数量'),
  resType: int('资源类型'),
  desc: text('描述'),
};

export type ClanRedBagInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_guildhongbao_tbl: ClanRedBagInfo;
  }
}

/** Decoder of the kinds of red bags. */
export class ClanRedBagTpl extends recordsOf(fields) {}
