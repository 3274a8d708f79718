import { int, text } from '#src/game/resource/pattern/resource/templates/fields';

/** What the tables of events share, whether these come once or again and again. */
export const eventFields = {
  mainID: int('主条目|mainId'),
  /** The main id of the window. */
  type: int('活动类型|ntype'),
  /** Which page of the window shows it. */
  subType: int('nActivityType'),
  name: text('活动名称'),
  desc: text('活动内容描述|text1'),
  /** Pictures of its tab. */
  btnRes: text('页签资源|strBtnPath'),
  /** Its place among the tabs. */
  rankID: int('排序条目|sortId'),
  openDay: int('距离开始时间间隔|distanceTime'),
  stayTime: int('持续天数|dureTime'),
  rankType: int('排行榜结算类型|RankkprizeType'),
};

/** What the tables of their entries share. */
export const entryFields = {
  id: int('索引|index'),
  /** The event. */
  mainID: int('主条目|mainId'),
  /** The number of the entry, from 1 on. */
  subID: int('子条目|subId'),
  type: int('类型|conditionType'),
  /** What they mean, each page says. */
  param1: int('关键字1|key1'),
  param2: int('关键字2|key2'),
  param3: int('关键字3|key3'),
  param4: int('关键字4|key4'),
  tabBgRes: text('类型数字|Digital'),
  desc: text('文字1|text1'),
  bgRes: text('文字2|text2'),
  /** How often it can be taken or bought. */
  limitCnt: int('次数限制|limitNum'),
};
