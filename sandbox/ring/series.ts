import { monster } from '../battle/fighters';
import { makeRecord, type Side } from '../battle/makeRecord';
import type { Player } from '../Player';
import { unitsOf } from '../players/lineUps';
import { partyOf } from '../players/parties';
import { attack, type Contender, defence, isRobot, robots } from './contenders';

const instance = 21001;
const neededWins = 2;

/** How a battle was decided: without a defender, by a fight, or without an attacker. */
const results = { nobodyDefends: 0, fight: 1, nobodyAttacks: 2 } as const;

export interface Series {
  battles: netData.pbLeiTaiSingleFightResult[];
  won: boolean;
}

/** The first team fights the first, and so on, until one side has won two battles. */
export function fightSeries(attacker: Player, defender: Contender, seed: number): Series {
  const wins = { attacker: 0, defender: 0 };
  const battles = [];
  for (const [index, type] of attack.entries()) {
    if (Math.max(wins.attacker, wins.defender) === neededWins) break;
    const battle = fightOne(teamOf(attacker, type), defendingTeam(defender, index), seed + index);
    if (wonByAttacker(battle)) wins.attacker++;
    else wins.defender++;
    battles.push(battle);
  }
  return { battles, won: wins.attacker > wins.defender };
}

export const canAttack = (player: Player) => attack.some((type) => teamOf(player, type));

function fightOne(
  left: Side | null,
  right: Side | null,
  seed: number,
): netData.pbLeiTaiSingleFightResult {
  if (!left) return { resulttype: results.nobodyAttacks, fightresult: null };
  if (!right) return { resulttype: results.nobodyDefends, fightresult: null };
  const record = makeRecord({ instance, left, right, seed });
  return { resulttype: results.fight, fightresult: record };
}

function wonByAttacker({ resulttype, fightresult }: netData.pbLeiTaiSingleFightResult): boolean {
  return fightresult?.win ?? resulttype === results.nobodyDefends;
}

function teamOf(player: Player, type: number): Side | null {
  return unitsOf(player, type).length > 0 ? partyOf(player, type) : null;
}

function defendingTeam(one: Contender, index: number): Side | null {
  return isRobot(one) ? robotTeam(one, index) : teamOf(one, defence[index]!);
}

function robotTeam(id: number, index: number): Side {
  const row = robots.get(id)!;
  const team = (index + 1) as 1 | 2 | 3;
  const foes = row[`阵容${team}`]!.split('|').map((pair) => pair.split('_').map(Number));
  return {
    name: row.名字_su8,
    level: Number(row.等级),
    head: Number(row.头像id),
    score: Number(row[`阵容${team}战力`]),
    fighters: foes.map(([foe = 0, place = 0]) => monster(foe, place)),
  };
}
