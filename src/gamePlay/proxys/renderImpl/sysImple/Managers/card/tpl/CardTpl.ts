import {
  head,
  int,
  type RecordOf,
  recordsOf,
  text,
  texts,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** Every star version of a hero has an id of its own; `sign` is the same for all of them. */
  id: int('英雄ID'),
  sign: int('英雄标识'),
  name: head('英雄名称'),
  icon: text('头像'),
  sceneModel: text('战斗模型'),
  uiModel: text('展示模型'),
  sound: text('语音资源'),
  sound2: text('展示音效'),
  quality: int('品质'),
  camp: int('阵营'),
  job: int('职业'),
  jobName: text('定位'),
  star: int('星级'),
  starUp: int('升星次数'),
  /** The item that stands for the hero. */
  actID: text('激活道具ID'),
  upPreID: text('升星前置英雄'),
  upCost1: int('升星消耗英雄池1'),
  upCost2: int('升星消耗英雄池2'),
  upCost3: int('升星消耗英雄池3'),
  upCost4: int('升星消耗英雄池4'),
  lowID: int('低星英雄ID'),
  /** Skill id, level and the tier from which it is active, joined by "_". */
  skills: text('挂接技能'),
  showSkills: text('展示技能'),
  starFixed: text('升星系数'),
  skill: texts('推荐绝学', '|'),
  attrs: text('基础属性'),
  canBeatDown: int('是否可以被击倒'),
  canEquipJewel: int('可佩带异宝'),
  pic: text('立绘资源'),
  pic2: text('卡牌资源'),
  title: text('英雄称号'),
};

export type CardInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_cardobj_tbl: CardInfo;
  }
}

/** Decoder of the heroes. */
export class CardTpl extends recordsOf(fields) {}
