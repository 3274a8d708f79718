import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { Card } from '../card/cardBase/Card';
import type { FlatCardGrid } from '../card/runtime/FlatCardGrid';
import { OrderSendPanel } from './OrderSendPanel';

/** A place in the crew; a tap sends its hero away. */
export class OrderTeamBox extends Cell<Card, { boxHero: FlatCardGrid }> {
  override built(): void {
    super.built();
    this.on('click', this, () => {
      if (this.dataSource) OrderSendPanel.getMe().delMember(this.dataSource, true);
    });
  }

  protected override showRecord(card: Card): void {
    this.controls.boxHero.dataSource = card;
    this.controls.boxHero.visible = true;
  }

  protected override showNothing(): void {
    this.controls.boxHero.visible = false;
  }
}
