import { PlayerRole } from './PlayerRole';
import { RoleType } from './RoleType';

const dollScale = 0.9;

/** A figure on a panel. */
export class PlayerUIRole extends PlayerRole {
  override readonly roleType = RoleType.PLAYER_UI;

  /** Panels have no room for a title far above the head. */
  protected override initOverHead(): void {
    super.initOverHead();
    if (this.overHead) this.overHead.lineStart = 0;
  }

  protected override initDoll(): void {
    super.initDoll();
    this.doll.scale(dollScale);
    this.toStand();
  }
}
