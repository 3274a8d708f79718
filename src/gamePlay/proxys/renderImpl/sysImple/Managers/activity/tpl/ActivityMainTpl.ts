import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';
import { selectedPicture } from './selectedPicture';

const fields = {
  mainID: int('主条目|mainId'),
  /** The main id of the window. */
  type: int('活动类型|ntype'),
  /** Which page of the window shows it. */
  subType: int('nActivityType'),
  name: text('活动名称'),
  desc: text('活动内容描述|text1'),
  /** Pictures of its tab. */
  btnRes: text('页签资源|strBtnPath'),
  btnRes2: field('页签资源|strBtnPath', selectedPicture),
  /** Its place among the tabs. */
  rankID: int('排序条目|sortId'),
  openDay: int('距离开始时间间隔|distanceTime'),
  stayTime: int('持续天数|dureTime'),
  rankType: int('排行榜结算类型|RankkprizeType'),
  /** The event whose tab this one takes while that is closed. */
  ownerType: int('主标签'),
  hook: int('主标签'),
  labIndex: int('组位置'),
  picRes: text('资源图片|strTitlePath'),
  /** The level from which players see it. */
  openLev: int('前端用开启等级'),
};

export type ActivityMainInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_huodongzhu_tbl_utf8: ActivityMainInfo;
  }
}

/** Decoder of the events. */
export class ActivityMainTpl extends recordsOf(fields, 'mainID') {}
