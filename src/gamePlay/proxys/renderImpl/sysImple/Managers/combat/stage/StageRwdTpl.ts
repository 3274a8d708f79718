import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('序号'),
  reqStage: int('需求关卡数'),
  rwdInfo: text('奖励'),
};

export type StageRwdInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_maoxianjieduanjiangli_tbl: StageRwdInfo;
  }
}

/** Decoder of the rewards for a number of finished stages. */
export class StageRwdTpl extends recordsOf(fields) {}
