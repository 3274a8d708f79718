import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { chongzhizi1UI } from '#src/gamePlay/ui/recharge/chongzhizi1UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { moneyText } from '../price/moneyText';
import { buyPack } from './buyPack';
import { ChoicenessCmd } from './ChoicenessCmd';
import { type ChoicenessInfo, ChoicenessTpl } from './ChoicenessTpl';
import { DailyFreePanel } from './DailyFreePanel';
import { bundleText, type DailyOffer, dailyOffer } from './dailyOffer';

const success = 1;

const dots = [RDType.RECHARGE, RDType.CHOICENESS, RDType.CHOICENESS_FREE];

/** Sells the packs of the day, and leads to the daily reward of the VIP level. */
export class ChoicenessManager extends ManagerBase<chongzhizi1UI> {
  private rows: readonly ChoicenessInfo[] = [];

  /** How often each pack was bought. */
  private readonly counts = new Map<number, number>();

  /** All packs at once, as the page shows them: another day may have begun since. */
  private bundle: ChoicenessInfo | null = null;

  /** The VIP level whose reward was taken today, 0 before. */
  private taken = 0;

  constructor() {
    super(chongzhizi1UI, 'chongzhi.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.CHOICENESS, ChoicenessTpl);
    this.hear(ChoicenessCmd.MSG_CHOICE, this.refreshData);
    this.hear(LogicCmd.DAY_PASSED, this.beginDay);
    this.hear(LogicCmd.INFO_GAME_SERVER_ENTERED, this.checkTip);
    this.onNotice(LoginNotice.BASE_LOADING_OK, () => {
      this.rows = TplTable.getTbl(TplType.CHOICENESS).getTplUnits();
    });
    this.onCall(UINotice.MASTER_BASE_ATTRI_CHANGE, ({ vipdaily }) => this.take(vipdaily));
    this.onCall(UINotice.VIP_LEV_CHANGE, this.vipChanged);
    SendMsgTools.addOperMsgHandler(ChoicenessCmd.REQ_DAILY, (_code, result) => {
      if (result === success) this.take(MyLogicData.VipLev);
      else this.refreshDaily();
    });
    this.bePageOf(SysRef.rechargeFrame, 'tabRecharge', 2, 'boxRecharge');
  }

  override initPanel(): void {
    this.onClick({
      btnDaily: () => DailyFreePanel.getMe().showMe(this.taken),
      btn4: this.buyBundle,
    });
    RDBinder.bindRD(this.view.imgTipDaily, RDType.CHOICENESS_FREE);
  }

  override afterOpen(): void {
    this.renderPanel();
  }

  private get offer(): DailyOffer {
    const { openSrvDay, serverNow } = MyLogicData.data;
    return dailyOffer(this.rows, this.counts, openSrvDay, serverNow);
  }

  private refreshData({ infos }: netData.pbDailyCollectionInfo): void {
    for (const { itemid, itemcount } of infos) this.counts.set(itemid, itemcount);
    if (this.isOpen) this.renderPanel();
  }

  private renderPanel(): void {
    const { offer, view } = this;
    const { packs, bundle } = offer;
    this.bundle = bundle;
    view.listItem.array = packs;
    view.box4.visible = !!bundle;
    view.labPrePrice.text = moneyText(bundle?.prePrice ?? '');
    view.labNowPrice.text = moneyText(bundle?.nowPrice ?? '');
    view.btn4.disabled = packs.some(({ count, limit }) => count >= limit);
    view.labCount.text = bundleText(offer);
  }

  private buyBundle(): void {
    if (this.bundle) buyPack(this.bundle);
  }

  // ---- the daily reward ----

  private take(level: number): void {
    if (level === this.taken) return;
    this.taken = level;
    this.refreshDaily();
    this.checkTip();
  }

  private vipChanged(): void {
    this.refreshDaily();
    this.checkTip();
  }

  private refreshDaily(): void {
    if (DailyFreePanel.getMe().isOpen) DailyFreePanel.getMe().showMe(this.taken, true);
  }

  private beginDay(): void {
    this.taken = 0;
    DailyFreePanel.getMe().closeMe();
    this.closeMe();
    this.checkTip();
  }

  protected override checkTip(): void {
    const tip = this.taken === 0 && MyLogicData.VipLev > 0;
    for (const dot of dots) RDBinder.sendTip(this, dot, tip);
  }
}
