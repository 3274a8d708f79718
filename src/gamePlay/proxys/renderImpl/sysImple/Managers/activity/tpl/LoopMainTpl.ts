import {
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';
import { eventFields } from './eventFields';

const fields = { ...eventFields, titleRes: text('资源图片|strTitlePath') };

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_xunhuanhuodongA_tbl: RecordOf<typeof fields>;
  }
}

/** Decoder of the events that come back. */
export class LoopMainTpl extends recordsOf(fields, 'mainID') {}
