/*
 * Maps the dye table to flat records of real coefficients, with the record type derived from the
 * field list.
 */
import { int, type RecordOf, real, recordsOf } from './fields';

/**
 * The letter gives the row and the digit the place in it: g3, from green3, is coefficient 5 + 3 =
 * 8 of twenty.
 */
const fields = {
  id: int('编号'),
  r1: real('red1'),
  r2: real('red2'),
  r3: real('red3'),
  r4: real('red4'),
  r5: real('red5'),
  g1: real('green1'),
  g2: real('green2'),
  g3: real('green3'),
  g4: real('green4'),
  g5: real('green5'),
  b1: real('blue1'),
  b2: real('blue2'),
  b3: real('blue3'),
  b4: real('blue4'),
  b5: real('blue5'),
  a1: real('alpha1'),
  a2: real('alpha2'),
  a3: real('alpha3'),
  a4: real('alpha4'),
  a5: real('alpha5'),
};

export type ModelDyeInfo = RecordOf<typeof fields>;

declare module './TplRecords' {
  interface TplRecords {
    mydb_ranse_tbl: ModelDyeInfo;
  }
}

/** Decoder of the dyes: the twenty coefficients of a colour matrix, row by row. */
export class ModelDyeTpl extends recordsOf(fields) {}
