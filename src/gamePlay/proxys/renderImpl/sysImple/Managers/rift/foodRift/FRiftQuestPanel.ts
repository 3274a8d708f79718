import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { dreamlandziUI } from '#src/gamePlay/ui/rift/dreamlandziUI';
import { FRiftEventPanel, tasksOf } from './FRiftEventPanel';
import type { FRiftTask } from './FRiftTaskTpl';
import { FRiftTaskType } from './FRiftTaskType';

/** A question with its answers. */
export class FRiftQuestPanel extends FRiftEventPanel<dreamlandziUI> {
  private answers: readonly FRiftTask[] = [];

  constructor() {
    super(dreamlandziUI, 'dreamland.json');
  }

  showQuest(monsterId: number, index: number, question: number): void {
    this.answers = tasksOf(FRiftTaskType.QUESTION, question);
    this.openAt(monsterId, index);
  }

  override initPanel(): void {
    super.initPanel();
    this.view.listAnswers.on('change', this, this.answer);
  }

  protected override refresh(): void {
    const { labQuest, listAnswers } = this.view;
    labQuest.innerHTML = StrTools.formatHTML(this.answers[0]?.quest ?? '');
    listAnswers.selectedIndex = -1;
    this.showAnswers();
  }

  private showAnswers(): void {
    this.view.listAnswers.array = this.answers.map((task) => ({ task, told: this.chosen }));
  }

  private answer(): void {
    const task = this.answers[this.view.listAnswers.selectedIndex];
    if (!task || this.chosen) return;
    this.take(task.index);
    this.showAnswers();
    if (task.tipMsg !== '0') SendMsgTools.message(task.tipMsg);
    this.closeSoon();
  }
}
