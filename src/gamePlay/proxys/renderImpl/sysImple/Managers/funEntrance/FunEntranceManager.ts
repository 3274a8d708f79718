import { create, drag, type PointerInfo, timer } from '#engine';
import { Image } from '#src/customUI/Image';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { waitSign } from '#src/game/bry/render/sysTools/comp/waitSign';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { UINotice } from '#src/game/bry/render/UINotice';
import { DisplayMasterNotice } from '#src/game/display/master/DisplayMasterNotice';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { zhujiemianxiaUI } from '#src/gamePlay/ui/funEntrance/zhujiemianxiaUI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { doors } from '../../doors';
import type { managerList } from '../../managerList';
import { openDoor, openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { ActivityType } from '../activity/ActivityType';
import { ActivityCmd } from '../activity/cmd/ActivityCmd';
import { HitRwdType } from '../hitrwd/HitRwdType';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';

/** The features behind the buttons; a tap opens or closes them. */
const entrances: { readonly [button: string]: keyof typeof managerList | undefined } = {
  btnBag: 'bagManager',
  btnAibo: 'cardBagManager',
  btnShop: 'shopManager',
  btnVip: 'rechargeManager',
  btnRelic: 'relicManager',
};

/** Town and bar take taps when the player has been there for so many milliseconds. */
const settling = 1000;

/** After so many more it does so without the first data too. */
const patience = 10_000;

/** A longer press on the chat button is no tap, nor is one that moves it farther. */
const tapTime = 500;
const tapSlack = 8;

/** What the chat button keeps free at the edges of the screen. */
const chatMargin = 50;
const barHeight = 148;

/**
 * The bar at the bottom. It stays in both modes of the game and switches between them: at home the
 * town is open, in combat a battlefield or the idle adventure.
 */
export class FunEntranceManager extends ManagerBase<zhujiemianxiaUI> {
  private _gameBg: Image | null = null;
  private _buffInfo: object | null = null;
  private awaitsData = false;

  /** When the chat button was pressed, and where it stood. */
  private chatPress = { x: 0, y: 0, bottom: 0, time: 0 };

  constructor() {
    super(zhujiemianxiaUI, 'zhujiecaozuolan.json');
  }

  override initManager(): void {
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.start);
    this.onNotice(DisplayMasterNotice.CHANGE_STATE, this.disableMain);
    this.onCall('hideBar', ({ window, hide }) => this.hideMe(window, hide));
    this.hear(LogicCmd.INFO_GAME_SERVER_ENTERED, this.enableMainSoon);
    this.hear(ActivityCmd.UPDATE_SUB_ACT_STATE, () => this.awaitsData && this.enableMain());
    this.onCall(UINotice.MAP_CHANGE, this.checkShowCPChangeTips);
    this.onCall('shieldGone', this.checkShowCPChangeTips);
  }

  override initPanel(): void {
    const { view } = this;
    view.zOrder = -1000;
    this.place({ uiStage: BRYRender.myTips });
    this.onClick({
      btnHome: () => this.changeUI2HomeMode(true),
      btnAutoHuting: this.changeUI2CombatMode,
      btnTipEndless: () => openDoor('openBuffs'),
    });
    view.boxBossResTip.visible = false;
    view.btnTipEndless.visible = false;
    view.labBossResTip.style.align = 'center';
    this.bindDots();
    SysRef.actEntranceManager.bindCombatImage(view.imgTipStageCombat);
    timer.frameLoop(1, this, this.clearWindows);
    view.btnChat.on('down', this, this.chatPressed).on('up', this, this.chatReleased);
    view.btnChat.on('dragEnd', this, this.chatDropped);
    BRYRender.myStage.on('resize', this, this.adaptNewSize);
    this.adaptNewSize();
  }

  override mouse_click({ target }: PointerInfo): void {
    const entrance = entrances[target.name];
    if (entrance) toggle(entrance);
  }

  // ---- the two modes ----

  /** Opens a battlefield, or the idle adventure, in the place of the town. */
  changeUI2CombatMode(field?: ManagerBase, closeFloatUI = true): void {
    const { autoHuntingManager, combatChlgManager } = SysRef;
    const next = field ?? autoHuntingManager;
    if (closeFloatUI) UIStage.getInstance().closeALLFloatUI();
    SysRef.actEntranceManager.closeMe();
    combatChlgManager?.closeFields(next);
    if (next !== autoHuntingManager) autoHuntingManager?.closeMe();
    UIStage.getInstance().anywhere(() => {
      next.openMe();
      SysRef.combatInfoManager?.openMe();
    });
    SysRef.hitRwdManager?.checkHitRwd(HitRwdType.CHLG);
  }

  /** Opens the town in the place of whatever battle there is. */
  changeUI2HomeMode(closeFloatUI = false): void {
    if (closeFloatUI) UIStage.getInstance().closeALLFloatUI();
    SysRef.actEntranceManager.openMe();
    SysRef.autoHuntingManager?.closeMe();
    SysRef.combatChlgManager?.closeFields();
    SysRef.combatInfoManager?.closeMe();
    SysRef.hitRwdManager?.checkHitRwd(HitRwdType.CHLG);
  }

  // ---- for other screens ----

  /** The buffs that the endless trial offers now. */
  get buffInfo(): object | null {
    return this._buffInfo;
  }

  /** Offers a choice of buffs; without an answer one is taken after a while. */
  tipEndless(show: boolean, info: object | null = null): void {
    if (!this.view) return;
    this.view.btnTipEndless.visible = show;
    this._buffInfo = show ? info : null;
    if (show) doors.autoSelectBuff?.(info);
  }

  /** The player sees the game again. Changes of combat power do not wait for that: `CPChangeTip` shows them. */
  checkShowCPChangeTips(): void {}

  /** Tells that a boss is there again. */
  tipBossRes(data: { tpl: { name: string } }): void {
    if (!this.view) return;
    this.view.boxBossResTip.visible = true;
    this.view.labBossResTip.innerHTML = `${RTTool.cStr(data.tpl.name, textColor.goodLight)}复活了`;
  }

  // ---- handlers ----

  private start(): void {
    UIStage.getInstance().setUIShield(false);
    this.openMe();
  }

  private disableMain(): void {
    this.awaitsData = false;
    timer.clear(this, this.awaitData);
    timer.clear(this, this.enableMain);
    setInput('off');
  }

  private enableMainSoon(): void {
    waitSign.show();
    timer.once(settling, this, this.awaitData);
  }

  /**
   * Before the server has told what the player has, windows refuse to open or are empty. It answers in
   * order: with the answer to any question all of that has come.
   */
  private awaitData(): void {
    this.awaitsData = true;
    timer.once(patience, this, this.enableMain);
    this.sendRpcNotice(ActivityCmd.REQ_UPDATE_ACT_STATE, { mainid: ActivityType.WELFARE });
  }

  private enableMain(): void {
    this.awaitsData = false;
    timer.clear(this, this.enableMain);
    waitSign.hide();
    setInput('auto');
  }

  private bindDots(): void {
    const { view } = this;
    RDBinder.bindRD(view.imgTipFellow, RDType.CARD);
    RDBinder.bindRD(view.imgTipBag, RDType.BAG);
    RDBinder.bindRD(view.imgTipVip, RDType.VIP);
    RDBinder.bindRD(view.imgTipRelic, RDType.RELIC);
    RDBinder.bindRD(view.imgTipChat, RDType.CHAT, view.labMsgNum);
    RDBinder.bindRD(view.imgTipAutoHunting, RDType.STAGE);
  }

  /** The chat button floats above all screens, but windows and loading battles stand alone. */
  private clearWindows(): void {
    const hud = SysRef.combatInfoManager;
    const loads = hud?.isOpen && hud.hideWLoading;
    const windows = UIStage.getInstance();
    this.view.btnChat.visible = !loads && !windows.hasFloatUI() && !windows.isShielded;
  }

  private chatPressed(): void {
    const { width, height, btnChat } = this.view;
    this.chatPress = { x: btnChat.x, y: btnChat.y, bottom: btnChat.bottom!, time: timer.now };
    const area = {
      x: chatMargin,
      y: chatMargin,
      width: width - 2 * chatMargin,
      height: height - 2 * chatMargin - barHeight,
    };
    btnChat.adrift = true;
    drag.start(btnChat, { area });
  }

  /** From then on the button keeps its new distance from the lower edge. */
  private chatDropped(): void {
    const { btnChat } = this.view;
    btnChat.bottom = this.chatPress.bottom + this.chatPress.y - btnChat.y;
    btnChat.adrift = false;
  }

  private chatReleased(): void {
    const { btnChat } = this.view;
    const { x, bottom, time } = this.chatPress;
    drag.stop(btnChat);
    if (Math.hypot(btnChat.x - x, btnChat.bottom! - bottom) > tapSlack) return;
    btnChat.x = x;
    btnChat.bottom = bottom;
    if (timer.now - time < tapTime) toggle('chatManager');
  }

  /** What shows beside and behind all screens, in the place of the page's own picture. */
  private adaptNewSize(): void {
    this._gameBg ??= this.makeBackground();
    this._gameBg.size(BRYRender.myStage.width, BRYRender.myStage.height);
  }

  private makeBackground(): Image {
    const ground = create(Image);
    ground.once('loaded', null, () => BRYRender.myStage.screen?.hidePage());
    ground.skin = ResLoader.getFullResUrl('uiAtlasClip', 'zhujieperson', 'zhujiezuoyou.jpg');
    ground.sizeGrid = '0,0,0,0,1';
    return BRYRender.myMap.addChild(ground);
  }
}

/** The town and the bar lead to the same windows. */
function setInput(input: 'auto' | 'off'): void {
  for (const layer of [BRYRender.myMain, BRYRender.myTips]) layer.input = input;
}

/** A feature without a window counts as one that is still to come. */
function toggle(feature: keyof typeof managerList): void {
  const manager: ManagerBase | undefined = SysRef[feature];
  openManager(manager?.uiClass ? manager : null, (one) => one.openOrClose());
}
