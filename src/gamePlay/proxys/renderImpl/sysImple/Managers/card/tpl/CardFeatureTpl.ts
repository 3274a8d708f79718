import { int, type RecordOf, text } from '#src/game/resource/pattern/resource/templates/fields';
import { TplBase, type TplRow } from '#src/game/resource/pattern/resource/templates/TplBase';

const fields = {
  /** The hero's sign and three digits: the number of the skin among the hero's, from 1 on. */
  id: int('索引'),
  sign: int('英雄标识'),
  /** 0 for a skin that stays; the end of others comes from the server. */
  time: int('时间'),
  /** Where it comes from: 0 the shop, 1 nowhere yet, 2 events. */
  type: int('皮肤类型'),
  modelScene: int('战斗模型'),
  modelUI: int('展示模型'),
  name: text('皮肤名称'),
  skill: text('技能特效'),
  sound: text('语音资源'),
  res: text('图片资源'),
  icon: text('立绘资源'),
  attrs: text('属性'),
  /** Digits before the id of a skill that give the skin's own; 0 for none. */
  skillIDOff: int('时装技能偏移'),
};

export interface CardFeatureInfo extends RecordOf<typeof fields> {
  /** Its number among the skins of the hero. */
  index: number;
}

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_fashion_tbl: CardFeatureInfo;
  }
}

const perHero = 1000;

/** Decoder of the skins of heroes. */
export class CardFeatureTpl extends TplBase {
  override getCustome(data: TplRow[]): Record<string, CardFeatureInfo> {
    const records: Record<string, CardFeatureInfo> = Object.create(null);
    for (const row of data) {
      const record = this.readRecord(row, fields);
      records[record.id] = { ...record, index: record.id - record.sign * perHero };
    }
    return records;
  }
}
