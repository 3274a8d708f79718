import type { Label, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { FRiftTask } from './FRiftTaskTpl';

/** An answer to a question; once the player has chosen, all show whether they are right. */
export interface Answer {
  task: FRiftTask;
  told: boolean;
}

interface Controls {
  labAnswer: Label;
  imgRight: Sprite;
  imgWrong: Sprite;
}

export class FRiftAnswerCell extends Cell<Answer, Controls> {
  protected override showRecord({ task, told }: Answer): void {
    const { labAnswer, imgRight, imgWrong } = this.controls;
    labAnswer.text = task.answer;
    imgRight.visible = told && task.right === 1;
    imgWrong.visible = told && task.right !== 1;
  }
}
