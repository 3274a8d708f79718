import { hero, heroValues, tierOf } from '../battle/fighters';
import { Attr } from '../battle/values';
import type { Player } from '../Player';
import { powerOf } from './people';

/** No robot is much weaker than whoever tries it. */
const leastShare = 0.85;

/** A team of robots as the tables have it: "130103_0|130403_1", all of one level. */
interface Team {
  heroes: string;
  level: number;
  power: number;
}

/** The power of the team against a player's line-up. */
export function robotPower({ power }: Team, player: Player, lineUp: number): number {
  return Math.max(power, Math.round(leastShare * powerOf(player, lineUp)));
}

/** The same team as it fights. */
export function robotSide(team: Team, player: Player, lineUp: number) {
  const { heroes, level, power } = team;
  const score = robotPower(team, player, lineUp);
  const fighters = heroes.split('|').map((unit) => {
    const [id = 0, place = 0] = unit.split('_').map(Number);
    const values = heroValues(id, level, tierOf(level));
    for (const type of [Attr.life, Attr.attack, Attr.defence]) values[type]! *= score / power;
    return hero(id, level, place, { parts: [values] });
  });
  return { level, score, fighters };
}
