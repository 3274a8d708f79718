import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { type OperParam, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { Calendar } from '#src/game/bry/render/sysTools/utils/timer/Calendar';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fuli1UI } from '#src/gamePlay/ui/welfare/fuli1UI';
import { openManager } from '../../../openManager';
import { SysRef } from '../../../SysRef';
import { FunID } from '../../funcOpen/FunID';
import { BtnID } from '../../funEntrance/BtnID';
import { itemsOf } from '../../item/itemsOf';
import { ManagerBase } from '../../ManagerBase';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { hasReward, isOpen, type SignDay, stateOf } from './SignDay';
import { SignInCmd } from './SignInCmd';
import { type SignInfo, SignTpl } from './SignTpl';

/** Kinds of a day's rewards. */
const normal = 1;
const recharge = 2;

const success = 1;

/** The page with a reward for each day of the month on which the player comes. */
export class SignInManager extends ManagerBase<fuli1UI> {
  private _info: netData.pbSignInInfo | null = null;
  private _signRwds: SignInfo[] = [];

  constructor() {
    super(fuli1UI, 'fuli.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.SIGN, SignTpl);
    this.bePageOf(SysRef.welfareManager, 'tabWelfare', 'sign', 'boxContent');
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.readRows);
    this.hear(SignInCmd.MSG_RWD, this.updateInfo);
    SendMsgTools.addOperMsgHandler(SignInCmd.REQ_GET_RWD, (_code, result, param) => {
      this.handleRet(result, param);
    });
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.SIGN);
  }

  override initPanel(): void {
    this.onClick({ btnSign: () => this.checkSign(this.openDay!.tpl) });
  }

  override afterOpen(): void {
    this.renderPanel();
    this.view.listRwd.scrollTo(0);
  }

  /** The first day with a reward that can be taken. */
  private get openDay(): SignDay | null {
    return this.view.listRwd.array?.find((day) => day && isOpen(day)) ?? null;
  }

  /** Takes what can be had on a day; a recharge is the way to the second reward. */
  checkSign({ index: days }: SignInfo): void {
    const { canGet1, hasGet1, canGet2, hasGet2 } = stateOf(days, this._info);
    if (hasGet1 && hasGet2) return;
    if (!hasGet1 && canGet1) this.ask(normal, days);
    else if (!hasGet1) SendMsgTools.message('未到达领取天数');
    else if (canGet2) this.ask(recharge, days);
    else openManager(SysRef.rechargeManager);
  }

  private ask(type: number, days: number): void {
    this.sendRpcNotice(SignInCmd.REQ_GET_RWD, { type, days });
  }

  private readRows(): void {
    this._signRwds = TplTable.getTbl(TplType.SIGN).getTplUnits();
  }

  private updateInfo(info: netData.pbSignInInfo): void {
    this._info = info;
    this.refresh();
  }

  private handleRet(result: number, param?: OperParam | null): void {
    if (result !== success || !this._info || !param) return;
    const log = Number(param.nParam1) === normal ? 'signinprizelog' : 'signinrechargeprizelog';
    this._info[log] = BitTools.setBit(this._info[log], param.nParam2!, true) >>> 0;
    this.refresh();
  }

  private refresh(): void {
    this.renderPanel();
    this.checkTip();
  }

  private renderPanel(): void {
    if (!this.view) return;
    const month = Calendar.month(MyLogicData.data.serverNow);
    // A day is there when the server has told what can be had on it.
    const days = this._info ? this._signRwds : [];
    this.view.listRwd.array = days.map((tpl): SignDay => {
      const [item] = itemsOf(month % 2 === 0 ? tpl.rwd2 : tpl.rwd1);
      return { ...item!, tpl, ...stateOf(tpl.index, this._info) };
    });
    this.view.btnSign.disabled = !this.openDay;
    this.view.btnSign.label = this.openDay ? '签 到' : '已签到';
  }

  protected override checkTip(): void {
    const open = SysRef.funcopenManager.sysAvailable(FunID.SIGN);
    const tip = open && hasReward(this._info, this._signRwds.length);
    SysRef.actEntranceManager.setBtnState(BtnID.WELFARE, open, this);
    RDBinder.sendTip(this, RDType.SIGN_IN, tip);
    RDBinder.sendTip(this, RDType.WELFARE, tip);
  }
}
