import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';
import { selectedPicture } from './selectedPicture';

const fields = {
  mainID: int('序号'),
  btnRes: text('资源按钮'),
  btnRes2: field('资源按钮', selectedPicture),
  picRes: text('广告图资源'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_xiangouzhu_tbl: RecordOf<typeof fields>;
  }
}

/** Decoder of the groups of limited packs. */
export class LoopBagMainTpl extends recordsOf(fields, 'mainID') {}
