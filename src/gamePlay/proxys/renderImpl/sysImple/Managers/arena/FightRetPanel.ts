import { looseEquals } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { pk8UI } from '#src/gamePlay/ui/arena/pk8UI';
import { SysRef } from '../../SysRef';
import { BattleResult } from '../combat/shared/BattleResult';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { ManagerBase } from '../ManagerBase';
import { MapActType } from '../Others/MapActType';

type Settlement = netData.pbQueryFightResultRet;

const closeTime = 5000;

/** How a duel has ended; closes by itself. */
export class FightRetPanel extends ManagerBase<pk8UI> {
  private settlement: Settlement | null = null;
  private readonly result = new BattleResult(this, () => this.view.labRest);

  constructor() {
    super(pk8UI, 'pk.json');
  }

  showPanel(settlement: Settlement): void {
    this.result.open(MapActType.FIGHT, () => {
      this.settlement = settlement;
    });
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnStatus: () => this.result.showStatistics() });
  }

  override afterOpen(): void {
    const { view } = this;
    const win = this.settlement!.win;
    const rival = this.challenged;
    if (!rival) {
      this.closeMe();
      return;
    }
    view.imgResult.skin = picture(win ? 'img_chenggong.png' : 'img_shibai.png');
    view.imgMyResult.skin = picture(win ? 'img_sheng1.png' : 'img_bai1.png');
    view.imgRivalResult.skin = picture(win ? 'img_bai1.png' : 'img_sheng1.png');
    view.labMyName.text = LoginInfo.loginRole;
    view.imgMyIcon.resID = SexType.getMyIcon();
    view.labRivalName.text = rival.myname;
    view.imgRivalIcon.resID = FeatureTool.getIcon(rival.headId, rival.sex);
    this.result.closeIn(closeTime);
  }

  override afterClose(): void {
    this.result.leave();
  }

  /** Others may have challenged the player since. */
  private get challenged(): netData.stSimpleDisplayInfo | null | undefined {
    const duels = SysRef.playerInter.fightInfo;
    const mine = duels.findLast((duel) => looseEquals(duel?.attonlyid, MyLogicData.data.OnlyId));
    return mine?.tardisplayinfo?.simpleinfo;
  }
}

function picture(name: string): string {
  return ResLoader.getFullResUrl('uiAtlasClip', 'pk', name);
}
