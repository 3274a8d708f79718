import {
  int,
  ints,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('序号'),
  /** The battle against its boss. */
  insID: int('副本编号'),
  insName: text('副本名称'),
  chapterID: int('所属章节'),
  chapterName: text('章节名称'),
  dmgSec: ints('伤害区间', '_'),
  monIDs: ints('怪物随机id', '|'),
  /** What the party earns each time that the hunt is settled. */
  expEff: int('挂机经验结算'),
  goldEff: int('挂机金币结算'),
  cardExpEff: int('挂机英雄经验结算'),
  energyEff: int('挂机精力结算'),
  prestEff: int('挂机阅历结算'),
  bossChlgT: int('开启挑战所需时间'),
  bossChlgLev: int('开启挑战所需等级'),
  bossRwdID: int('通关奖励索引'),
  huntRwdID: int('挂机奖励索引'),
  prevPrize: int('奖励预览索引'),
  mapRes: text('地图资源'),
  /** The line-up opens before the boss is challenged. */
  format: int('是否需要备战'),
  finishGuideID: int('完成触发引导组'),
  /** The victory over its boss closes by itself. */
  jump: int('是否自动关闭'),
};

export type StageInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_maoxianfuben_tbl: StageInfo;
  }
}

/** Decoder of the stages of the adventure. */
export class AutoHuntingTpl extends recordsOf(fields) {}
