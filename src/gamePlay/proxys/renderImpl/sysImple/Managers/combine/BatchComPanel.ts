/*
 * Sends the chosen count for one kind of fragment and then waits for the answer. The window closes
 * on an answer with code 0; after any other code it stays open with the choice intact.
 */
import { hecheng3UI } from '#src/gamePlay/ui/combine/hecheng3UI';
import { BagCmd } from '../bags/BagCmd';
import { CountChooser } from '../tips/CountChooser';
import { TipsBase } from '../tips/TipsBase';

interface Choice {
  /** For how many heroes there are fragments. */
  most: number;
  fragmentId: number;
}

/** Lets the player choose how many heroes to make out of fragments. */
export class BatchComPanel extends TipsBase<Choice, hecheng3UI> {
  private chooser!: CountChooser;

  constructor() {
    super(hecheng3UI);
  }

  override initManager(): void {
    this.hear(BagCmd.RET_FRAG_COMP, this.combined);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnCom: this.combine });
    // `renderInfo` and `combine` use the chooser without a check, so it has to exist before either
    // runs.
    this.chooser = new CountChooser(this.view);
  }

  override renderInfo(): void {
    const { most } = this._info;
    this.chooser.begin(most, most);
  }

  private combine(): void {
    const { fragmentId: pieceid } = this._info;
    this.sendRpcNotice(BagCmd.REQ_FRAG_COMP, { pieceid, count: this.chooser.count });
  }

  private combined({ thecode }: netData.stQueryUsePieceRet): void {
    if (thecode === 0) this.closeMe();
  }
}
