import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { Robots } from '../Others/Robots';
import type { Ranked } from '../rank/shared/Ranked';
import { bowTo } from './askArena';
import { isRobot } from './rivals';

type Entry = netData.stRaceListInfo;

/** The rows of the arena's rank list, in which one can bow to everybody once a day. */
export function ranksOf({ infos, onlyids }: netData.stRaceRankList): Ranked[] {
  const today = new Set(onlyids.map(String));
  return infos.map((entry, index) => ({
    rank: index + 1,
    name: entry.name,
    value: `${entry.racepoint}积分`,
    note: `${entry.lev}级  战力 ${StrTools.getShortStr(entry.fightscore)}`,
    ...(isRobot(entry) ? lookOfRobot(entry) : lookOfPlayer(entry)),
    bow: {
      times: entry.worship,
      done: today.has(String(idOf(entry))),
      send: () => bowTo(entry),
    },
  }));
}

function idOf(entry: Entry): netData.Id {
  return isRobot(entry) ? entry.botid : entry.onlyid;
}

function lookOfPlayer({ onlyid, headId, sex, headframe, bodyId }: Entry): Partial<Ranked> & Look {
  return {
    guid: onlyid,
    head: FeatureTool.getIcon(headId, sex),
    border: headframe,
    body: bodyId,
  };
}

type Look = Pick<Ranked, 'head'>;

/** Robots look like the first one of their line-up. */
function lookOfRobot({ botid }: Entry): Partial<Ranked> & Look {
  const robot = TplTable.getTbl(TplType.RACE_ROBOT).getTplInfo(botid);
  const first = robot?.card[0]?.type;
  return {
    head: SysRef.othersManager.getBotIcon(botid),
    border: Robots.borderOf(robot?.card),
    model: first === undefined ? null : ModelType.getUIModelID(first),
  };
}

/** The list on a new day, on which nobody has got a bow yet. */
export function withoutBows(list: netData.stRaceRankList): netData.stRaceRankList {
  return { ...list, onlyids: [], worshiptime: 0 };
}

/** The list after the server has taken a bow. */
export function withBow(list: netData.stRaceRankList, id: netData.Id): netData.stRaceRankList {
  const infos = list.infos.map((entry) =>
    String(idOf(entry)) === String(id) ? { ...entry, worship: entry.worship + 1 } : entry,
  );
  return { ...list, infos, onlyids: [...list.onlyids, id] };
}
