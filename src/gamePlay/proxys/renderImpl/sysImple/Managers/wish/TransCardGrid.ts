import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { Card } from '../card/cardBase/Card';
import type { FlatCardGrid } from '../card/runtime/FlatCardGrid';

/** A hero that can be exchanged; those who have to stay are grey. */
export class TransCardGrid extends Cell<Card, { boxHero: FlatCardGrid }> {
  protected override showRecord(card: Card): void {
    this.controls.boxHero.dataSource = card;
    this.gray = card.disOper() !== 0;
  }
}
