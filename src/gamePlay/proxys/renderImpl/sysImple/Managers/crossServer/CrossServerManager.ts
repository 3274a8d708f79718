import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { kuafuUI } from '#src/gamePlay/ui/crossServer/kuafuUI';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { CSCmd } from './CSCmd';

/** The menu of the contests between servers. */
export class CrossServerManager extends ManagerBase<kuafuUI> {
  constructor() {
    super(kuafuUI);
  }

  override initManager(): void {
    this.hear(CSCmd.RET_REC, this.tellResult);
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.ENTRY_CS);
  }

  override initPanel(): void {
    const { imgTipLadder, imgTipDomain } = this.view;
    RDBinder.bindRD(imgTipLadder, RDType.LADDER);
    RDBinder.bindRD(imgTipDomain, RDType.DOMAIN);
    this.onClick({
      btnCSArena: () => openManager(SysRef.csArenaManager, (arena) => arena.open2Msg()),
      btnLadder: () => openManager(SysRef.ladderManager),
      btnDomain: () => openManager(SysRef.domainManager),
      btnTiers: () => openManager(SysRef.krManager),
    });
  }

  private tellResult({ thecode }: netData.pbQueryCrossSvrFightRecRet): void {
    SendMsgTools.msgByOper(CSCmd.RET_REC, thecode);
  }
}
