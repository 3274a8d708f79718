import {
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';
import { entryFields } from './eventFields';

const fields = {
  ...entryFields,
  rwd0: text('奖励物品1|awardItem'),
  rwd1: text('奖励物品2|awardItem'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_xunhuanhuodongB_tbl: RecordOf<typeof fields>;
  }
}

/** Decoder of the entries of events that come back. */
export class LoopSubTpl extends recordsOf(fields) {}
