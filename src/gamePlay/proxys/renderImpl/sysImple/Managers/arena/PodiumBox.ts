import type { Ranked } from '../rank/shared/Ranked';
import { RankRoleBox } from '../rank/shared/RankRoleBox';

/** From the name's upper edge to the head. */
const nameRoom = 32;
const leastHeight = 240;

/** One of the three best of the arena: the name stands above hair and hat, however high they are. */
export class PodiumBox extends RankRoleBox {
  protected override showRecord(row: Ranked): void {
    super.showRecord(row);
    this.placeName();
  }

  protected override showNothing(): void {
    super.showNothing();
    this.placeName();
  }

  private placeName(): void {
    const { name, model } = this.controls;
    name.y = model.y - Math.max(this.figure.height, leastHeight) - nameRoom;
  }
}
