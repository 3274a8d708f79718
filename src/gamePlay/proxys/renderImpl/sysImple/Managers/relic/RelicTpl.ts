import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** Its number; relics wake in this order. */
  id: int('神器ID'),
  icon: text('神器图标'),
  /** Effect that plays in cells. */
  eff: text('特效ID'),
  /** Model that stands on the battlefield. */
  sceneEff: text('战场待机资源'),
  portRes: text('神器大图'),
  name: text('神器名称'),
  preID: int('前置神器ID'),
  /** Achievements that wake it, joined by "|". */
  tasks: text('激活任务'),
  skill: int('技能'),
  tip: int('是否红点提示'),
};

export type RelicInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shenqi_tbl: RelicInfo;
  }
}

/** Decoder of the relics. */
export class RelicTpl extends recordsOf(fields) {}
