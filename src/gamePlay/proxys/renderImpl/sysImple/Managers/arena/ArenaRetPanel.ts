import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { PK3UI } from '#src/gamePlay/ui/arena/PK3UI';
import { SysRef } from '../../SysRef';
import { BattleResult } from '../combat/shared/BattleResult';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { ItemTool } from '../item/ItemTool';
import { ManagerBase } from '../ManagerBase';
import { MapActType } from '../Others/MapActType';
import { EventSoundRes } from '../sound/EventSoundRes';

type Result = netData.pbRaceFightResult2Game;

const itemWidth = 106;
const mostWidth = 533;

/** How a challenge in the arena has ended. */
export class ArenaRetPanel extends ManagerBase<PK3UI> {
  private info!: Result;
  private readonly result = new BattleResult(this, () => this.view.labRest);

  constructor() {
    super(PK3UI, 'PK3', 'pk.json', false);
  }

  showPanel(info: Result): void {
    this.info = info;
    this.result.kind = MapActType.ARENA;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.labTypeName.text = '竞技场';
    this.onClick({
      btnReturnArena: this.returnToArena,
      btnStatistics: () => this.result.showStatistics(),
      btnExit: this.closeMe,
    });
  }

  override beforeOpen(): boolean {
    return this.result.mayOpen();
  }

  override afterOpen(): void {
    const { iswin, items } = this.info;
    const { imgState, listRwd, imgRwdGet } = this.view;
    SysRef.soundCtrl?.playEffectSound(iswin ? EventSoundRes.SUCCESS : EventSoundRes.FAILED);
    const verdict = iswin ? 'img_chenggong.png' : 'img_shibai.png';
    imgState.skin = ResLoader.getFullResUrl('uiAtlasClip', 'pk', verdict);
    listRwd.width = widthOf(items.length, listRwd.spaceX);
    listRwd.array = ItemTool.srv2Client(items, true);
    imgRwdGet.visible = items.length > 0;
    this.showMe();
    this.showRival();
  }

  override afterClose(): void {
    this.result.leave();
  }

  private showMe(): void {
    const { view } = this;
    const { iswin, myfinalracepoint, mychangeracepoint } = this.info;
    FeatureTool.setCosPortBorder(view.imgBorder, 0, 0, true);
    view.imgHead.resID = SexType.getMyIcon();
    view.labName.text = LoginInfo.loginRole;
    view.labLev.text = MyLogicData.getLevel();
    view.labCP.text = myfinalracepoint;
    view.imgArrow.visible = iswin;
    view.labArrow.text = iswin ? `(+${mychangeracepoint})` : '不变';
  }

  private showRival(): void {
    const { view, info } = this;
    const name = SysRef.othersManager.getPlatformName(info.targetname);
    const head = SysRef.arenaManager.displayInfo.get(name) ?? SexType.toPortrait(info.targetsex);
    FeatureTool.setCosPortBorder(view.imgRivalBorder, info.targetheadframe);
    view.imgRivalHead.resID = head;
    view.labRivalName.text = name;
    view.labRivalLev.text = info.targetlev;
    view.labRivalCP.text = info.targetfinalracepoint;
    view.labRivalArrow.text = info.iswin ? `(-${info.targetchangeracepoint})` : '不变';
    const arrow = info.iswin ? 'downjiantou.png' : 'upjiantou.png';
    view.imgRivalArrow.skin = ResLoader.getFullResUrl('uiACBase', arrow);
  }

  private returnToArena(): void {
    this.closeMe();
    SysRef.funEntranceManager.changeUI2HomeMode(true);
    SysRef.arenaParPanel.openMe();
  }
}

/** The list stands in the middle, whatever is in it. */
function widthOf(items: number, space: number): number {
  return items >= 4 ? mostWidth : Math.max(items * (itemWidth + space) - space, 0);
}
