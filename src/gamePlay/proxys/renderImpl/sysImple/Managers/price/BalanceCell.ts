import type { Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { followOwned } from './followOwned';
import type { Price } from './Price';

/** What the player has of something that prices are paid with; a tap explains it. */
export class BalanceCell extends Cell<Price, { imgKind: IconApe; labOwned: Label }> {
  override built(): void {
    super.built();
    this.on('click', this, () => this.dataSource?.explain());
  }

  protected override showRecord(kind: Price): void {
    const { imgKind, labOwned } = this.controls;
    imgKind.resID = kind.icon;
    followOwned(labOwned, () => {
      labOwned.text = kind.balance;
    });
  }
}
