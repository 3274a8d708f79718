import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { dreamlandzi1UI } from '#src/gamePlay/ui/rift/dreamlandzi1UI';
import { Price } from '../../price/Price';
import { FRiftEventPanel, tasksOf } from './FRiftEventPanel';
import type { FRiftTask } from './FRiftTaskTpl';
import { FRiftTaskType } from './FRiftTaskType';

/** An encounter with somebody, in which the player chooses what to do. */
export class FRiftMythEventPanel extends FRiftEventPanel<dreamlandzi1UI> {
  private actions: readonly FRiftTask[] = [];

  constructor() {
    super(dreamlandzi1UI, 'dreamland.json');
  }

  showEvent(monsterId: number, index: number, question: number): void {
    this.actions = tasksOf(FRiftTaskType.MYTH_EVENT, question);
    this.openAt(monsterId, index);
  }

  override initPanel(): void {
    super.initPanel();
    this.onClick({ btnClose: this.closeMe });
    this.view.listAction.on('change', this, this.act);
  }

  protected override refresh(): void {
    const { imgPort, labQuest, listAction } = this.view;
    const { port = '', quest = '' } = this.actions[0] ?? {};
    imgPort.resID = port;
    labQuest.innerHTML = StrTools.formatHTML(quest);
    listAction.selectedIndex = -1;
    listAction.array = [...this.actions];
  }

  /** What it leads to is told at once, so whoever cannot pay is told that instead. */
  private act(): void {
    const { listAction } = this.view;
    const task = this.actions[listAction.selectedIndex];
    if (!task || this.chosen) return;
    const price = Price.coinIn(task.cost);
    if (price && !price.enough) {
      listAction.selectedIndex = -1;
      price.getMore();
      return;
    }
    this.take(task.index);
    if (task.tipMsg !== '0') SendMsgTools.message(task.tipMsg);
    this.closeSoon();
  }
}
