import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The clan's level. */
  id: int('Index'),
  /** How many members it has room for. */
  limit: int('行会人数上限'),
  /** The ways to donate. */
  payGet: text('捐献消耗和产出'),
  /** The funds that lead to this level. */
  money4up: int('升级所需行会资金'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_clanlevel_tbl: RecordOf<typeof fields>;
  }
}

/** Decoder of the levels of clans. */
export class ClanLevelTpl extends recordsOf(fields) {}
