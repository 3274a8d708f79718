import type { Box } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { lookOf } from '../ringPeople';

type Outcome = netData.pbLeiTaiQueryFightRet;

const winner = { color: textColor.good, arrow: 'upjiantou.png' };
const loser = { color: textColor.bad, arrow: 'downjiantou.png' };

/** Both players after a series: their points, and how these have changed. */
export class RankResBox extends Cell<Outcome, { box1: Box; box2: Box }> {
  protected override showRecord(outcome: Outcome): void {
    const { myfinalwin: won, targetbotid, simpletarget } = outcome;
    const { mypointold, mypointnew, targetpointold, targetpointnew } = outcome;
    const me = {
      name: LoginInfo.loginRole,
      lev: MyLogicData.getLevel(),
      head: SexType.getMyIcon(),
    };
    this.controls.box1.dataSource = sideOf(me, won, mypointold, mypointnew);
    const other = lookOf(targetbotid, simpletarget);
    this.controls.box2.dataSource = sideOf(other, !won, targetpointold, targetpointnew);
  }
}

/** The texts and pictures of a side by the names of its controls. */
function sideOf(
  { name, lev, head }: { name: string; lev: number; head: string | null | undefined },
  won: boolean,
  before: number,
  after: number,
) {
  const { color, arrow } = won ? winner : loser;
  return {
    name,
    lev,
    head: { resID: head },
    arrow: { skin: ResLoader.getFullResUrl('uiACBase', arrow) },
    rank: { text: after, color },
    num: { text: Math.abs(after - before), color },
  };
}
