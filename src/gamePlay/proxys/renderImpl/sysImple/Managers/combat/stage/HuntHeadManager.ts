/*
 * Keeps the bar above the adventure in step with the server's adventure info, the map and the
 * features that push their state into it. What they send is kept in fields and drawn by small
 * render methods, which do nothing while there is no view; so data may arrive before the panel is
 * built, and initPanel draws from the fields afterwards. Map changes open the bar on the hunting
 * and chapter maps and close it on others. Taps lead to other managers or ask the server for the
 * reward for new players.
 */
import { type PointerInfo, Sprite } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { zhandou5UI } from '#src/gamePlay/ui/combat/zhandou5UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { doors } from '../../../doors';
import { openManager } from '../../../openManager';
import { SysRef } from '../../../SysRef';
import { ItemIcons } from '../../item/ItemIcons';
import { ItemTool } from '../../item/ItemTool';
import { ManagerBase } from '../../ManagerBase';
import { ActHideID } from '../../Others/ActHideID';
import { MapActType } from '../../Others/MapActType';
import { MapSwitchTool } from '../../Others/MapSwitchTool';
import { RDBinder } from '../../Others/RDBinder';
import { type RDId, RDType } from '../../Others/RDType';
import { CombatCmd } from '../CombatCmd';
import { AdventureOptType } from './AdventureOptType';
import type { StageInfo } from './AutoHuntingTpl';
import type { StageNoobRwdInfo } from './StageNoobRwdTpl';
import type { StageRwdInfo } from './StageRwdTpl';

/** What the entrance of the online rewards shows. */
interface OnlineState {
  text: string;
  /** The reward that can be taken, or the next one. */
  row: { rwd: string } | null;
  tip: boolean;
  /** All rewards have been taken. */
  over: boolean;
}

/** The ranking of the adventure. */
const stageRanking = 6;

/** Size of the icons of rewards. */
const iconSize = 74;

/** The bar at the top of the adventure: where the party hunts, and what it is rewarded with. */
export class HuntHeadManager extends ManagerBase<zhandou5UI> {
  /**
   * Null until the first UPDATE_HUNT_INFO; the reward for finished stages is not drawn before
   * that.
   */
  private _info: netData.pbAdventureInfo | null = null;
  private _stageTpl: StageInfo | null = null;

  /** The next reward for new players. */
  private _noobRwd: StageNoobRwdInfo | null = null;
  private _spStageRwd: StageRwdInfo | null = null;
  private _online: OnlineState = { text: '', row: null, tip: false, over: false };
  private _orderEnergy = 0;

  constructor() {
    super(zhandou5UI, 'zhandou.json');
  }

