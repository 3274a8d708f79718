import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('宝箱ID'),
  /** What the player can choose from, as a text of items and counts. */
  items: text('道具奖励'),
};

export type SelectBoxInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_OptionsBox_tbl: SelectBoxInfo;
  }
}

/** Decoder of the boxes whose content the player chooses. */
export class SelectBoxTpl extends recordsOf(fields) {}
