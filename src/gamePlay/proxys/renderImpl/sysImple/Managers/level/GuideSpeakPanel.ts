import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { SysRef } from '../../SysRef';
import { CombatPreload } from '../combat/shared/CombatPreload';
import { WordsPanel } from './shared/WordsPanel';

const speaker = '102160';

/** Says the words of the tutorial; a tap after them ends the step that speaks. */
export class GuideSpeakPanel extends WordsPanel {
  private words = '';

  /** A battle gives back the figures that nobody shows: after it she would come later than her words. */
  private readonly figureFile = new CombatPreload();

  speak(words: string): void {
    this.words = words;
    this.openMe();
  }

  override initPanel(): void {
    super.initPanel();
    const { view } = this;
    this.place({ strict4Close: true, noTween: true });
    this.figureFile.loadModel(speaker);
    const figure = ModelType.getPanelFigure(speaker);
    if (figure) view.boxMyModel.addChild(figure);
    view.boxMe.visible = true;
    view.boxFoe.visible = false;
  }

  override afterOpen(): void {
    this.say(this.words);
    SysRef.funEntranceManager?.hideMe(this, true);
  }

  override afterClose(): void {
    super.afterClose();
    SysRef.funEntranceManager?.hideMe(this, false);
  }

  protected override endSpeech(): void {
    SysRef.guideManager?.checkPassSpeakProg();
  }
}
