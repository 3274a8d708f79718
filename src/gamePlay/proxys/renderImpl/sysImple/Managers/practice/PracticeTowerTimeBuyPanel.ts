import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { tishi1UI } from '#src/gamePlay/ui/practice/tishi1UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { PracticeTowerCmd } from './PracticeTowerCmd';
import { PracticeType } from './PracticeType';

const done = 0;
const gap = 5;

/** Sells another attempt, and goes on with what the player wanted it for. */
export class PracticeTowerTimeBuyPanel extends ManagerBase<tishi1UI> {
  private price = 0;
  private forSweep = false;
  private goOn: (() => void) | null = null;

  /** What follows the purchase that the server has been asked for. */
  private next: (() => void) | null = null;

  constructor() {
    super(tishi1UI);
  }

  override initManager(): void {
    SendMsgTools.addOperMsgHandler(PracticeTowerCmd.RET_TIME_BUY, this.bought);
  }

  showPnael(price: number, forSweep = false, goOn: (() => void) | null = null): void {
    Object.assign(this, { price, forSweep, goOn });
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnSure: this.buy, btnCancel: this.closeMe });
  }

  override afterOpen(): void {
    const { labPrice, labDesc } = this.view;
    labPrice.text = this.price;
    labDesc.text = this.forSweep ? '购买一次扫荡次数' : '购买一次挑战次数';
    labDesc.x = labPrice.x + labPrice.width + gap;
  }

  private buy(): void {
    this.next = this.goOn;
    SysRef.practiceTower.ask(PracticeType.RET_BUY_TIME);
  }

  private readonly bought: OperHandler = (_cmd, ret, param) => {
    const { next } = this;
    this.next = null;
    if (ret !== done) return;
    this.closeMe();
    SysRef.practiceTower.attemptBought(Number(param?.nParam1 ?? 0));
    next?.();
  };
}
