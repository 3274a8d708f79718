/*
 * Shows the player's own card and keeps the settings for other screens. A settings message from
 * the server goes through takeConfig, which stores it, switches the sound and, on the first
 * message or a new look, updates the role's feature and announces it. Changes go the other way:
 * they are only sent, and the stored state follows when the server's message comes back. The
 * switches and the city on the open window are a draft, sent on closing if it differs from what is
 * stored.
 */
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { gerenxinxiUI } from '#src/gamePlay/ui/Seting/gerenxinxiUI';
import { PfApi } from '#src/pf/PfApi';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { FriendCmd } from '../friend/FriendCmd';
import { ManagerBase } from '../ManagerBase';
import { ClipBoard } from '../Others/ClipBoard';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { AreaPicker } from './AreaPicker';
import { RenamePanel } from './RenamePanel';
import { openRoleDoors } from './roleDoors';
import { SetingCmd } from './SetingCmd';

type Config = netData.stCretUserConfig;
type Look = 'headId' | 'bodyId' | 'headframeid';

/** Switches of the settings word. */
const effects = 4;
/**
 * Positions count from 0, so bits 4, 5 and 6 are worth 16, 32 and 64: a word of 112 has all three
 * on, and 80 lacks the music.
 */
const music = 5;
const melting = 6;

/** Stands for a word of 0: all switches are off. */
const allOff = 1;

/** The player's own card, and the settings that the server keeps. */
export class RoleInfoManager extends ManagerBase<gerenxinxiUI> {
  /** The settings word. */
  CfgBit = allOff;

  /**
   * Null until the first settings message; border and area read as 0 until then.
   */
  private config: Config | null = null;
  private duels = { mywintime: 0, mylosetime: 0 };
  /**
   * Made together with the view, so the draft can be read or shown only once the window has been
   * built.
   */
  private areas: AreaPicker | null = null;

  constructor() {
    super(gerenxinxiUI, 'pk.json');
  }

