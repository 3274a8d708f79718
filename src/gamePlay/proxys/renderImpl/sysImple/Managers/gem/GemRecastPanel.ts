import { GemMeltPanel } from './GemMeltPanel';

/** Tells what comes back for the gems that are to be recast, and asks once more. */
export class GemRecastPanel extends GemMeltPanel {
  protected override readonly title = '宝石重铸';
  protected override readonly action = '重 铸';
}
