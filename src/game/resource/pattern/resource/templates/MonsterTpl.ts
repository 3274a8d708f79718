/*
 * Maps the columns of the monster table to typed fields for the shared row decoder, under which
 * the last row of an id wins. An empty camp or job becomes -1, because 0 is a value there.
 */
import { head, int, intOr, type RecordOf, recordsOf, text } from './fields';

const fields = {
  id: int('怪物ID'),
  name: head('怪物名称'),
  icon: text('怪物头像'),
  sceneModel: text('战斗模型'),
  uiModel: text('展示模型'),
  sound: text('语音资源'),
  pos: text('定位'),
  level: int('等级'),
  star: int('星级'),
  quality: int('头像品质'),
  portBorder: int('头像框id'),
  /** A `CardCamp`, -1 for none. */
  camp: intOr('阵营', -1),
  /** A `CardJob`, -1 for none. */
  job: intOr('职业', -1),
  skills: text('怪物技能'),
  attrs: text('怪物属性'),
  rune: text('展示符文'),
  equip: text('展示装备'),
  cp: int('展示战力'),
  showSkills: text('展示技能'),
  showHurtDmg: text('统计所受伤害'),
  canBeatDown: int('是否可以被击倒'),
  superSkill: text('展示绝学'),
  fate: text('展示运势'),
};

export type MonsterInfo = RecordOf<typeof fields>;

/**
 * Merging the table into the shared interface types look-ups by its name.
 */
declare module './TplRecords' {
  interface TplRecords {
    mydb_monster_tbl: MonsterInfo;
  }
}

/** Decoder of the monsters. */
export class MonsterTpl extends recordsOf(fields) {}
