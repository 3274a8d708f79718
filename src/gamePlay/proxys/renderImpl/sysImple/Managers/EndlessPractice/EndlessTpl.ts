import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  wave: int('波数'),
  insID: int('副本id'),
  firstRwd: text('首通奖励'),
  rwd: text('每日奖励'),
  buff1: text('增益buff池1'),
  buff2: text('增益buff池2'),
  buff3: text('增益buff池3'),
};

export type EndlessInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_wujinshilian_tbl: EndlessInfo;
  }
}

/** Decoder of the waves of the endless trial. */
export class EndlessTpl extends recordsOf(fields, 'wave') {}
