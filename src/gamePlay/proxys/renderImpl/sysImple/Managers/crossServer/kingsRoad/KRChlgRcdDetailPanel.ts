import { chaofanduanwei3UI } from '#src/gamePlay/ui/kingsRoad/chaofanduanwei3UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';

type Briefing = netData.pbFightBriefing;

/** A fight of the records with both teams; it can be watched from here. */
export class KRChlgRcdDetailPanel extends ManagerBase<chaofanduanwei3UI> {
  private briefing: Briefing | null = null;

  constructor() {
    super(chaofanduanwei3UI, 'chaofanduanwei.json');
  }

  showRcdDetail({ briefinginfo }: netData.stReturnDuanweiBattleBriefing): void {
    this.briefing = briefinginfo;
    this.openMe();
  }

  /** Whoever has watched a fight comes back to it, if it was chosen here. */
  override beforeOpen(): boolean {
    return this.briefing !== null;
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    const { labLeftName, labRightName, labScore, listChlgRcd } = this.view;
    const { leftPlayer, rightPlayer, winside } = this.briefing!;
    labLeftName.text = SysRef.othersManager.getPlatformName(leftPlayer?.name ?? '');
    labRightName.text = SysRef.othersManager.getPlatformName(rightPlayer?.name ?? '');
    labScore.text = winside === 0 ? '1:0' : '0:1';
    listChlgRcd.array = [this.briefing!];
  }
}
