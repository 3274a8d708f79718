/*
 * Turns the server's rows of the ring into entries for rank windows. A row with a negative `botid`
 * is read from the robot table, any other from the player's glance, which may be missing.
 */
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { Ranked } from '../../rank/shared/Ranked';
import { lookOf, openPowerOf, robotOf } from './ringPeople';

type Row = netData.pbLeiTaiRankSingleInfo;

const none = '无';

/** The rank list as windows show it; places follow from the order. */
export function ranksOf(rows: readonly Row[]): Ranked[] {
  return rows.map(({ botid, sinfo, point }, index) => {
    const { name, lev, head } = lookOf(botid, sinfo);
    const robot = robotOf(botid);
    // A robot counts with its first team alone, a player with the teams he does not hide.
    const power = robot ? robot.cp1 : sinfo ? openPowerOf(sinfo) : 0;
    return {
      rank: index + 1,
      name,
      isRobot: robot !== null,
      value: point,
      note: `${noteOf(lev, power)}  家族：${sinfo?.clanname || none}`,
      head,
      border: sinfo?.headframeid,
      borderEnd: sinfo?.headframeendtime,
      body: sinfo?.bodyId,
      model: robot && String(robot.body),
      guid: sinfo?.onlyId,
    };
  });
}

export const noteOf = (level: number, power: number) =>
  `${level}级  战力${StrTools.getShortStr(power)}`;

/** The best of the ranks that there are. */
export function bestRank(...ranks: number[]): number | string {
  // Only positive ranks count: 5 and -1 give 5, while 0 and -1 give "无".
  const known = ranks.filter((rank) => rank > 0);
  return known.length > 0 ? Math.min(...known) : none;
}
