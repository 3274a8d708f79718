import { ModeCell, type ModeRow } from '../Others/runtime/ModeCell';
import type { RiftInfo } from './RiftTpl';

/** One of the side adventures. The id of its red dot follows from that of its feature. */
export class RiftCell extends ModeCell<RiftInfo> {
  protected rowOf({ funID, rwdList: rwds, bgRes, desc }: RiftInfo): ModeRow {
    return { funID, dot: funID * 100, rwds, bgRes, desc };
  }
}
