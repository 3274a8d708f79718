import { chaofanduanwei7UI } from '#src/gamePlay/ui/kingsRoad/chaofanduanwei7UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { KingsRoadCmd } from './KingsRoadCmd';
import { KROperType } from './KROperType';

const masters = 1;

/** The latest fights: the player's own, and those of the best. */
export class KRChlgRcdPanel extends ManagerBase<chaofanduanwei7UI> {
  constructor() {
    super(chaofanduanwei7UI, 'chaofanduanwei.json');
  }

  override initManager(): void {
    this.hear(KingsRoadCmd.INFO_CHLG_RCD, this.showFights);
  }

  override initPanel(): void {
    const { tabRcdType } = this.view;
    this.place({ free: true });
    tabRcdType.selectedIndex = 0;
    tabRcdType.on('change', this, this.askForFights);
  }

  override afterOpen(): void {
    this.view.labMyLev.text = `当前您的段位：${SysRef.krManager.levTpl?.name ?? ''}`;
    this.askForFights();
  }

  private askForFights(): void {
    const ofMasters = this.view.tabRcdType.selectedIndex === masters;
    SysRef.krManager.sendOper(ofMasters ? KROperType.MASTER_CHLG_RCD : KROperType.MY_CHLG_RCD);
  }

  private showFights({ info }: netData.stReturnDuanweiBattleLog): void {
    if (!this.view) return;
    const { listRcd, imgNull } = this.view;
    listRcd.array = info.toSorted((a, b) => b.dwTime - a.dwTime);
    imgNull.visible = info.length === 0;
  }
}
