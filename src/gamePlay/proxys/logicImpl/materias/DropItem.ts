import type { ItemRecord } from './ItemRecord';

/** An item that lies on a map. */
export interface DropItem extends ItemRecord {
  dwItemTmpId: number;
  /** Its cell. */
  dwCurx: number;
  dwCury: number;
  bDropByPlayer?: boolean;
  /** The item itself, when a player dropped it. */
  itemInsInfo?: ItemRecord;
  /** Who may take it until its time is over, 0 for everybody, and the seconds that it has. */
  dwOwnerTmpId?: number;
  btFreeTime?: number;
  dropTime?: number;
  dwCreateTime?: number;
}