  override initManager(): void {
    // Bound here and not in initPanel, because mapChanged is what opens the panel: the calls have
    // to be heard before there is a view.
    this.hear(CombatCmd.UPDATE_HUNT_INFO, this.takeInfo);
    this.onCall(UINotice.MAP_CHANGE, this.mapChanged);
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ uiStage: BRYRender.myMain, fixUI: true });
    this.onClick({
      imgNoobRwdPic: this.showNoobItem,
      btnGetNoobRwd: this.reqNoobRwd,
      btnStageRank: () => openManager(SysRef.rankManager, (one) => one.openWithIndex(stageRanking)),
      btnStageRwd: () => SysRef.stageRwdManager.openMe(),
      boxStageRwd: () => SysRef.stageRwdManager.openMe(),
      boxOnline: () => openManager(SysRef.onlineManager),
      btnOrder: () => openManager(SysRef.orderManager),
      btnDailyTask: () => openManager(SysRef.dailyTaskManager),
    });
    // In a battle only the name of the stage stays.
    MapSwitchTool.bindHideInAct(view.boxHunt, ActHideID.HUNT);
    RDBinder.bindRD(view.btnStageRwd, RDType.STAGE_RWD_SHOW);
    RDBinder.bindRD(view.imgTipStageRwd, RDType.STAGE_RWD);
    RDBinder.bindRD(view.imgTipOrder, RDType.ORDER_TIP, view.labEnergy);
    RDBinder.bindRD(view.imgTipDailyTask, RDType.DAILY_TASK);
    view.labNoobRwdDesc.style = { align: 'center', color: textColor.onPaper, fontSize: 20 };
    view.imgWorldLev.visible = false;
    // The mask has to exist before renderEnergy runs below, since that draws the ring's visible
    // part into it.
    view.imgOrderTime.mask = new Sprite();
    ResGetTools.playEffect(view.btnGetNoobRwd, '10003', 'start', true);
    this.renderStage();
    this.renderLoading();
    this.renderNoobRwd();
    this.renderStageRwd();
    this.renderOnline();
    this.renderEnergy();
  }

  override afterOpen(): void {
    // The bubble of the world's level closes on taps outside this panel too, so the whole stage is
    // listened to, but only while the panel is open.
    BRYRender.myStage.on('tap', this, this.stageClicked);
  }

  override afterClose(): void {
    BRYRender.myStage.off('tap', this, this.stageClicked);
  }

  // ---- what other features show here ----

  /** The next reward for finished stages; none when all have been taken. */
  set spStageRwd(value: StageRwdInfo | null) {
    this._spStageRwd = value;
    this.renderStageRwd();
  }

  /** The online rewards tell what can be taken, or how long that takes. */
  setState4Rwd(text: string, row: OnlineState['row'], tip = false, over = false): void {
    // The state is replaced as a whole: a call without tip and over resets both to false, and the
    // entrance shows again.
    this._online = { text, row, tip, over };
    this.renderOnline();
  }

  /** The energy for deliveries, from 0 to 1. */
  set OrderEnergy(value: number) {
    this._orderEnergy = value;
    this.renderEnergy();
  }

  funcVis(type: RDId, show: boolean): void {
    RDBinder.sendTip(this, type, show);
  }

  // ---- handlers ----

  private mapChanged(): void {
    const { mapActID } = MapSwitchTool;
    // The name depends on the map as well as on the info, so it is drawn again even when the panel
    // is already open.
    this.renderStage();
    if (mapActID === MapActType.AUTO_HUNT || mapActID === MapActType.CHAPTER) this.openMe();
    else this.closeMe();
  }

  private takeInfo(info: netData.pbAdventureInfo): void {
    this._info = info;
    this._stageTpl = TplTable.getTbl(TplType.AUTO_HUTING).getTplInfo(info.curroundindex);
    const rows = TplTable.getTbl(TplType.STAGE_NOOB_RWD).getTplUnits();
    // The count of rewards already taken is the index of the next row: after two, rows[2] is the
    // third reward. This relies on rewards being taken in the order of the table. Past the last
    // row it is null, which hides the box.
    this._noobRwd = rows[info.newplayerprize.length] ?? null;
    // The tip is sent whether or not the panel is built, and only after _noobRwd is set, because
    // the getter reads it.
    RDBinder.sendTip(TplType.STAGE_NOOB_RWD, RDType.STAGE, this.isNoobRwdReached);
    this.renderStage();
    this.renderNoobRwd();
    this.renderStageRwd();
  }

  private get isNoobRwdReached(): boolean {
    // Before any info has come, no stage counts as finished.
    const finished = this._info?.finishedroundindex ?? 0;
    // Reaching the stage exactly is enough: a reward for stage 10 is open with 10 finished.
    return this._noobRwd !== null && finished >= this._noobRwd.reqStage;
  }

  private reqNoobRwd(): void {
    const opttype = AdventureOptType.NEW_PLAYER_PRIZE;
    // The button is visible only once the stage is reached, so just the case of no reward left is
    // caught here.
    if (!this._noobRwd) return;
    this.sendRpcNotice(CombatCmd.REQ_CHLG_OPER, { opttype, param: this._noobRwd.id });
  }

  private showNoobItem(): void {
    if (this._noobRwd) doors.showItemTip?.(ItemTool.splitAsItem(this._noobRwd.rwd));
  }

  /** A tap anywhere else closes the bubble of the world's level. */
  private stageClicked({ chain }: PointerInfo): void {
    const { btnLevWorld, imgWorldLev, labWorldLev } = this.view;
    // A tap on the button itself toggles the bubble: it opens when hidden and closes when shown.
    imgWorldLev.visible = chain.includes(btnLevWorld) && !imgWorldLev.visible;
    labWorldLev.text = `世界等级 ${MyLogicData.data.worldLev}`;
  }

  // ---- the view ----

  /** Over a battle stands its own stage: the server may have told the next one already. */
  private renderStage(): void {
    if (!this.view) return;
    // Outside a chapter battle, or before the field has a last battle, this is false or undefined;
    // the list below is then empty and the name falls back to the stage from the server.
    const insID = MapSwitchTool.isInAct(MapActType.CHAPTER) && SysRef.stageField.last?.row.id;
    // Looks for the hunting stage whose boss battle has this id, and takes the first match.
    const [fought] = insID ? TplTable.getTbl(TplType.AUTO_HUTING).getTplUnits({ insID }) : [];
    this.view.labStageName.text = (fought ?? this._stageTpl)?.insName;
  }

  /** The picture of a battle that is being loaded stands alone. */
  renderLoading(): void {
    if (this.view) this.view.imgMap.visible = !SysRef.combatInfoManager.hideWLoading;
  }

  private renderNoobRwd(): void {
    if (!this.view) return;
    const { boxStageNoobRwd, imgNoobRwdPic, imgNoobRwdTitle, labNoobRwdDesc } = this.view;
    const { prgNoobRwd, labNoobRwdReq, btnGetNoobRwd } = this.view;
    const row = this._noobRwd;
    boxStageNoobRwd.visible = row !== null;
    if (!row) return;
    // The info is surely there, because _noobRwd is set only in takeInfo, right after _info.
    const finished = this._info!.finishedroundindex;
    const reached = this.isNoobRwdReached;
    imgNoobRwdPic.resID = row.rwdPic;
    imgNoobRwdTitle.resID = row.rwdTitlePic;
    // A title picture of '0' in the table means that the reward has none.
    imgNoobRwdTitle.visible = row.rwdTitlePic !== '0';
    labNoobRwdDesc.innerHTML = StrTools.formatHTML(row.rwdDesc, textColor.onPaper, 20);
    labNoobRwdReq.text = `${finished}/${row.reqStage}`;
    // A share of the way: 5 of 20 stages give 0.25. It goes above 1 when more stages are finished
    // than required.
    prgNoobRwd.value = finished / row.reqStage;
    // Button and description take turns: one shows when the reward can be taken, the other until
    // then.
    btnGetNoobRwd.visible = reached;
    labNoobRwdDesc.visible = !reached;
  }

  private renderStageRwd(): void {
    const row = this._spStageRwd;
    // The reward may be set before the info has come; takeInfo then draws it, as the stages left
    // cannot be counted earlier.
    if (!this.view || !this._info) return;
    this.view.boxStageRwd.visible = row !== null;
    if (!row) return;
    // Only the first item of the reward is shown, even if there are more.
    const [item] = ItemTool.splitAsItems(row.rwdInfo);
    // With 30 required and 27 finished, 3 are left; at 0 or below the text says that the reward
    // can be taken.
    const left = row.reqStage - this._info.finishedroundindex;
    if (item) this.showIcon(this.view.imgStageRwdBg, item.dwBaseId, item.dwCount);
    this.view.labStageRwdReq.innerHTML =
      left > 0 ? `${RTTool.cStr(left, textColor.goodLight)}关后领取` : '有奖励可领取';
  }

  private renderOnline(): void {
    if (!this.view) return;
    const { boxOnline, imgIcon, labState, imgTipRwd } = this.view;
    const { text, row, tip, over } = this._online;
    const item = row && ItemTool.splitAsItem(row.rwd);
    // Without a row the icon of the last reward stays as it was.
    if (item) this.showIcon(imgIcon, item.dwBaseId, item.dwCount);
    labState.text = text;
    imgTipRwd.visible = tip;
    boxOnline.visible = !over;
  }

  private showIcon(ctn: Sprite, item: number, count: number | undefined): void {
    const icon = ItemIcons.fillIcon2CtnCheck(ctn, item, count, iconSize, iconSize);
    // The icon takes no input of its own; the clicks are bound to the boxes of the entrances.
    if (icon) icon.input = 'off';
  }

  /** Shows as much of the ring as there is energy, clockwise from the top. */
  private renderEnergy(): void {
    if (!this.view) return;
    const { imgOrderTime } = this.view;
    const { width, height } = imgOrderTime;
    const { drawing } = imgOrderTime.mask!;
    // Without clearing, a sector drawn earlier would stay, and the ring could not shrink when
    // energy is spent.
    drawing.clear();
    // Angles start at -90, the top: an energy of 0.25 draws from -90 to 0, a quarter, and 1 draws
    // from -90 to 270, the full circle. The colour only gives the mask its shape.
    drawing.sector(
      width / 2,
      height / 2,
      width / 2,
      -90,
      this._orderEnergy * 360 - 90,
      HTMLColor.NORMAL_BLACK,
    );
  }
}
