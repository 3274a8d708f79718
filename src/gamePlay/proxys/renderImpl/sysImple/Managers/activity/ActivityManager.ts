import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ManagerBase } from '../ManagerBase';
import { OneAtATime } from '../Others/OneAtATime';
import { CoinType } from '../shop/CoinType';
import { ActivityCmd } from './cmd/ActivityCmd';
import { LoopBagCmd } from './daily/loopBag/LoopBagCmd';
import { ActivityMainTpl } from './tpl/ActivityMainTpl';
import { type ActivitySubInfo, ActivitySubTpl } from './tpl/ActivitySubTpl';
import { LoopBagMainTpl } from './tpl/LoopBagMainTpl';
import { LoopBagSubTpl } from './tpl/LoopBagSubTpl';
import { LoopMainTpl } from './tpl/LoopMainTpl';
import { LoopSubTpl } from './tpl/LoopSubTpl';
import { RmbTpl } from './tpl/RmbTpl';

/** What the server tells although no window needs it; and what only some pages hear. */
const messages: readonly (readonly [code: string, message: keyof netData.Messages])[] = [
  [ActivityCmd.RET_ACT_RWD, 'stCheckActiveCodeReply'],
  [ActivityCmd.MSG_ALLCHARGE, 'pbSyncAllLuaOARechargPackInfo'],
  [ActivityCmd.MSG_CHARGE, 'pbSyncSingleLuaOARechargPackInfo'],
  [ActivityCmd.MSG_PRIZE_GOTED, 'stPlayerGotItem'],
  [ActivityCmd.SERVER_CHANGE, 'stOAValueChange'],
  [ActivityCmd.RET_LOOPEVENT_INFO, 'stLoopEventInfo'],
  [LoopBagCmd.MSG_INFO, 'stSyncLimitGift'],
  [LoopBagCmd.RET_GET_RWD, 'stLimitGiftGivePrize'],
];

/** What all events share: their tables, and the answers to claims. It has no window. */
export class ActivityManager extends ManagerBase {
  private readonly taking = new OneAtATime();

  override initManager(): void {
    for (const [code, message] of messages)
      RpcDecoderFac.getIns().share(code, `netData.${message}`);
    this.hear(ActivityCmd.RET_GET_SUB_ACT_RWD, 'stClickOAItem', this.tellResult);
    this.hear(ActivityCmd.MSG_COIN, 'pbNormalResources', this.takeCoins);
    this.registerTplParser(TplType.ACT_MAIN, ActivityMainTpl);
    this.registerTplParser(TplType.ACT_SUB, ActivitySubTpl);
    this.registerTplParser(TplType.LOOP_MAIN, LoopMainTpl);
    this.registerTplParser(TplType.LOOP_SUB, LoopSubTpl);
    this.registerTplParser(TplType.LOOP_BAG_MAIN, LoopBagMainTpl);
    this.registerTplParser(TplType.LOOP_BAG_SUB, LoopBagSubTpl);
    this.registerTplParser(TplType.RMB_RECHARGE, RmbTpl);
  }

  /** Asks for an entry's reward, or buys copies of it; a second tap waits for the first answer. */
  take({ mainID, subID }: ActivitySubInfo, num: number): void {
    const body = { mainid: mainID, subid: subID, code: 0, num };
    this.taking.ask(() => this.sendRpcNotice(ActivityCmd.REQ_GET_SUB_ACT_RWD, body));
  }

  private tellResult({ code }: netData.stClickOAItem): void {
    this.taking.answered();
    SendMsgTools.msgByOper(ActivityCmd.RET_GET_SUB_ACT_RWD, code);
  }

  private takeCoins({ infos }: netData.pbNormalResources): void {
    const { wealth } = MyLogicData.data;
    for (const { resid, value } of infos) {
      wealth.sv(CoinType.getWealthTypeByType(resid), Number(value));
    }
  }
}
