import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { dreamlandzi1UI } from '#src/gamePlay/ui/rift/dreamlandzi1UI';
import { Price } from '../../price/Price';
import { emFdlCodeRet } from './emFdlCodeRet';
import { FRiftCmd } from './FRiftCmd';
import { FRiftEventPanel, tasksOf } from './FRiftEventPanel';
import type { FRiftTask } from './FRiftTaskTpl';
import { FRiftTaskType } from './FRiftTaskType';

/** An encounter with somebody, in which the player chooses what to do. */
export class FRiftMythEventPanel extends FRiftEventPanel<dreamlandzi1UI> {
  private actions: readonly FRiftTask[] = [];

  /** Of what was chosen; none for what is free. */
  private price: Price | null = null;

  constructor() {
    super(dreamlandzi1UI, 'dreamland.json');
  }

  showEvent(monsterId: number, index: number, question: number): void {
    this.actions = tasksOf(FRiftTaskType.MYTH_EVENT, question);
    this.openAt(monsterId, index);
  }

  override initPanel(): void {
    super.initPanel();
    this.view.listAction.on('change', this, this.act);
    SendMsgTools.addOperMsgHandler(FRiftCmd.RET_CODE, this.tooPoor);
  }

  protected override refresh(): void {
    const { imgPort, labQuest, listAction } = this.view;
    const { port = '', quest = '' } = this.actions[0] ?? {};
    imgPort.resID = port;
    labQuest.innerHTML = StrTools.formatHTML(quest);
    listAction.selectedIndex = -1;
    listAction.array = [...this.actions];
  }

  /** What it leads to is told at once, but not to somebody who cannot pay. */
  private act(): void {
    const task = this.actions[this.view.listAction.selectedIndex];
    if (!task || this.chosen) return;
    this.take(task.index);
    this.price = Price.coinIn(task.cost);
    if (task.tipMsg !== '0' && this.price?.enough !== false) SendMsgTools.message(task.tipMsg);
    this.closeSoon();
  }

  /** The player can get what is missing, or choose something else. */
  private readonly tooPoor: OperHandler = (_cmd, result) => {
    if (!this.isOpen || result !== emFdlCodeRet.PAY) return;
    this.view.listAction.selectedIndex = -1;
    this.chooseAgain();
    this.price?.getMore();
  };
}
