import { alertDevelopers } from '#src/game/bry/render/sysTools/utils/alertDevelopers';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { CardFormatType } from '../../card/format/CardFormatType';
import { FeatureTool } from '../../feature/shared/FeatureTool';
import type { CSArenaBotInfo } from './CSArenaBotTpl';

type Glance = netData.stSimpleDisplayInfo;

/** The three teams that defend the ring, as types of line-ups. */
export const defence = [0, 1, 2].map((team) => CardFormatType.CSARENA_DEF + team);

/** Stands where the tables lack a robot. */
const nobody: Omit<CSArenaBotInfo, 'id'> = {
  name: '虚位以待',
  level: 0,
  head: 0,
  body: 0,
  cp1: 0,
  cp2: 0,
  cp3: 0,
  fmt1: '',
  fmt2: '',
  fmt3: '',
};

/** The row of a robot; none for players, who have the id 0. */
export function robotOf(id: number): CSArenaBotInfo | null {
  if (id >= 0) return null;
  const row = TplTable.getTbl(TplType.CS_ARENA_BOT).getTplInfo(id);
  if (!row) alertDevelopers(`未找到擂台机器人，id:${id}`, 'csArena');
  return row ?? { ...nobody, id };
}

/** Name, level and portrait of somebody, as all windows of the ring show them. */
export function lookOf(botid: number, player: Glance | null) {
  const robot = robotOf(botid);
  if (robot) return { name: robot.name, lev: robot.level, head: FeatureTool.getIcon(robot.head) };
  const { myname = '', lev = 0, headId = 0, sex } = player ?? {};
  return { name: myname, lev, head: FeatureTool.getIcon(headId, sex) };
}

/** The power of the defending teams that a player does not hide. */
export function openPowerOf({ fightscore, hideinfo }: Glance): number {
  const open = defence.filter((type) => !hideinfo[type]);
  return open.reduce((sum, type) => sum + (fightscore[type] ?? 0), 0);
}

/** One of the two in a kept series. */
export function sideOf(player: netData.pbPlayerInfo | null) {
  const { botid = 0, name = '', headid = 0, finalpoint: points = 0 } = player ?? {};
  const robot = robotOf(botid);
  const head = FeatureTool.getIcon(robot ? robot.head : headid);
  return { name: robot ? robot.name : name, head, points };
}
