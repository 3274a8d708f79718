import { PlayerRole } from './PlayerRole';
import { RoleType } from './RoleType';

const dollScale = 0.9;

/** A figure on a panel. */
export class PlayerUIRole extends PlayerRole {
  override readonly roleType = RoleType.PLAYER_UI;

  protected override initDoll(): void {
    super.initDoll();
    this.doll.scale(dollScale);
    this.toStand();
  }
}
