import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  mainID: int('主条目|mainId'),
  type: int('活动类型|ntype'),
  subType: int('nActivityType'),
  name: text('活动名称'),
  desc: text('活动内容描述|text1'),
  btnRes: text('页签资源|strBtnPath'),
  titleRes: text('资源图片|strTitlePath'),
  rankID: int('排序条目|sortId'),
  openDay: int('距离开始时间间隔|distanceTime'),
  stayTime: int('持续天数|dureTime'),
  rankType: int('排行榜结算类型|RankkprizeType'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_xunhuanhuodongA_tbl: RecordOf<typeof fields>;
  }
}

/** Decoder of the events that come back. */
export class LoopMainTpl extends recordsOf(fields, 'mainID') {}
