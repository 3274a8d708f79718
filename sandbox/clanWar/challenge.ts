import type { Fighter } from '../battle/Fighter';
import { hero } from '../battle/fighters';
import { fight, type Side } from '../battle/makeRecord';
import type { Player } from '../Player';
import { partyOf } from '../players/parties';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import type { Post } from './Camp';

const instance = 12_001;
const robots = rowsOf('mydb_guildWar_tbl');

/** The level of the heroes of robots; their power follows from the robot's own. */
const robotLevel = 60;

/** What a victory in a row adds to the attack. */
const perStreak = 0.05;

/** Constants: how strong the other side is, by difficulties from 1 on. */
const rates = [67, 68, 69];

/** About the power of somebody with these values. */
const weigh = ({ life, attack, defence, speed }: Fighter) =>
  0.2 * life + 2 * attack + 4 * defence + speed;

function strengthened(side: Side, by: number): Side {
  const fighters = side.fighters.map((one) => ({
    ...one,
    life: Math.round(one.life * by),
    attack: Math.round(one.attack * by),
    defence: Math.round(one.defence * by),
  }));
  return { ...side, fighters };
}

function robotSide({ robot, power }: Post): Side {
  const row = robots.get(robot)!;
  const fighters = row.机器人阵容.split('|').map((cell, place) => {
    return hero(Number(cell.split('_')[0]), robotLevel, place);
  });
  const weight = fighters.reduce((sum, one) => sum + weigh(one), 0);
  return strengthened({ name: row.机器人名字, score: power, fighters }, power / weight);
}

/** The battle against a post; difficulty 0 is somebody who is beaten already. */
export function attack(
  player: Player,
  post: Post,
  difficulty: number,
  streak: number,
): netData.pbFightResult {
  const rate = difficulty > 0 ? constantOf(rates[difficulty - 1]!) / 10_000 : 1;
  const own = partyOf(player);
  const fighters = own.fighters.map((one) => {
    return { ...one, attack: Math.round(one.attack * (1 + perStreak * streak)) };
  });
  const right = strengthened(post.player ? partyOf(post.player) : robotSide(post), rate);
  return fight({ instance, left: { ...own, fighters }, right, seed: seconds() }).record;
}
