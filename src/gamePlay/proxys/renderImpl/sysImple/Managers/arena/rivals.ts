import { page } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../SysRef';
import { CardFormatType } from '../card/format/CardFormatType';
import { FeatureTool } from '../feature/shared/FeatureTool';
import type { ArenaRobotInfo } from './ArenaRobotTpl';

type Target = netData.pbFightTarget;

/** Somebody whom the player can challenge. */
export interface Rival {
  target: Pick<Target, 'name' | 'onlyid' | 'botid'>;
  /** As it is shown. */
  name: string;
  lev: number;
  power: number;
  points: number;
  /** A picture of the icons. */
  head: string;
  /** The display record of a player. */
  look: netData.stSimpleDisplayInfo | null;
  robot: ArenaRobotInfo | null;
}

/** The weakest first; equal ones stay as the server has sent them. */
export function rivalsOf(targets: readonly Target[]): Rival[] {
  const rivals = targets.map((target) => (isRobot(target) ? asRobot(target) : asPlayer(target)));
  return rivals.sort((a, b) => a.power - b.power);
}

/** Robots have no id of a player. */
export function isRobot({ onlyid }: { onlyid: netData.Id }): boolean {
  return Number(onlyid) === 0;
}

function asPlayer(target: Target): Rival {
  const { name, lev, sex, racepoint, simpledisplayinfo: look } = target;
  const power = look?.fightscore[CardFormatType.ARENA] || Number(target.fightscore);
  const head = FeatureTool.getIcon(look?.headId, sex);
  return { target, name, lev, power, points: racepoint, head, look, robot: null };
}

/** What the table says of a robot counts; one that it lacks stays as the server has sent it. */
function asRobot(target: Target): Rival {
  const robot = TplTable.getTbl(TplType.RACE_ROBOT).getTplInfo(target.botid);
  if (!robot) page.alert(`未找到机器人数据,机器人id --> ${target.botid}`);
  return {
    target,
    name: SysRef.othersManager.getPlatformName(target.name),
    lev: robot?.lev ?? target.lev,
    power: robot?.fightscore ?? Number(target.fightscore),
    points: target.racepoint,
    head: robot ? `${robot.head}.png` : '',
    look: null,
    robot,
  };
}
