import {
  type events,
  gbk,
  type PointerInfo,
  page,
  type Sprite,
  type SpriteEvents,
  stage,
  timer,
} from '#engine';
import { MyFilters } from '#src/game/bry/render/sysTools/utils/MyFilters';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { dengluUI } from '#src/gamePlay/ui/login/dengluUI';
import { buildSettings } from '#src/pf/buildSettings';
import { PfApi } from '#src/pf/PfApi';
import { SimAPI } from '#src/simAPI/SimAPI';
import { LoginEvent } from '../events/LoginEvent';

const figureScale = 2.5;

const glowColor = '#fba906';
const waitTime = 25_000;
const restartDelay = 5000;

/**
 * The player chooses a sex and a name for the new role. A build can have the role made without the
 * player after some time; every press and every letter typed then begins the wait anew.
 */
export class CreateView extends dengluUI {
  declare readonly [events]: SpriteEvents &
    Record<'createRole' | 'getRandomName' | 'back2Select', LoginEvent>;

  /** In GBK bytes: five Chinese characters. */
  static readonly maxNameLength = 10;

  private sex = -1;

  /** The last name from the dice. */
  private proposed = '';

  private figure: Sprite | null = null;
  private readonly countDown = new TimerServer(0, true, '[ss]秒后将自动创建角色进入游戏');
  private restartTimer = 0;

  /** The submission that is under way was not the player's. */
  private automatic = false;

  override setUp(): void {
    super.setUp();
    this.countDown.timerListener = (left: number, text) => this.showRest(left, text);
    for (const button of this.sexButtons) button.gray = true;
    this.inputName.on('input', this, this.nameTyped);
    this.once('display', this, this.begin);
  }

  /** Puts the Chinese part of a name into the field. */
  setRoleName(name: string): void {
    const [chinese] = /[\u4e00-\u9fa5]+/.exec(name) ?? [];
    if (!chinese) return;
    this.proposed = chinese;
    this.inputName.text = chinese;
  }

  /** Another name for one from the dice that somebody has; the player changes his own himself. */
  replaceName(): void {
    if (this.inputName.text === this.proposed) this.askName();
  }

  debugInfo(info: string): void {
    if (!info) return;
    if (!this.automatic) {
      this.stopCountDown();
      this.startCountDown();
    }
    SendMsgTools.message(info);
  }

  handleDC(): void {
    page.alert('已与服务器断开连接，将重新进入游戏', () => PfApi.getMe().reloadGame());
  }

  dispose(): void {
    this.offAll();
    stage.off('click', this, this.stageClicked);
    this.stopCountDown();
    timer.clearAll(this);
  }

  private get sexButtons() {
    return [this.btnFemale, this.btnMale];
  }

  private begin(): void {
    this.startCountDown();
    stage.on('click', this, this.stageClicked);
    this.setSex(Math.random() < 0.5 ? 0 : 1);
  }

  private stageClicked({ target }: PointerInfo): void {
    this.stopCountDown();
    if (target === this.btnEnterGame) this.submit(false);
    else if (target === this.btnMale) this.setSex(1);
    else if (target === this.btnFemale) this.setSex(0);
    else if (target === this.btnDice) {
      this.askName();
      this.restartLater();
    } else this.startCountDown();
  }

  private setSex(sex: number): void {
    if (sex === this.sex) return;
    const old = this.sexButtons[this.sex];
    if (old) {
      MyFilters.stopKQGlow(old);
      old.gray = true;
    }
    this.sex = sex;
    const chosen = this.sexButtons[sex]!;
    chosen.gray = false;
    MyFilters.kqGlow(chosen, glowColor);
    this.showFigure();
    this.askName();
  }

  private showFigure(): void {
    this.figure?.destroy();
    this.figure = ModelType.getPanelFigure(SexType.toModelId(this.sex));
    if (this.figure) this.boxModel.addChild(this.figure).scale(figureScale);
  }

  // ---- the name ----

  private askName(): void {
    this.raise(LoginEvent.GET_RANDOM_NAME, { sex: this.sex, self: true });
  }

  private nameTyped(): void {
    this.stopCountDown();
    this.restartLater();
    const { text } = this.inputName;
    if (gbk.length(text) <= CreateView.maxNameLength) return;
    this.debugInfo('角色名已达最大长度');
    this.inputName.text = gbk.cut(text, CreateView.maxNameLength);
  }

  private submit(automatic: boolean): void {
    this.automatic = automatic;
    const name = this.inputName.text;
    if (name === '') this.debugInfo('请输入角色名称');
    else if (gbk.length(name) > CreateView.maxNameLength) this.debugInfo('用户名过长');
    else PfApi.getMe().checkContentSensitive(name, (found) => this.nameChecked(name, found));
  }

  /** The player may have typed another name by now, which nobody has checked. */
  private nameChecked(roleName: string, sensitive: boolean): void {
    if (sensitive) this.debugInfo('名称中含有敏感词');
    else this.raise(LoginEvent.CREATE_ROLE, { sex: this.sex, roleName });
  }

  private raise(type: 'createRole' | 'getRandomName', data: object): void {
    this.event(type, new LoginEvent(type, data));
  }

  // ---- the role that makes itself ----

  private startCountDown(): void {
    if (!buildSettings.autoCreateRole) return;
    SimAPI.clearTimeout(this.restartTimer);
    this.countDown.startCount(waitTime);
  }

  private restartLater(): void {
    this.restartTimer = SimAPI.setTimeout(() => this.startCountDown(), restartDelay);
  }

  private stopCountDown(): void {
    SimAPI.clearTimeout(this.restartTimer);
    this.labAutoEnterCD.text = '';
    this.countDown.stopCount();
  }

  private showRest(left: number, text: string): void {
    this.labAutoEnterCD.text = text;
    if (left > 0) return;
    this.countDown.stopCount();
    this.submit(true);
  }
}
