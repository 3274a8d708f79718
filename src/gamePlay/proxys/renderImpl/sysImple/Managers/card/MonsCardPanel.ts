import { CardPanel } from './CardPanel';
import type { Card } from './cardBase/Card';

/** The same screen for a monster, which is only looked at. */
export class MonsCardPanel extends CardPanel {
  /** The results belong to the screen of heroes. */
  protected override hearResults(): void {}

  protected override renderBase(card: Card): void {
    super.renderBase(card);
    this.view.btnComment.visible = false;
    this.view.btnLegend.visible = false;
  }

  protected override showTabs(): void {
    super.showTabs();
    this.view.btnFate.disabled = true;
  }
}