  override initManager(): void {
    openRoleDoors();
    this.hear(SetingCmd.MSG_CFG, this.takeConfig);
    this.hear(FriendCmd.MSG_FIGHT, this.takeDuels);
    this.onCall(UINotice.UPDATE_PALYER_NAME, this.showName);
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, this.refresh);
    this.onCall(UINotice.VIP_LEV_CHANGE, this.refresh);
    // It hears of new names.
    RenamePanel.getMe();
  }

  // ---- for other screens ----

  get borderID(): number {
    return this.config?.headframeid ?? 0;
  }

  /** Where the player lives, 0 for nowhere. */
  get AreaID(): number {
    return this.config?.dwTalkConfig ?? 0;
  }

  get EffOn(): boolean {
    return BitTools.getBit(this.CfgBit, effects) === 1;
  }

  get MusicOn(): boolean {
    return BitTools.getBit(this.CfgBit, music) === 1;
  }

  get AutoMelt(): boolean {
    return BitTools.getBit(this.CfgBit, melting) === 1;
  }

  /**
   * Only asks the server. The getter gives the old value until the new settings have come back.
   */
  set AutoMelt(value: boolean) {
    this.sendSwitches((word) => BitTools.setBit(word, melting, value));
  }

  /** Wears another portrait, figure or border. */
  changeSetting(key: Look, value: number): void {
    // A function, because a request may have to wait for an earlier one. It copies the settings as
    // they are when it runs: a figure chosen while a new portrait is under way then carries the
    // new portrait along, not the old one. Before the first settings there is nothing to copy, and
    // it yields null.
    const change = () => this.config && { ...this.config, [key]: value };
    this.sendRpcNotice(SetingCmd.REQ_CHANGE_CFG, change);
  }

  // ---- what the server tells ----

  private takeConfig(config: Config): void {
    const old = this.config;
    // Must be asked before the new settings are stored, since the draft is compared with the
    // stored word and area. Asked later, any news from the server would look like a choice of the
    // player.
    const untouched = this.isOpen && !this.chosen.changed;
    this.config = config;
    // A word of 0 becomes 1, in which bits 4 to 6 are clear, so effects, music and melting all
    // read as off.
    this.CfgBit = config.dwUserConfig || allOff;
    SysRef.soundCtrl.enableBGM = this.MusicOn;
    SysRef.soundCtrl.enableSE = this.EffOn;
    const looks: Look[] = ['headId', 'bodyId', 'headframeid'];
    // The first message is no change, as there is nothing to compare it with: the look is put on,
    // but the player is not told of a success.
    const changed = !!old && looks.some((key) => old[key] !== config[key]);
    if (changed && this.view) SendMsgTools.message('更换成功');
    if (changed || !old) this.wear(config);
    if (!this.isOpen) return;
    // What the player is about to choose stays.
    if (!old || untouched) this.showSettings();
    this.render();
  }

  /**
   * The notice goes out even when the role has no feature to update yet.
   */
  private wear({ headId, bodyId }: Config): void {
    const { feature } = MyLogicData.role;
    if (feature) Object.assign(feature, { head: headId, model: bodyId });
    this.call(UINotice.AVATAR_FEATURE_CHANGE, {});
  }

  /**
   * Kept while the window is closed, too; the next opening draws it.
   */
  private takeDuels(duels: netData.pbPlayerFightTime): void {
    this.duels = duels;
    if (this.isOpen) this.showDuels();
  }

  // ---- the window ----

  override initPanel(): void {
    const { view } = this;
    this.areas = new AreaPicker(view);
    RDBinder.bindRD(view.imgTipHead, RDType.ROLE_FEATURE);
    const figure = FeatureTool.getMyUIModel();
    if (figure) view.boxModel.addChild(figure);
    const chooseLook = () => openManager(SysRef.headSetManager);
    this.onClick({
      imgIcon: chooseLook,
      btnChange: chooseLook,
      btnRename: () => RenamePanel.getMe().openMe(),
      btnCopy: () => void ClipBoard.getMe().copy(String(MyLogicData.data.OnlyId)),
      btnSet: () => PfApi.getMe().reloadGame(),
    });
  }

  override afterOpen(): void {
    this.showSettings();
    this.render();
  }

  /** What was switched and chosen counts from now on. */
  override afterClose(): void {
    const { change, area, changed } = this.chosen;
    if (changed) this.sendSwitches(change, area);
  }

  /** The settings as they stand on the card. */
  private get chosen() {
    const effectsOn = this.view.checkEffect.selected;
    const musicOn = this.view.checkMusic.selected;
    // Without a chosen city the picker gives 0, and the stored area stands in, so an empty choice
    // does not count as a change.
    const area = this.areas!.chosen || this.AreaID;
    // Works on the word it is given and sets two bits only. From 112 with the music switched off
    // it makes 80, and melting stays on.
    const change = (word: number) =>
      BitTools.setBit(BitTools.setBit(word, effects, effectsOn), music, musicOn);
    return { change, area, changed: change(this.CfgBit) !== this.CfgBit || area !== this.AreaID };
  }

  /** The server keeps what is left out. */
  private sendSwitches(change: (word: number) => number, area = this.AreaID): void {
    // The zeros leave portrait, figure and border as they are. The area is sent along each time,
    // the stored one unless another is passed.
    const rest = { dwTalkConfig: area, headId: 0, bodyId: 0, headframeid: 0 };
    this.sendRpcNotice(SetingCmd.REQ_CHANGE_CFG, () => {
      return { dwUserConfig: change(this.CfgBit), ...rest };
    });
  }

  private showSettings(): void {
    const { checkEffect, checkMusic } = this.view;
    checkEffect.selected = this.EffOn;
    checkMusic.selected = this.MusicOn;
    this.areas!.show(this.AreaID);
  }

  private refresh(): void {
    if (this.isOpen) this.render();
  }

  private render(): void {
    const { view } = this;
    view.imgIcon.resID = SexType.getMyIcon();
    FeatureTool.setCosPortBorder(view.imgPortBorder, 0, 0, true);
    view.labID.text = String(MyLogicData.data.OnlyId);
    view.labLev.text = MyLogicData.getLevel();
    // Only the first VIP in the text is shortened: SVIP2 would become SV2.
    view.labVIPLev.text = StrTools.getVIPStr(MyLogicData.VipLev).replace('VIP', 'V');
    view.labGuild.text = MyLogicData.guildName || '暂无';
    // Missing arena data give -1 and show as 暂无, while 0 still counts as a rank.
    const rank = SysRef.arenaManager?.arenaInfo?.rankindex ?? -1;
    view.labArenaRank.text = rank >= 0 ? rank : '暂无';
    view.labSrv.text = LoginInfo.SrvName;
    this.showName();
    this.showDuels();
  }

  /**
   * Checks for the view itself, because a new name can arrive before this window was ever built.
   */
  private showName(): void {
    if (this.view) this.view.labName.text = StrTools.cutSrvSuffix(LoginInfo.loginRole);
  }

  private showDuels(): void {
    this.view.labWin.text = `${this.duels.mywintime}胜`;
    this.view.labLose.text = `${this.duels.mylosetime}负`;
  }
}
