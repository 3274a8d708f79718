import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ManagerBase } from '../ManagerBase';
import { CardFeatureTpl } from './tpl/CardFeatureTpl';
import { CardTpl } from './tpl/CardTpl';

/** Brings the heroes and their skins, whose names and pictures other screens show. */
export class CardFrameManager extends ManagerBase {
  override initManager(): void {
    this.registerTplParser(TplType.CARD, CardTpl);
    this.registerTplParser(TplType.CARD_FEATURE, CardFeatureTpl);
  }
}
