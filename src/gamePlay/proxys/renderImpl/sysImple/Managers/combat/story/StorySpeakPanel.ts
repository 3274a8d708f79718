import { type Box, combatTimer } from '#engine';
import type { PlayerUIRole } from '#src/gamePlay/proxys/avatarImpl/role/PlayerUIRole';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { WordsPanel } from '../../level/shared/WordsPanel';
import type { StoryStep } from './StoryStep';

/** What the fighters of a battle that is told say to one another. */
export class StorySpeakPanel extends WordsPanel {
  private step!: StoryStep;
  private ended: (() => void) | null = null;
  private figure: PlayerUIRole | null = null;
  /** Where the panel stands. */
  private layer!: Box;

  /** Speaks for as long as the step says, or until the player has read it. */
  speak(step: StoryStep, layer: Box, ended: () => void): void {
    this.step = step;
    this.layer = layer;
    this.ended = ended;
    this.openMe();
  }

  override initPanel(): void {
    super.initPanel();
    this.place({ uiStage: this.layer, strict4Close: true, noShield: true, noTween: true });
  }

  override afterOpen(): void {
    const { view, step } = this;
    const [name, box] = step.isFoe
      ? [view.labFoeName, view.boxFoeModel]
      : [view.labMyName, view.boxMyModel];
    view.boxFoe.visible = !!step.isFoe;
    view.boxMe.visible = !step.isFoe;
    name.text = QueryTools.getCretTpl(step.fellowID)?.name ?? '';
    this.removeFigure();
    this.figure = ModelType.getUIModel(step.fellowID);
    if (this.figure) box.addChild(this.figure);
    this.say(step.words);
    combatTimer.once(step.lastTime, this, this.endSpeech);
  }

  override afterClose(): void {
    super.afterClose();
    combatTimer.clear(this, this.endSpeech);
    this.ended = null;
    this.removeFigure();
  }

  protected override endSpeech(): void {
    combatTimer.clear(this, this.endSpeech);
    const { ended } = this;
    this.ended = null;
    ended?.();
  }

  private removeFigure(): void {
    this.figure?.dispose();
    this.figure = null;
  }
}
