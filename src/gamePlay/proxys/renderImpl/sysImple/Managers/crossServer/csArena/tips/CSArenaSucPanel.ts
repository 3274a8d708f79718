import { kfltjiesuan1UI } from '#src/gamePlay/ui/crossServer/kfltjiesuan1UI';
import { SeriesPanel } from './SeriesPanel';

/** A series in the ring was won. */
export class CSArenaSucPanel extends SeriesPanel {
  constructor() {
    super(kfltjiesuan1UI);
  }
}
