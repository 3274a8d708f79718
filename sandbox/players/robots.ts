import { hero } from '../battle/fighters';

/**
 * Robots are for those whom they nearly match: they fight with the power that players read of them, which is that of
 * their table.
 */
const furthest = 0.3;
const most = 2;

/** The robots that are rivals for somebody of that power, the nearest ones first. */
export function robotsFor<R>(
  robots: Iterable<[id: number, row: R]>,
  scoreOf: (row: R) => number,
  power: number,
): [id: number, row: R][] {
  const distance = ([, row]: [number, R]) => Math.abs(scoreOf(row) - power);
  const able = [...robots].filter((robot) => distance(robot) <= furthest * power);
  return able.sort((one, other) => distance(one) - distance(other)).slice(0, most);
}

/** A team such as "130103_0|130403_1", all of one level. */
export function robotTeam(team: string, level: number) {
  return team.split('|').map((unit) => {
    const [id = 0, place = 0] = unit.split('_').map(Number);
    return hero(id, level, place);
  });
}
