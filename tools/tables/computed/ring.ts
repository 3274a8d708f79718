import { lineUps } from './adventure';
import type { ComputedRow, Read } from './tables';

const teams = [0, 1, 2] as const;
const firstInstance = 1000;

/**
 * The robots of the ring: their three teams are the foes of a stage of the adventure and of the two
 * before it.
 */
export function ringRobots(read: Read): ComputedRow[] {
  const foes = new Map(lineUps(read).map((row) => [row.副本id, String(row.刷怪)]));
  const powers = new Map(read('mydb_monster_tbl').map((row) => [row.怪物ID, Number(row.展示战力)]));
  const looks = new Map(read('mydb_changeappearance_tbl').map((row) => [row.头像ID, row.索引]));
  const powerOf = (team: string) =>
    team.split('|').reduce((sum, foe) => sum + powers.get(foe.split('_')[0]!)!, 0);
  return read('ringRobots').map(({ 名字, 等级, 形象, 关卡, 积分 }, index) => {
    const [first, second, third] = teams.map(
      (before) => foes.get(firstInstance + Number(关卡) - before)!,
    ) as [string, string, string];
    return {
      机器人id: -(index + 1),
      名字_su8: 名字,
      等级,
      头像id: looks.get(形象)!,
      形象id: 形象,
      阵容1战力: powerOf(first),
      阵容2战力: powerOf(second),
      阵容3战力: powerOf(third),
      积分,
      阵容1: first,
      阵容2: second,
      阵容3: third,
      类型名称: 0,
    };
  });
}
