import type { ScaleButton } from '#src/customUI/ScaleButton';
import { SysRef } from '../../SysRef';
import { PersonCell } from './PersonCell';

/** Somebody whom the server recommends. */
export class FriendRecCell extends PersonCell<{ btnAdd: ScaleButton }> {
  override built(): void {
    super.built();
    this.onTap(this.controls.btnAdd, ({ szName }) => SysRef.friendManager.addFriendFromRec(szName));
  }
}
