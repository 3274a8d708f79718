import type { View } from '#engine';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';

/** Base of the windows over a floor of the dreamland, which stays open beneath them. */
export abstract class FRiftPanel<V extends View> extends ManagerBase<V> {
  override initPanel(): void {
    this.place({ friend: SysRef.fRiftManager });
  }

  override afterOpen(): void {
    this.refresh();
  }

  /** The server has told something new, or the window opens. */
  refreshOpen(): void {
    if (this.isOpen) this.refresh();
  }

  protected refresh(): void {}
}
