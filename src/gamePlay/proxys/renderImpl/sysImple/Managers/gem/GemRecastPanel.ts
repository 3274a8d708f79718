import { GemMeltPanel } from './GemMeltPanel';

/** The same question for gems that are to be recast. */
export class GemRecastPanel extends GemMeltPanel {
  protected override readonly title = '宝石重铸';
  protected override readonly action = '重 铸';
}
