import type { Picture } from '#engine';
import { alertDevelopers } from '#src/game/bry/render/sysTools/utils/alertDevelopers';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { Robots } from '../Others/Robots';
import type { LadderRotInfo } from './LadderRotTpl';

const noPicture = '0';

/** By their ids, as far as the table has been read: it is long, and has them by places. */
const robots = new Map<number, LadderRotInfo>();
let unread: Iterator<LadderRotInfo, undefined>;

/** Stands for somebody of whom the tables know nothing. */
export const nobody = '虚位以待';

/** Players have an id of their own. */
export function isRobot({ onlyid, botid }: { onlyid: netData.Id; botid: number }): boolean {
  return Number(onlyid) === 0 && botid !== 0;
}

export function findRobot(id: number): LadderRotInfo | null {
  const robot = robots.get(id) ?? readTo(id);
  if (!robot) alertDevelopers(`未找到机器人数据,机器人id --> ${id}`, 'LadderManager');
  return robot ?? null;
}

function readTo(id: number): LadderRotInfo | undefined {
  if (robots.size === 0) unread = TplTable.getTbl(TplType.LADDER_ROT).eachTplUnit();
  for (let row = unread.next().value; row; row = unread.next().value) {
    if (!robots.has(row.id)) robots.set(row.id, row);
    if (row.id === id) return row;
  }
  return undefined;
}

/** A picture of the icons. */
export function headOf(robot: LadderRotInfo | null): string {
  if (!robot) return '';
  return robot.head === noPicture ? SexType.toPortrait(robot.sex) : `${robot.head}.png`;
}

export function borderOf(border: number, robot: LadderRotInfo | null): number {
  return Robots.borderOf(robot?.card) || border;
}

export function showBorder(image: Picture, border: number, robot: LadderRotInfo | null): void {
  FeatureTool.setCosPortBorder(image, borderOf(border, robot));
}
