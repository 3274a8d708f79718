import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('序号'),
  /** 1 for the first days of a server, 2 for the days of the week. */
  type: int('类型'),
  /** Names the tier, and is its bit among those that were taken. */
  gear: int('档位'),
  /** From 0, the first day or a Sunday. */
  time: int('时间要求'),
  rwds: text('奖励'),
  yb: int('需求元宝'),
  /** The picture of the tab, and its text. */
  res: text('页签资源'),
  word: text('页签文字'),
};

export type DayChargeInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_meirishouchong_tbl: DayChargeInfo;
  }
}

/** Decoder of the rewards for the recharges of a day. */
export class DayChargeTpl extends recordsOf(fields) {}
