import {
  int,
  type RecordOf,
  recordsOf,
  text,
  textOrNone,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('序号'),
  reqStage: int('需求关卡数'),
  rwd: text('奖励'),
  /** Icons: a picture of the reward, and its name in brush letters. */
  rwdPic: text('大图展示'),
  rwdTitlePic: textOrNone('美术字'),
  rwdDesc: text('描述文字'),
};

export type StageNoobRwdInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_maoxianxinshoujiangli_tbl: StageNoobRwdInfo;
  }
}

/** Decoder of the rewards that lead new players through the first stages. */
export class StageNoobRwdTpl extends recordsOf(fields) {}
