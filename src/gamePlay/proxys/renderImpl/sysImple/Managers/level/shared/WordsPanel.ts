import { combatTimer } from '#engine';
import { KQBling } from '#src/game/bry/render/sysTools/utils/KQBling';
import { zhandou2UI } from '#src/gamePlay/ui/level/zhandou2UI';
import { ManagerBase } from '../../ManagerBase';

const letterTime = 60;

/** Says words letter by letter. A tap shows them all, the next one ends the speech. */
export abstract class WordsPanel extends ManagerBase<zhandou2UI> {
  private letters: readonly string[] = [];
  private shown = 0;

  constructor() {
    super(zhandou2UI, 'zhandou.json', false);
  }

  override initPanel(): void {
    this.view.labContent.leading = 10;
    KQBling.register(this.view.btnSkip);
  }

  override afterClose(): void {
    combatTimer.clear(this, this.showNext);
  }

  override mouse_click(): void {
    if (this.shown < this.letters.length) this.show(this.letters.length);
    else this.endSpeech();
  }

  /** Begins anew when the panel speaks already. */
  protected say(words: string): void {
    this.letters = [...words];
    this.show(0);
    combatTimer.loop(letterTime, this, this.showNext);
  }

  protected abstract endSpeech(): void;

  private showNext(): void {
    this.show(this.shown + 1);
  }

  private show(count: number): void {
    this.shown = count;
    this.view.labContent.text = this.letters.slice(0, count).join('');
    if (count >= this.letters.length) combatTimer.clear(this, this.showNext);
  }
}
