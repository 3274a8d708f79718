import { FeatureTool } from '../feature/shared/FeatureTool';
import type { Ranked } from '../rank/shared/Ranked';

type Climber = netData.pbTowerRankSingle;

/** The highest first; of the same floor those who took fewer rounds, then those who were earlier. */
export function inOrder(climbers: readonly Climber[]): Climber[] {
  return climbers.toSorted(
    (a, b) => b.record - a.record || a.round - b.round || a.triggertime - b.triggertime,
  );
}

/** The same as the rows of rank lists. */
export function rankTower(climbers: readonly Climber[]): Ranked[] {
  return climbers.map(
    ({ name, record, round, headId, icon, headframe, bodyId, onlyid }, index) => ({
      rank: index + 1,
      name,
      value: `${record}层`,
      note: `${round}回合`,
      head: FeatureTool.getIcon(headId, icon),
      border: headframe,
      body: bodyId,
      guid: onlyid,
    }),
  );
}
