import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { SysRef } from '../../../SysRef';
import type { Card } from '../../card/cardBase/Card';
import { FeatureTool } from '../../feature/shared/FeatureTool';

/** Somebody in a rank list, as its rows and boxes show him. */
export interface Ranked {
  /** From 1; 0 for whoever has no place. */
  rank: number;
  name: string;
  /** Robots of the contests between servers belong to no server. */
  isRobot?: boolean;
  /** What the places go by, with its unit. */
  value: string | number;
  /** A line below the name: level, clan or combat power. */
  note?: string;
  /** Portrait, as a picture of the icons, and its border with the second in which that is over. */
  head: string;
  border?: number;
  borderEnd?: number;
  /** The figure that players see, an id of the appearance table. */
  body?: number;
  /** The model of a figure that players cannot take. */
  model?: string | null;
  /** Players can be looked at; robots have no id. */
  guid?: netData.Id;
  /** In rankings of heroes; `show` runs when it is tapped. */
  hero?: { card: Card; show: () => void };
  /** Where one can bow to those who stand there: how many have, and whether the player has today. */
  bow?: { times: number; done: boolean; send: () => void };
}

/** With the server in front. */
export function fullNameOf({ name, isRobot }: Ranked): string {
  return isRobot ? name : SysRef.othersManager.getPlatformName(name);
}

/** The rows of a rank list as the server answers for it, with the figures of the first three. */
export function rankedOf(
  { info, tops }: netData.stQueryRank_Ret,
  valueIn: (row: netData.stHumanRankInfo) => string | number = ({ dwValue }) => dwValue,
): Ranked[] {
  return info.map((row, index) => ({
    rank: index + 1,
    name: row.szName,
    value: valueIn(row),
    note: `${row.dwLevel}级`,
    head: FeatureTool.getIcon(row.headId, row.btSex),
    border: row.headframeid,
    body: tops[index]?.bodyId,
    guid: row.guid,
  }));
}

/**
 * The player's own line as it stands in the list. Whoever is not in it is shown with a value of his
 * own, and with a place behind the list if one is known.
 */
export function ownPlace(rows: readonly Ranked[], value: string | number = '', rank = 0): Ranked {
  const name = LoginInfo.loginRole;
  const row = rows.find((one) => one.name === name);
  const border = FeatureTool.getMyCosBorderID();
  const borderEnd = SysRef.borderSetManager?.getExpreT(border);
  const look = { name, head: SexType.getMyIcon() ?? '', border, borderEnd };
  return { rank, value, note: MyLogicData.getLevStr(), ...row, ...look };
}
