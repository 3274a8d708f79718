import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('主键'),
  clanLev: int('公会等级'),
  pos: int('位置编号'),
  /** Heroes of the robot, each once. */
  cardInfo: field('机器人阵容', (cell) => {
    const ids = cell.split('|').map((pair) => Number(pair.split('_')[0]));
    return [...new Set(ids)].sort((a, b) => a - b);
  }),
  robotCP: int('机器人战斗力'),
  robotName: text('机器人名字'),
  /** The merit of a victory here, by difficulties. */
  simpleContr: int('简单难度功勋'),
  normalContr: int('普通难度功勋'),
  hardContr: int('困难难度功勋'),
};

export type ClanBattleInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_guildWar_tbl: ClanBattleInfo;
  }
}

/** Decoder of the positions in a clan war, with the robots that can stand there. */
export class ClanBattleTpl extends recordsOf(fields) {}
