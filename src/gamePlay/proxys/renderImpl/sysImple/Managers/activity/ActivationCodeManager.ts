import { Global } from '#src/game/bry/bootstrap/Global';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { jihuomaduihuanUI } from '#src/gamePlay/ui/welfare/jihuomaduihuanUI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { ActivityCmd } from './cmd/ActivityCmd';

const shortest = 6;
const longest = 10;

/** The page of the welfare window on which players redeem codes. */
export class ActivationCodeManager extends ManagerBase<jihuomaduihuanUI> {
  constructor() {
    super(jihuomaduihuanUI, 'fuli.json');
  }

  override initManager(): void {
    this.bePageOf(SysRef.welfareManager, 'tabWelfare', 'code', 'boxContent');
    this.hear(ActivityCmd.RET_ACT_RWD, ({ m_ucResult }) => {
      SendMsgTools.msgByOper(ActivityCmd.RET_ACT_RWD, m_ucResult);
    });
  }

  override initPanel(): void {
    this.onClick({ btnGetRwd: this.checkCode });
  }

  override afterClose(): void {
    this.view.txtInput.text = '';
  }

  private checkCode(): void {
    const { txtInput } = this.view;
    const code = txtInput.text;
    txtInput.focus = false;
    if (!code) SendMsgTools.message('请输入激活码');
    else if (code.length < shortest || code.length > longest) SendMsgTools.message('无效激活码');
    else this.redeem(code);
  }

  private redeem(m_ucCode: string): void {
    const body = { m_ucCode, m_ucCodeType: Global.CVER, m_bIsPrivilege: 0 };
    this.sendRpcNotice(ActivityCmd.REQ_ACT_RWD, body);
  }
}
