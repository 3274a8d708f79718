import { hecheng3UI } from '#src/gamePlay/ui/combine/hecheng3UI';
import { BagCmd } from '../bags/BagCmd';
import { ManagerBase } from '../ManagerBase';
import { CountChooser } from '../tips/CountChooser';

/** Lets the player choose how many heroes to make out of fragments. */
export class BatchComPanel extends ManagerBase<hecheng3UI> {
  private chooser!: CountChooser;
  private most = 0;
  private pieceid = 0;

  constructor() {
    super(hecheng3UI);
  }

  showPanel(most: number, fragmentId: number): void {
    this.most = most;
    this.pieceid = fragmentId;
    this.openMe();
  }

  override initManager(): void {
    this.hear(BagCmd.RET_FRAG_COMP, this.combined);
    // The answer may be lost, and the fragments gone.
    this.onCall('playInterrupted', () => this.closeMe());
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnCom: this.combine });
    this.chooser = new CountChooser(this.view);
  }

  override afterOpen(): void {
    this.chooser.begin(this.most, this.most);
  }

  private combine(): void {
    const { pieceid, chooser } = this;
    this.sendRpcNotice(BagCmd.REQ_FRAG_COMP, { pieceid, count: chooser.count });
  }

  private combined({ thecode }: netData.stQueryUsePieceRet): void {
    if (thecode === 0) this.closeMe();
  }
}
