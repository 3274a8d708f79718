import { numbered, timer } from '#engine';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { dreamlandzi3UI } from '#src/gamePlay/ui/rift/dreamlandzi3UI';
import { Price } from '../../price/Price';
import { emFdlCodeRet } from './emFdlCodeRet';
import { FRiftCmd } from './FRiftCmd';
import { FRiftEventPanel, tasksOf } from './FRiftEventPanel';
import type { FRiftTask } from './FRiftTaskTpl';
import { FRiftTaskType } from './FRiftTaskType';

/** The pictures of the hands, as the server numbers them. */
const hands = [2, 3, 1].map((picture) => `ui/dreamland/btn_${picture}.png`);

const shuffleTime = 200;
const resultTime = 1500;

/** A game with the hands: whoever has chosen a stake shows one. */
export class FRiftGamePanel extends FRiftEventPanel<dreamlandzi3UI> {
  /** The first one greets and has the first stake, the others tell the results. */
  private tasks: readonly FRiftTask[] = [];

  private result = { winner: 0, hand: 0 };

  constructor() {
    super(dreamlandzi3UI, 'dreamland.json');
  }

  showGame(monsterId: number, index: number): void {
    this.openAt(monsterId, index);
  }

  override initPanel(): void {
    super.initPanel();
    const { view } = this;
    this.tasks = tasksOf(FRiftTaskType.GAME);
    const icons = numbered(view, 'imgBet');
    for (const [index, label] of numbered(view, 'labBet').entries()) {
      const price = Price.coinIn(this.tasks[index]?.cost ?? '0');
      label.text = StrTools.getCostStr(price?.amount ?? 0);
      icons[index]!.resID = price?.icon;
    }
    view.tabFingers.on('click', this, this.play);
    SendMsgTools.addOperMsgHandler(FRiftCmd.RET_CODE, this.takeResult);
  }

  protected override refresh(): void {
    const { labQuest, tabFingers, tabBets } = this.view;
    labQuest.innerHTML = StrTools.formatHTML(this.tasks[0]?.quest ?? '', textColor.onLacquer);
    tabFingers.selectedIndex = -1;
    tabBets.selectedIndex = -1;
    this.enable(true);
    timer.loop(shuffleTime, this, this.shuffle);
  }

  override afterClose(): void {
    super.afterClose();
    timer.clearAll(this);
  }

  private enable(on: boolean): void {
    this.view.tabFingers.input = on ? 'on' : 'off';
    this.view.tabBets.input = on ? 'on' : 'off';
  }

  private shuffle(): void {
    const { btnFoeFinger, btnMyFinger, tabFingers } = this.view;
    const hand = Math.floor(hands.length * Math.random());
    btnFoeFinger.skin = hands[hand]!;
    btnMyFinger.skin = hands[tabFingers.selectedIndex] ?? hands[hand]!;
  }

  private play(): void {
    const { tabFingers, tabBets } = this.view;
    const hand = tabFingers.selectedIndex;
    if (hand < 0 || this.chosen) return;
    const stake = this.tasks[tabBets.selectedIndex];
    if (stake) this.take(stake.index, hand);
    else SendMsgTools.message('请先选择下注金额');
  }

  /** After a refusal the player can choose anew. What was won may be told before the result. */
  private readonly takeResult: OperHandler = (_code, result, param) => {
    if (!this.isOpen) return;
    this.chosen = result === emFdlCodeRet.FG_SUCC;
    if (!this.chosen) return;
    this.result = { winner: Number(param?.nParam1 ?? 0), hand: param?.nParam2 ?? 0 };
    this.enable(false);
    timer.once(resultTime, this, this.showResult);
  };

  private showResult(): void {
    const { btnFoeFinger, labQuest } = this.view;
    const told = this.tasks[this.result.winner + 1];
    timer.clear(this, this.shuffle);
    btnFoeFinger.skin = hands[this.result.hand] ?? '';
    labQuest.innerHTML = StrTools.formatHTML(told?.quest ?? '', textColor.onLacquer);
    if (told && told.tipMsg !== '0') SendMsgTools.message(told.tipMsg);
    this.closeSoon();
  }
}
