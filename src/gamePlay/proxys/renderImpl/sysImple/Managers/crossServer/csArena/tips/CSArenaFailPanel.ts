import { kfltjiesuanUI } from '#src/gamePlay/ui/crossServer/kfltjiesuanUI';
import { SeriesPanel } from './SeriesPanel';

/** A series in the ring was lost. */
export class CSArenaFailPanel extends SeriesPanel {
  constructor() {
    super(kfltjiesuanUI);
  }
}
