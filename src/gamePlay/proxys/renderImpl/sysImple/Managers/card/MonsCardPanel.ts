import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { CardPanel } from './CardPanel';
import type { Card } from './cardBase/Card';

/** The screen of heroes for a monster, which is only looked at. */
export class MonsCardPanel extends CardPanel {
  /** The results belong to the screen of heroes. */
  protected override hearResults(): void {}

  /** Nothing can be done with a monster. */
  protected override makeCurrent(): void {}

  /** Monsters speak only when they are tapped. */
  protected override startVoice(): void {}

  protected override renderBase(card: Card): void {
    super.renderBase(card);
    const { btnComment, btnLegend, btnFeature, labJob } = this.view;
    btnComment.visible = btnLegend.visible = btnFeature.visible = false;
    labJob.text = TplTable.getTbl(TplType.MONSTER).getTplInfo(card.CardID)?.pos;
  }

  protected override showTabs(): void {
    super.showTabs();
    this.view.btnFate.disabled = true;
  }
}
