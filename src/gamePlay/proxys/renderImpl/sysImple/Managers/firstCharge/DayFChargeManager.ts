import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { shouchong1UI } from '#src/gamePlay/ui/firstCharge/shouchong1UI';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { BtnID } from '../funEntrance/BtnID';
import { itemsOf } from '../item/itemsOf';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { ReChargeCmd } from '../recharge/ReChargeCmd';
import { ReChargeData } from '../recharge/shared/ReChargeData';
import { type DayChargeInfo, DayChargeTpl } from './DayChargeTpl';
import { type TierState, tierState, tiersOf } from './dayTiers';
import { FChargeCmd } from './FChargeCmd';

const success = 1;

/** What the window shows on a day without tiers. */
const noTier: TierState = { missing: 0, taken: false, ready: false };

/** Rewards for what is recharged on one day. They change from day to day. */
export class DayFChargeManager extends ManagerBase<shouchong1UI> {
  /** Tiers that were taken today, as bits. */
  private _log = 0;

  constructor() {
    super(shouchong1UI, 'fuli.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.DAYFIRST_CHARGE, DayChargeTpl);
    this.hear(LogicCmd.DAY_PASSED, this.beginDay);
    this.onCall(UINotice.MASTER_BASE_ATTRI_CHANGE, ({ dailyChargeLog }) =>
      this.takeLog(dailyChargeLog),
    );
    this.onCall(ReChargeCmd.UPDATE_CHARGE_DATA, this.refresh);
    SendMsgTools.addOperMsgHandler(FChargeCmd.REQ_DAY_RWD, this.claimed);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnCharge: () => openManager(SysRef.rechargeManager),
      btnGet: this.claim,
    });
    this.view.tabFCType.selectHandler = () => this.renderPanel();
  }

  override afterOpen(): void {
    this.renderTab();
  }

  // ---- the day ----

  private beginDay(): void {
    this.closeMe();
    this._log = 0;
    this.checkTip();
  }

  /** The tiers of today. The client's clock may reach midnight a little after the server has told of it. */
  private get tiers(): DayChargeInfo[] {
    const { openSrvDay, serverNow } = MyLogicData.data;
    if (Number.isNaN(openSrvDay)) return [];
    const rows = TplTable.getTbl(TplType.DAYFIRST_CHARGE).getTplUnits();
    return tiersOf(rows, openSrvDay, serverNow);
  }

  private takeLog(log: number): void {
    this._log = log;
    this.refresh();
  }

  private refresh(): void {
    this.renderPanel();
    this.checkTip();
  }

  private stateOf(tier: DayChargeInfo) {
    return tierState(tier, ReChargeData.Today, this._log);
  }

  protected override checkTip(): void {
    const ready = this.tiers.map((tier) => this.stateOf(tier).ready);
    SysRef.actEntranceManager.setBtnState(BtnID.DAY_CHARGE, true, this);
    if (ready.length === 0) return;
    this.view?.tabFCType.items.forEach((button, index) => {
      button.childByName('tip')!.visible = ready[index] ?? false;
    });
    RDBinder.sendTip(this, RDType.DAY_CHARGE, ready.includes(true));
  }

  // ---- the window ----

  private renderTab(): void {
    const { tabFCType } = this.view;
    const { tiers } = this;
    tabFCType.labels = tiers.map(({ word }) => word);
    tiers.forEach(({ res }, index) => {
      tabFCType.items[index]!.skin = ResLoader.getFullResUrl('icon', res);
    });
    tabFCType.selectedIndex = -1;
    tabFCType.selectedIndex = 0;
    this.checkTip();
  }

  private get chosen(): DayChargeInfo | undefined {
    return this.tiers[this.view.tabFCType.selectedIndex];
  }

  private renderPanel(): void {
    const { view } = this;
    if (!view) return;
    const tier = this.chosen;
    const { missing, taken, ready } = tier ? this.stateOf(tier) : noTier;
    const open = tier !== undefined && missing === 0;
    view.listRwds.array = itemsOf(tier?.rwds ?? '');
    view.labYB.text = missing;
    view.btnCharge.visible = !open;
    view.btnGet.visible = open;
    view.btnGet.disabled = taken;
    view.btnGet.label = taken ? '已领取' : '领取';
    view.imgTip.visible = ready;
    view.imgGotted.visible = open && taken;
  }

  private claim(): void {
    this.sendRpcNotice(FChargeCmd.REQ_DAY_RWD, { index: this.chosen!.gear });
  }

  private readonly claimed: OperHandler = (_code, result, param) => {
    if (result === success) this._log = Number(param!.nParam1);
    this.refresh();
  };
}
