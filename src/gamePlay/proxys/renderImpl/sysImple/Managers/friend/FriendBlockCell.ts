import type { ScaleButton } from '#src/customUI/ScaleButton';
import { SysRef } from '../../SysRef';
import { PersonCell } from './PersonCell';
import { RelationType } from './RelationType';

/** Somebody whom the player has blocked. */
export class FriendBlockCell extends PersonCell<{ btnDel: ScaleButton }> {
  override built(): void {
    super.built();
    this.onTap(this.controls.btnDel, ({ szName }) =>
      SysRef.friendManager.delRelationReq(RelationType.BLOCKED, szName),
    );
  }
}
