import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ManagerBase } from '../ManagerBase';
import { CardTpl } from './tpl/CardTpl';

/** Brings the heroes, whose names and pictures other screens show. */
export class CardFrameManager extends ManagerBase {
  override initManager(): void {
    this.registerTplParser(TplType.CARD, CardTpl);
  }
}
