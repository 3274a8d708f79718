import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';
import { eventFields } from './eventFields';
import { selectedPicture } from './selectedPicture';

const fields = {
  ...eventFields,
  btnRes2: field('页签资源|strBtnPath', selectedPicture),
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
