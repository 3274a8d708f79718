import type { Label } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { Card } from '../card/cardBase/Card';
import type { FlatCardGrid } from '../card/runtime/FlatCardGrid';
import { QualityType } from '../item/QualityType';

/** A hero that can be hired, or lent. */
export interface Support {
  card: Card;
  power: number;
  owner: string;
  tooStrong: boolean;
  /** It is hired or lent already. */
  taken: boolean;
  /** Nobody more can be hired or lent today. */
  closed: boolean;
  words: readonly [todo: string, done: string];
  choose: () => void;
}

interface Controls {
  boxCard: FlatCardGrid;
  labName: Label;
  labCP: Label;
  labOthersName: Label;
  labOverCP: Label;
  btnChoose: ScaleButton;
}

/** A hero of a friend, or one of the player's for his friends. */
export class SupportMeBox extends Cell<Support, Controls> {
  override built(): void {
    super.built();
    this.controls.btnChoose.on('click', this, this.choose);
  }

  protected override showRecord(support: Support): void {
    const { boxCard, labName, labCP, labOthersName, labOverCP, btnChoose } = this.controls;
    const { card, power, owner, tooStrong, taken, closed, words } = support;
    boxCard.dataSource = card;
    labName.text = card.Name;
    labName.color = QualityType.getColor(card.Quality);
    labCP.text = `战力 ${StrTools.getShortStr(power)}`;
    labOthersName.text = owner;
    labOverCP.visible = tooStrong;
    btnChoose.visible = !tooStrong;
    btnChoose.label = words[taken ? 1 : 0];
    btnChoose.disabled = closed;
  }

  private choose(): void {
    const { closed, choose } = this.dataSource!;
    if (!closed) choose();
  }
}
