import {
  int,
  type RecordOf,
  recordsOf,
  team,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('排名'),
  head: text('头像id'),
  name: text('名字_su8'),
  sex: int('性别'),
  lev: int('等级'),
  fightscore: int('战力'),
  card: team('阵容'),
  wing: text('翅膀外观'),
  warbeam: text('光环外观'),
};

export type ArenaRobotInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_racebot_tbl_utf8: ArenaRobotInfo;
  }
}

/** Decoder of the robots who fight in the arena. */
export class ArenaRobotTpl extends recordsOf(fields) {}
