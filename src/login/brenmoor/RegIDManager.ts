/*
 * Lets a guest register an account, checking the fields locally before the channel is asked. Marks
 * beside the fields follow the typing, but the tap on the button decides. Success leads straight
 * to the channel's login, and the way back reopens the login panel that was handed to register().
 */
import type { Button } from '#engine';
import { MessageBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/messageBox/MessageBox';
import { denglu5UI } from '#src/gamePlay/ui/login/denglu5UI';
import { AccountPanel } from './AccountPanel';
import type { LoginManager } from './LoginManager';
import type { AccountReply } from './PfApiBrenmoor';
import { UserWrapper } from './UserWrapper';

/**
 * Counts for the account name and the password alike; exactly 8 characters are enough.
 */
const leastLength = 8;

/** A guest chooses an account and a password, and goes on under that account. */
export class RegIDManager extends AccountPanel<denglu5UI> {
  private loginPanel!: LoginManager;

  constructor() {
    super(denglu5UI);
  }

  /** Goes back to the panel from which the player came. */
  register(loginPanel: LoginManager): void {
    this.loginPanel = loginPanel;
    this.openMe();
  }

  override initPanel(): void {
    super.initPanel();
    this.onClick({ btnRegNBind: this.bind, btnReturn: this.goBack });
    this.view.inID.on('input', this, this.checkID);
    this.view.inPwd.on('input', this, this.checkPwd);
    this.view.inPwdAgain.on('input', this, this.checkPwdAgain);
  }

  private goBack(): void {
    this.closeMe();
    // The login panel still holds its user, so it shows the same guest again.
    this.loginPanel.openMe();
  }

  private checkID(): void {
    mark(this.view.checkIDTip, isShort(this.view.inID.text));
  }

  private checkPwd(): void {
    mark(this.view.checkPwdTip, isShort(this.view.inPwd.text));
  }

  private checkPwdAgain(): void {
    mark(this.view.checkPwdAgainTip, this.view.inPwd.text !== this.view.inPwdAgain.text);
  }

  /**
   * Checks everything anew, as the marks are only hints and a field that was never edited has
   * none. The first fault found is the only one reported.
   */
  private bind(): void {
    const account = this.view.inID.text;
    const pwd = this.view.inPwd.text;
    if (isShort(account)) MessageBox.showMsg('用户名过短');
    else if (isShort(pwd)) MessageBox.showMsg('密码过短');
    else if (pwd !== this.view.inPwdAgain.text) MessageBox.showMsg('两次输入密码不一致');
    else {
      // The panel takes no input until the reply comes, so one tap cannot bind twice.
      const bound = this.awaitReply((reply) => this.bound(reply));
      this.channel.bindNewUserWithGuest(account, pwd, bound);
    }
  }

  private bound({ errCode, errMsg, userInfo }: AccountReply): void {
    if (errCode !== 0) {
      MessageBox.showMsg(errMsg);
      return;
    }
    MessageBox.showMsg('注册及绑定成功', () => {
      this.closeMe();
      // The account is certain to be there, because the channel turns a success without one into
      // an error. The login waits until the message is confirmed.
      this.channel.login(new UserWrapper(userInfo!));
    });
  }
}

function isShort(text: string): boolean {
  return text.length < leastLength;
}

/** A selected mark is a cross. */
function mark(tip: Button, wrong: boolean): void {
  tip.visible = true;
  tip.selected = wrong;
}
