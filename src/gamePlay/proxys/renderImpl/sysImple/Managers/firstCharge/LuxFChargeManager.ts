import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { shouchong2UI } from '#src/gamePlay/ui/firstCharge/shouchong2UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { BtnID } from '../funEntrance/BtnID';
import { itemsOf } from '../item/itemsOf';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { moneyText } from '../price/moneyText';
import { ReChargeCmd } from '../recharge/ReChargeCmd';
import { ReChargeData } from '../recharge/shared/ReChargeData';
import { FChargeCmd } from './FChargeCmd';
import { type LuxuryChargeInfo, LuxuryChargeTpl } from './LuxuryChargeTpl';
import { LuxuryTier } from './LuxuryTier';

const success = 1;

const yuan = (ingots: number) => ingots / ReChargeData.YB_RATE;

/** Rewards for large recharges: one for each of the next login days. */
export class LuxFChargeManager extends ManagerBase<shouchong2UI> {
  /** The rows of each tier, in the order of the tiers. */
  private _tpls: LuxuryChargeInfo[][] = [];

  /** The state of each tier, once the server has told it. */
  private _infos: netData.stLuxuryChargeInfo[] = [];

  constructor() {
    super(shouchong2UI, 'fuli.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.LUXFIRST_CHARGE, LuxuryChargeTpl);
    this.hear(FChargeCmd.MSG_LUX_RWD, this.updateInfo);
    this.hear(LogicCmd.DAY_PASSED, () => this.closeMe());
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.readRows);
    this.onCall(ReChargeCmd.UPDATE_CHARGE_DATA, this.refresh);
    SendMsgTools.addOperMsgHandler(FChargeCmd.REQ_LUX_RWD, this.handleRet);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnCharge: () => openManager(SysRef.rechargeManager),
      btnGet: this.claim,
    });
    this.view.listTab.selectHandler = () => {
      this.renderPanel();
      this.view.listRwds.scrollTo(0);
    };
  }

  override afterOpen(): void {
    this.view.listTab.selectedIndex = 0;
    this.refresh();
    this.view.listRwds.scrollTo(0);
  }

  private readRows(): void {
    const rows = TplTable.getTbl(TplType.LUXFIRST_CHARGE).getTplUnits();
    const types = new Set(rows.map(({ type }) => type));
    this._tpls = [...types]
      .sort((a, b) => a - b)
      .map((type) => rows.filter((row) => row.type === type));
  }

  private get tiers(): LuxuryTier[] {
    return this._tpls.map((rows, index) => new LuxuryTier(rows, this._infos[index]));
  }

  // ---- what the server tells ----

  private updateInfo({ infos }: netData.stLuxuryChargeInfos): void {
    this._infos = infos;
    this.refresh();
  }

  private readonly handleRet: OperHandler = (_code, result, param) => {
    if (result === success) {
      const tier = this._infos.find(({ needyb }) => needyb === param!.nParam2);
      if (tier) tier.bitlog = Number(param!.nParam1);
    }
    this.refresh();
  };

  private refresh(): void {
    this.checkTip();
    if (!this.view) return;
    this.view.listTab.array = this.tiers.map(({ rows, isReady }) => ({
      btn: { skin: ResLoader.getFullResUrl('icon', rows[0]!.tabRes) },
      tip: { visible: isReady },
    }));
    this.renderPanel();
  }

  /** The entrance stays until everything was taken. */
  protected override checkTip(): void {
    const { tiers } = this;
    if (this._infos.length === 0) return;
    const ready = tiers.some(({ isReady }) => isReady);
    const open = tiers.some(({ isFinished }) => !isFinished);
    RDBinder.sendTip(this, RDType.LUX_CHARGE, ready);
    SysRef.actEntranceManager.setBtnState(BtnID.LUX_CHARGE, open, this);
  }

  // ---- the window ----

  private renderPanel(): void {
    const { view } = this;
    const tier = this.tiers[view.listTab.selectedIndex];
    if (!tier?.state) return;
    const { rows, state, isOpen, isReady } = tier;
    view.htmlDesc.innerHTML = StrTools.formatHTML(rows[0]!.desc3);
    view.htmlVal.innerHTML = StrTools.formatHTML(rows[0]!.desc2, textColor.white);
    view.listRwds.array = rows.map((row) => ({
      day: `第${StrTools.num2Char(row.days)}天`,
      rwds: itemsOf(row.rwds),
      goted: { visible: tier.hasTaken(row.days) },
    }));
    view.labYB.text = `${yuan(ReChargeData.Total)}/${moneyText(yuan(state.needyb))}`;
    view.btnCharge.visible = !isOpen;
    view.btnGet.visible = isOpen;
    view.btnGet.disabled = !isReady;
    view.btnGet.label = isReady ? '领取' : '已领取';
    view.imgTip.visible = isReady;
  }

  private claim(): void {
    const { state, nextDay } = this.tiers[this.view.listTab.selectedIndex]!;
    const body = { needyb: state!.needyb, logindays: nextDay };
    this.sendRpcNotice(FChargeCmd.REQ_LUX_RWD, body);
  }
}
