import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ManagerBase } from '../ManagerBase';
import { FeatureTpl } from './FeatureTpl';

/** Brings the portraits and figures that players can take. */
export class HeadSetManager extends ManagerBase {
  override initManager(): void {
    this.registerTplParser(TplType.Feature, FeatureTpl);
  }
}
