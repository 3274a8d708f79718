import {
  int,
  intOr,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('道具id'),
  star: int('星级'),
  /** -1 for any. */
  camp: intOr('阵营', -1),
};

export type CardStarItemInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_yingxiongka_tbl: CardStarItemInfo;
  }
}

/** Decoder of the items that stand for a hero of a star. */
export class CardStarItemTpl extends recordsOf(fields) {}
