import { readAttrMap } from '#src/game/resource/pattern/resource/templates/attrStrings';
import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';
import type { TplRow } from '#src/game/resource/pattern/resource/templates/TplBase';

const fields = {
  level: int('vip等级'),
  /** Lines joined by "|". */
  privilege: text('特权描述'),
  /** Experience that leads to this level. */
  recharge: int('充值元宝数量'),
  reward: text('奖励礼包'),
  slotsLimit: int('增加背包格上限'),
  dailyInsTime: int('日常副本每日购买次数'),
  quickHuntChance: int('快速战斗可购买次数'),
  /** Further seconds of the idle adventure, and its extra experience and gold in 1/10000. */
  bonusHuntT: int('冒险额外累计时长'),
  huntExpRate: int('时长累计经验加成'),
  huntGoldRate: int('时长累计金币加成'),
  /** Counts by `PrivilegeType`. */
  privDic: field('特权枚举', (cell) => readAttrMap(cell, '|', '_')),
  dailyRwd: text('每日福利'),
  /** Extra gold of the gold exchange in 1/10000. */
  gold: int('点金额外加成'),
};

export type VIPInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_vipconfig_tbl: VIPInfo;
  }
}

/** Decoder of the VIP levels. */
export class VIPTpl extends recordsOf(fields, 'level') {
  /** The highest level that has been read so far. */
  static maxLev = 0;

  override getCustome(data: TplRow[]): Record<string, VIPInfo> {
    const records = super.getCustome(data);
    for (const { level } of Object.values(records)) VIPTpl.maxLev = Math.max(VIPTpl.maxLev, level);
    return records;
  }
}
