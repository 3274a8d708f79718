import {
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';
import { entryFields } from './eventFields';

const fields = {
  ...entryFields,
  needItems: text('所需物品|needItem'),
  rwd0: text('奖励物品（战）|awardItem'),
  rwd1: text('奖励物品（法）|awardItem'),
  rwd2: text('奖励物品（道）|awardItem'),
  typeImage: text('类型图片|Typeimage'),
};

export type ActivitySubInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_huodongzi_tbl: ActivitySubInfo;
  }
}

/** Decoder of the entries of events. */
export class ActivitySubTpl extends recordsOf(fields) {}
