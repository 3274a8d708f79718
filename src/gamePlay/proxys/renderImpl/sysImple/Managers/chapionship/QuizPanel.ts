import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { chapionship2UI } from '#src/gamePlay/ui/chapionship/chapionship2UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { amountAt, payout, steps } from './bets';
import { ChapionShipCmd } from './ChapionShipCmd';

interface Wish {
  /** 0 for the attacker, 1 for the enemy. */
  side: number;
  /** The coins that the player has. */
  count: number;
  /** On whom is bet. */
  name: string;
}

const payoutRate = 100;

/** Asks how much is bet on somebody. */
export class QuizPanel extends ManagerBase<chapionship2UI> {
  private wish: Wish = { side: 0, count: 0, name: '' };
  private amount = 0;

  constructor() {
    super(chapionship2UI, 'chapionship.json');
  }

  showPanel(wish: Wish): void {
    this.wish = wish;
    this.openMe();
  }

  override initManager(): void {
    this.onCall('playInterrupted', () => this.closeMe());
  }

  override initPanel(): void {
    const { sliPully } = this.view;
    this.place({ free: true });
    sliPully.max = steps;
    sliPully.changeHandler = () => this.choose();
    const move = (step: () => number) => () => {
      sliPully.value = Math.min(Math.max(step(), 0), steps);
    };
    this.onClick({
      btnCancel: this.closeMe,
      btnConfim: this.confirm,
      btnDecrease: move(() => sliPully.value - 1),
      btnAdd: move(() => sliPully.value + 1),
      btnMin: move(() => 0),
      btnMax: move(() => steps),
    });
  }

  override afterOpen(): void {
    const { view, wish } = this;
    view.sliPully.value = 0;
    view.labName.text = SysRef.othersManager.getPlatformName(wish.name);
    view.labWealthNum.text = wish.count;
    this.choose();
  }

  private choose(): void {
    const { view } = this;
    this.amount = amountAt(view.sliPully.value, this.wish.count);
    view.labCnt.text = this.amount;
    view.labGetNum.text = payout(this.amount, constantOf(payoutRate));
  }

  /** The answer closes the window. */
  private confirm(): void {
    const { amount: betnum } = this;
    if (betnum <= 0) return;
    const body = { betnum, betside: this.wish.side, errcode: 0, curbetcoin: 0 };
    this.sendRpcNotice(ChapionShipCmd.MSG_QUIZ, body);
  }
}
