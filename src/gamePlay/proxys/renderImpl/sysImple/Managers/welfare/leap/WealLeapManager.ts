import { keepPlaces } from '#src/game/bry/render/sysTools/comp/keepPlaces';
import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { jitianhaoliUI } from '#src/gamePlay/ui/welfare/jitianhaoliUI';
import { SysRef } from '../../../SysRef';
import { BtnID } from '../../funEntrance/BtnID';
import { ManagerBase } from '../../ManagerBase';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { moneyText } from '../../price/moneyText';
import { ReChargeCmd } from '../../recharge/ReChargeCmd';
import { ReChargeData } from '../../recharge/shared/ReChargeData';
import type { LeapGift } from './WealLeapBox';
import { WealLeapCmd } from './WealLeapCmd';
import { WealLeapTpl } from './WealLeapTpl';

const rules = 1039;

/** The page with gifts for days on which the player recharged. */
export class WealLeapManager extends ManagerBase<jitianhaoliUI> {
  private _info: netData.pbAccumulativeGiftInfo | null = null;

  constructor() {
    super(jitianhaoliUI, 'fuli.json');
  }

  /** Whether the player has reached the level of these gifts. */
  static get isOpen(): boolean {
    return MyLogicData.getLevel() >= constantOf(239);
  }

  override initManager(): void {
    this.registerTplParser(TplType.WEAL_LEAP, WealLeapTpl);
    this.bePageOf(SysRef.welfareManager, 'tabWelfare', 'leap', 'boxContent');
    this.hear(WealLeapCmd.MSG_INFO, this.updateInfo);
    this.onCall(ReChargeCmd.UPDATE_CHARGE_DATA, this.renderRecharge);
  }

  override initPanel(): void {
    const text = TplTable.getTbl(TplType.STRING).getTplInfo(rules)?.content ?? '';
    this.view.htmlDesc.innerHTML = StrTools.formatHTML(text);
  }

  override afterOpen(): void {
    this.renderPanel();
    this.view.listRwds.scrollTo(0);
  }

  private updateInfo(info: netData.pbAccumulativeGiftInfo): void {
    this._info = info;
    this.renderPanel();
    this.checkTip();
  }

  /** Those of the present round; what was taken comes last. */
  private get gifts(): LeapGift[] {
    if (!this._info) return [];
    const { nround: round, ntimes, nawardlog } = this._info;
    const rows = TplTable.getTbl(TplType.WEAL_LEAP).getTplUnits({ round });
    const gifts = rows.map((tpl) => ({
      tpl,
      canGet: ntimes >= tpl.days,
      hasGet: BitTools.getBit(nawardlog, tpl.days) === 1,
    }));
    return gifts.sort((one, other) => Number(one.hasGet) - Number(other.hasGet));
  }

  private renderPanel(): void {
    if (!this.view) return;
    const { listRwds } = this.view;
    listRwds.array = keepPlaces(listRwds, this.gifts, ({ tpl }) => tpl);
    this.renderRecharge();
  }

  private renderRecharge(): void {
    if (this.view) this.view.labYB.text = moneyText(ReChargeData.Today / 10);
  }

  protected override checkTip(): void {
    const open = WealLeapManager.isOpen;
    const tip = open && this.gifts.some(({ canGet, hasGet }) => canGet && !hasGet);
    SysRef.actEntranceManager.setBtnState(BtnID.WELFARE, open, this);
    RDBinder.sendTip(this, RDType.WEAL_LEAP, tip);
    RDBinder.sendTip(this, RDType.WELFARE, tip);
  }
}
