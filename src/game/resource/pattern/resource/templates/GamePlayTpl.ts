/*
 * Maps the global constants table to records of an id, a real value and a text, with type and
 * decoder sharing one field list.
 */
import { int, type RecordOf, real, recordsOf, text } from './fields';

const fields = {
  id: int('编号(必填，顺序)|id'),
  value: real('值(必填)|value'),
  desc: text('说明|des'),
};

export type GamePlayInfo = RecordOf<typeof fields>;

declare module './TplRecords' {
  interface TplRecords {
    mydb_quanju_tbl: GamePlayInfo;
  }
}

/** Decoder of the global constants. */
export class GamePlayTpl extends recordsOf(fields) {}
