import { GemOperBox } from './GemOperBox';
import { RecastPanel } from './RecastPanel';

/** A gem that can be melted or recast. */
export class RecastBox extends GemOperBox {
  protected override choose(): void {
    if (this.dataSource) RecastPanel.getMe().add2Melt(this.dataSource);
  }
}
