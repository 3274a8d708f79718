import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ManagerBase } from '../ManagerBase';
import { OperTipTpl } from './OperTipTpl';

/** Brings the texts for the results of requests. */
export class ChatManager extends ManagerBase {
  override initManager(): void {
    this.registerTplParser(TplType.OPER_TIP, OperTipTpl);
  }
}
