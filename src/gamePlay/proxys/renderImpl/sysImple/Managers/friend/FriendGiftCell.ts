import type { ScaleButton } from '#src/customUI/ScaleButton';
import { SysRef } from '../../SysRef';
import { PersonCell } from './PersonCell';
import { RelationType } from './RelationType';

/** A gift that waits. Whoever takes it gives one back to a friend, and asks a stranger to become one. */
export class FriendGiftCell extends PersonCell<{ btnOper: ScaleButton }> {
  override built(): void {
    super.built();
    this.onTap(this.controls.btnOper, ({ szName }) => {
      const { friendManager } = SysRef;
      if (!friendManager.isRelation(szName)) {
        friendManager.addRelationReq(RelationType.FRIEND, szName);
      } else if (!friendManager.giftSent(szName)) {
        friendManager.giveGifts([szName]);
      }
      friendManager.takeGifts([szName]);
    });
  }
}
