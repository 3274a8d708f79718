import { heroPowers } from './heroPowers';
import type { ComputedRow, Read } from './tables';

/** Who fights in the arena and for tiers while no player is as strong: each row with the power of its heroes. */
export function arenaRobots(read: Read): ComputedRow[] {
  const powerOf = teamPowers(read);
  return read('arenaRobots').map((row) => ({ ...row, 战力: powerOf(row.阵容, row.等级) }));
}

export function tierRobots(read: Read): ComputedRow[] {
  const powerOf = teamPowers(read);
  return read('tierRobots').map((row) => ({ ...row, 阵容1战力: powerOf(row.阵容1, row.等级) }));
}

/** Of a line-up such as "130103_0|130403_1", whose heroes have the level of the robot. */
function teamPowers(read: Read): (team: string, level: string) => number {
  const heroes = new Map(read('mydb_cardobj_tbl').map((row) => [row.英雄ID, row]));
  const powerOf = heroPowers(read);
  return (team, level) => {
    const members = team.split('|').map((unit) => heroes.get(unit.split('_')[0]!)!);
    return members.reduce((sum, hero) => sum + powerOf(hero, Number(level)), 0);
  };
}
