import type { Label, Picture } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { SysRef } from '../../SysRef';
import { ContestRetPanel } from '../arena/shared/ContestRetPanel';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { MapActType } from '../Others/MapActType';
import { ownChange, type PlaceChange, rivalChange } from './placeChanges';
import { findRobot, headOf, nobody, showBorder } from './robots';

type Result = netData.pbQueryTianTiFightRet;

/** How a challenge on the ladder has ended. Whichever way the player goes, the ladder comes next. */
export class LadderRetPanel extends ContestRetPanel<Result> {
  constructor() {
    super({ kind: MapActType.LADDER, name: '跨服天梯', stake: '排名' });
  }

  override initPanel(): void {
    super.initPanel();
    this.view.btnReturnArena.label = '返回天梯';
  }

  override afterOpen(): void {
    const { fightresult, prizeitem } = this.info;
    this.showOutcome(fightresult!.win, prizeitem);
    this.showMe();
    this.showRival();
  }

  private showMe(): void {
    const { view } = this;
    const { myoldrank, mynewrank, fightresult } = this.info;
    const { win, leftlevel, leftheadframeid } = fightresult!;
    FeatureTool.setCosPortBorder(view.imgBorder, leftheadframeid);
    view.imgHead.resID = SexType.getMyIcon();
    view.labName.text = LoginInfo.loginRole;
    view.labLev.text = leftlevel;
    const change = ownChange(myoldrank, mynewrank, win);
    showChange(change, view.labCP, view.labArrow, view.imgArrow);
  }

  private showRival(): void {
    const { view } = this;
    const { targetbotid, targetoldrank, targetnewrank, fightresult } = this.info;
    const { targetname, targetsex, rHeadId, rightlevel, rightheadframeid } = fightresult!;
    const robot = targetbotid ? findRobot(targetbotid) : null;
    showBorder(view.imgRivalBorder, rightheadframeid, robot);
    view.imgRivalHead.resID = robot ? headOf(robot) : FeatureTool.getIcon(rHeadId, targetsex);
    view.labRivalName.text =
      robot?.name ?? (targetname ? SysRef.othersManager.getPlatformName(targetname) : nobody);
    view.labRivalLev.text = robot?.lev ?? rightlevel;
    const change = rivalChange(targetoldrank, targetnewrank);
    showChange(change, view.labRivalCP, view.labRivalArrow, view.imgRivalArrow);
  }
}

function showChange(
  { place, change }: PlaceChange,
  labPlace: Label,
  labChange: Label,
  arrow: Picture,
): void {
  labPlace.text = place;
  labChange.text = change;
  arrow.visible = change !== '';
  const way = change.includes('+') ? 'upjiantou.png' : 'downjiantou.png';
  arrow.skin = ResLoader.getFullResUrl('uiACBase', way);
}
