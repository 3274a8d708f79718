import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { chapionship2UI } from '#src/gamePlay/ui/chapionship/chapionship2UI';
import { SysRef } from '../../SysRef';
import { TipsBase } from '../tips/TipsBase';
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
export class QuizPanel extends TipsBase<Wish, chapionship2UI> {
  private amount = 0;

  constructor() {
    super(chapionship2UI, 'chapionship.json');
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

  override renderInfo(): void {
    const { view, _info: wish } = this;
    view.sliPully.value = 0;
    view.labName.text = SysRef.othersManager.getPlatformName(wish.name);
    view.labWealthNum.text = wish.count;
    this.choose();
  }

  private choose(): void {
    const { view } = this;
    this.amount = amountAt(view.sliPully.value, this._info.count);
    view.labCnt.text = this.amount;
    view.labGetNum.text = payout(this.amount, constantOf(payoutRate));
  }

  /** The answer closes the window. */
  private confirm(): void {
    const { amount: betnum } = this;
    if (betnum <= 0) return;
    const body = { betnum, betside: this._info.side, errcode: 0, curbetcoin: 0 };
    this.sendRpcNotice(ChapionShipCmd.MSG_QUIZ, body);
  }
}
