import {
  head,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('副本id'),
  mapID: int('地图id'),
  maxRound: int('最大回合'),
  /** A `MapActType`: the kind of battle. */
  mapActType: int('活动地图类型'),
  bgm: text('地图音乐'),
  typeName: text('副本名称'),
  totalName: text('副本名称'),
  /** Of the enemies, when the record has none. */
  name: head('副本名称'),
  /** Picture of the battlefield. */
  mapRes: int('地图资源'),
  /** A `CombatType`. */
  combatType: int('结算类型'),
  /** Heroes who come to help: id and place joined by "_", "0" for none. */
  robotInfo: text('助手怪'),
  /** Places of those who speak before the battle, and their speeches: bubble and text number. */
  speakPos: text('喊话位置'),
  speakWords: text('喊话内容id'),
};

export type InsInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_fightins_tbl: InsInfo;
  }
}

/** Decoder of the battle instances: where and for what a battle is fought. */
export class InsTpl extends recordsOf(fields) {}
