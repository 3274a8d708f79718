import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { FeatureTool } from '../../feature/shared/FeatureTool';
import type { CombatRecord } from './CombatRecord';

/** The portrait of a side, an icon: the player's own, or that of whoever stands first there. */
export function portraitOf(record: CombatRecord, left: boolean): string {
  const { carobjs, lHeadId, rHeadId, targetsex, tiantibotid } = record;
  if (!left && tiantibotid) return robotPortrait(String(rHeadId), targetsex);
  const head = Number(left ? lHeadId : rHeadId);
  const own = head ? FeatureTool.getIcon(head) : undefined;
  if (own) return own;
  const first = carobjs.find(({ isplayerteam, cardpos }) => isplayerteam === left && cardpos >= 0);
  return first ? iconFile(QueryTools.getCretTpl(first.cardid)) : '';
}

/** Robots of the ladder name their picture. */
function robotPortrait(name: string, sex: number): string {
  return name === '0' ? SexType.toPortrait(sex) : pictureFile(name);
}
