import { looseEquals } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { plainName } from '#src/game/bry/render/sysTools/utils/plainText';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { pk8UI } from '#src/gamePlay/ui/arena/pk8UI';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { showStatisticsOf } from '../combat/result/showStatisticsOf';
import { ManagerBase } from '../ManagerBase';
import { MapActType } from '../Others/MapActType';

type Settlement = netData.pbQueryFightResultRet;

const closeTime = 5000;

/** How a duel has ended; closes by itself. */
export class FightRetPanel extends ManagerBase<pk8UI> {
  private settlement: Settlement | null = null;
  private readonly timer = new TimerServer(TimerCountMode.COUNT_DOWN, true, '[ss]秒后关闭');

  constructor() {
    super(pk8UI, 'pk8', 'pk.json');
  }

  showPanel(settlement: Settlement): void {
    this.settlement = settlement;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.timer.timerListener = (left: number, text) => this.tick(left, text);
    this.onClick({ btnClose: this.closeMe, btnStatus: this.showStatistics });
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
    view.labMyName.text = StrTools.cutSrvSuffix(LoginInfo.loginRole);
    view.imgMyIcon.resID = SexType.getMyIcon();
    view.labRivalName.text = plainName(StrTools.cutSrvSuffix(rival.myname));
    view.imgRivalIcon.resID = doors.portraitOf?.(rival.headId, rival.sex);
    this.timer.startCount(closeTime);
  }

  override afterClose(): void {
    const field = SysRef.fightField;
    this.timer.stopCount();
    field.endOpenPanel = null;
    field.checkCloseFieldRelative();
  }

  /** Others may have challenged the player since. */
  private get challenged(): netData.stSimpleDisplayInfo | null | undefined {
    const duels = SysRef.playerInter.fightInfo;
    const mine = duels.findLast(({ attonlyid }) => looseEquals(attonlyid, MyLogicData.data.OnlyId));
    return mine?.tardisplayinfo?.simpleinfo;
  }

  /** Whoever reads is not hurried. */
  private showStatistics(): void {
    this.timer.stopCount();
    this.view.labRest.text = '';
    showStatisticsOf(MapActType.FIGHT);
  }

  private tick(left: number, text: string): void {
    this.view.labRest.text = text;
    if (left === 0) this.closeMe();
  }
}

function picture(name: string): string {
  return ResLoader.getFullResUrl('uiAtlasClip', 'pk', name);
}
