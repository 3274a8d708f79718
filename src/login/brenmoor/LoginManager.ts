/*
 * Shows the login panel with a guest part and an account part, and hands the chosen user to the
 * channel. The user given to showLogin() decides which part is seen first. A guest logs in as he
 * is, an account is checked by the channel first, and binding or help with a password goes to
 * other panels. The picture behind lives apart from the panel and goes when the game enters its
 * normal state.
 */
import { create, credentials } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { DisplayMasterNotice } from '#src/game/display/master/DisplayMasterNotice';
import { GameStageState } from '#src/game/display/master/GameStageState';
import { MessageBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/messageBox/MessageBox';
import { accountGroundUI, denglu3UI } from '#src/gamePlay/ui/login/denglu3UI';
import { AccountPanel } from './AccountPanel';
import type { AccountReply } from './PfApiBrenmoor';
import { PwdHelpPanel } from './PwdHelpPanel';
import { RegIDManager } from './RegIDManager';
import { UserWrapper } from './UserWrapper';

/** The login as a guest or with an account and its password. */
export class LoginManager extends AccountPanel<denglu3UI> {
  private user!: UserWrapper;
  private ground: accountGroundUI | null = null;

  constructor() {
    super(denglu3UI, 'denglu.json');
  }

  override initManager(): void {
    this.onNotice(DisplayMasterNotice.CHANGE_STATE, this.stateChanged);
  }

  /** Shows the picture behind the panels until the player is logged in. */
  showGround(): void {
    const layer = BRYRender.displayMaster.getGameStage().getBoot();
    // Index 0 puts the picture beneath what the layer already holds, and a second call keeps the
    // one that is there.
    this.ground ??= layer.addChildAt(create(accountGroundUI), 0);
  }

  showLogin(user: UserWrapper): void {
    this.user = user;
    this.openMe();
  }

  /**
   * Fills the view from the stored user, so the registration panel can reopen this one without
   * naming a user again.
   */
  override afterOpen(): void {
    const { view, user } = this;
    this.showPart(user.guest);
    view.btnReturnGuest.label = user.guest ? '返回' : '游客登录';
    view.checkRememberPwd.selected = user.rememberPwd;
    view.labGuestID.text = user.guest ? user.account : '';
    view.inputID.text = user.guest ? '' : user.account;
    view.inputPwd.text = '';
    user.loadPwd().then((pwd) => this.fillPwd(user, pwd));
  }

  override initPanel(): void {
    super.initPanel();
    const { inputID, inputPwd, checkRememberPwd } = this.view;
    checkRememberPwd.visible = credentials.canSave;
    this.onClick({
      // The user is read at the tap, because a later showLogin() may have put another one in place
      // since the handlers were set.
      btnLoginAsGuest: () => this.login(this.user),
      btnLoginAsUser: () => this.checkUser(inputID.text, inputPwd.text),
      btnRegBind: this.bindGuest,
      btnReturnGuest: this.returnToGuest,
      btnUserLogin: () => this.showPart(false),
      labForgotPwd: () => PwdHelpPanel.getMe().openMe(),
    });
  }

  /** Closes the panel, which has done its work. */
  login(user: UserWrapper): void {
    this.closeMe();
    this.channel.login(user);
  }

  private bindGuest(): void {
    this.closeMe();
    RegIDManager.getMe().register(this);
  }

  private stateChanged(state: string): void {
    if (state !== GameStageState.NORMAL) return;
    this.ground?.destroy();
    // With the field empty again, the next showGround() makes a new picture.
    this.ground = null;
  }

  private showPart(guest: boolean): void {
    this.view.boxGuest.visible = guest;
    this.view.boxUser.visible = !guest;
  }

  /** The platform may take its time; what the player has typed meanwhile stays. */
  private fillPwd(user: UserWrapper, pwd: string): void {
    const { inputPwd } = this.view;
    // A password that arrives after the panel has turned to another user is dropped.
    if (user === this.user && inputPwd.text === '') inputPwd.text = pwd;
  }

  /** Without a guest of this device a new one is made. */
  private returnToGuest(): void {
    if (this.user.guest) {
      this.showPart(true);
      return;
    }
    this.closeMe();
    this.channel.createGuestNLogin();
  }

  private checkUser(account: string, pwd: string): void {
    if (account === '') MessageBox.showMsg('请输入账号');
    else if (pwd === '') MessageBox.showMsg('请输入密码');
    else {
      // The password is carried along because the account built from the reply comes without one.
      const checked = this.awaitReply((reply) => this.userChecked(reply, pwd));
      this.channel.getUserInfo(account, pwd, checked);
    }
  }

  /** A guest who was never bound to an account is lost with the change. */
  private userChecked({ errCode, errMsg, userInfo }: AccountReply, pwd: string): void {
    if (errCode !== 0) {
      MessageBox.showMsg(errMsg);
      return;
    }
    const enter = () => {
      const user = new UserWrapper(userInfo!);
      // Both values must be set before login(), since the channel saves the user at once and hands
      // the password to the credentials store only if it is to be remembered.
      user.pwd = pwd;
      user.rememberPwd = this.view.checkRememberPwd.selected;
      this.login(user);
    };
    // For a guest the login waits for the player's consent; until then the panel stays open and
    // the stored guest is untouched.
    if (this.user.guest) MessageBox.showMsg('不进行绑定的游客账号将被清除', enter);
    else enter();
  }
}
