import { combatTimer } from '#engine';
import { KQBling } from '#src/game/bry/render/sysTools/utils/KQBling';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { zhandou2UI } from '#src/gamePlay/ui/zhandou2UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';

const speaker = '102160';
const letterTime = 60;

/**
 * Says the words of the tutorial letter by letter. A tap shows them all, the next one ends the
 * step that speaks.
 */
export class GuideSpeakPanel extends ManagerBase<zhandou2UI> {
  private letters: readonly string[] = [];
  private shown = 0;

  constructor() {
    super(zhandou2UI, 'zhandou2', 'zhandou.json', false);
  }

  /** Begins anew when the panel speaks already. */
  speak(words: string): void {
    this.letters = [...words];
    this.openMe();
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ strict4Close: true, noTween: true });
    const figure = ModelType.getPanelFigure(speaker);
    if (figure) view.boxMyModel.addChild(figure);
    view.labContent.leading = 10;
    view.boxMe.visible = true;
    view.boxFoe.visible = false;
    KQBling.register(view.btnSkip);
  }

  override afterOpen(): void {
    this.show(0);
    SysRef.funEntranceManager?.hideMe(this, true);
    combatTimer.loop(letterTime, this, this.showNext);
  }

  override afterClose(): void {
    combatTimer.clear(this, this.showNext);
    SysRef.funEntranceManager?.hideMe(this, false);
  }

  override mouse_click(): void {
    if (this.shown < this.letters.length) this.show(this.letters.length);
    else SysRef.guideManager?.checkPassSpeakProg();
  }

  private showNext(): void {
    this.show(this.shown + 1);
  }

  private show(count: number): void {
    this.shown = count;
    this.view.labContent.text = this.letters.slice(0, count).join('');
    if (count >= this.letters.length) combatTimer.clear(this, this.showNext);
  }
}
