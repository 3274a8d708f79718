import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('Index'),
  /** The ingots that founding takes. */
  reqYB: int('NeedYB'),
  /** Declarations that a founder can begin with. */
  notice: text('公会宣言'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_clan_tbl_utf8: RecordOf<typeof fields>;
  }
}

/** Decoder of what founding a clan takes. */
export class ClanTpl extends recordsOf(fields) {}
