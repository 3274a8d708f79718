import type { PointerInfo } from '#engine';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { vedioUI } from '#src/gamePlay/ui/video/vedioUI';
import { SysRef } from '../../SysRef';
import type { CombatRecord } from '../combat/record/CombatRecord';
import { showStatistics } from '../combat/shared/showStatistics';
import { waysBack } from '../combat/shared/waysBack';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { FightType } from './FightType';
import { passes } from './filterVideos';
import { MyCollectPanel } from './MyCollectPanel';
import { OperType } from './OperType';
import { ShareMenu } from './ShareMenu';
import type { Video } from './Video';
import { VideoCmd } from './VideoCmd';
import { VideoOperType } from './VideoOperType';
import { VideoStore } from './VideoStore';
import { type VideoInfo, VideoTpl } from './VideoTpl';

type Briefing = netData.pbFightBriefing;

const collection = -2;

const filterHeight = 53;
const filterMargin = 12;

/** The hall of battle videos, through which every kept battle is fetched and played. */
export class VideoManager extends ManagerBase<vedioUI> {
  private readonly store = new VideoStore();
  private menu!: ShareMenu;
  private likesUsed = 0;

  /** What happens with the battles that were asked for, by their numbers: an `OperType`. */
  private readonly pending = new Map<string, number>();

  constructor() {
    super(vedioUI, 'vedio.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.VIDEO, VideoTpl);
    this.hear(VideoCmd.MSG_VIDEO, this.takeList);
    this.hear(VideoCmd.RET_REPLAY, this.takeRecord);
    this.hear(VideoCmd.RET_OPER, this.takeResult);
    this.hear(VideoCmd.MSG_LIKE, ({ recordindexs }) => this.takeLiked(recordindexs));
    this.hear(LogicCmd.DAY_PASSED, () => this.takeLiked([]));
    this.onCall(UINotice.VIDEO_LIKE, ({ finalValue }) => this.takeLikesUsed(finalValue));
    waysBack.set(OperType.VIDEO, () => this.openMe());
  }

  // ---- watching ----

  /** Fetches a battle; `type` is a `FightType`, and the `OperType` says what then happens. */
  replay(type: number, index: netData.Id, operType: number): void {
    this.pending.set(String(index), operType);
    this.request(VideoOperType.REQ_REPLAY, type, index);
  }

  /** Of a second tap on the same battle only the first answer counts. */
  private takeRecord({ recordindex, errcode, fightrecord }: netData.pbFightRecordReplay): void {
    const kind = this.pending.get(String(recordindex));
    this.pending.delete(String(recordindex));
    if (errcode !== 0 || !fightrecord || kind === undefined) return;
    if (UIStage.getInstance().hasGoneOn) return;
    if (kind === OperType.STATUS) {
      showStatistics(fightrecord);
      return;
    }
    if (kind === OperType.VIDEO) {
      this.store.raise(recordindex, 'replaycount');
      this.show();
    }
    this.play(fightrecord, kind);
  }

  /** The arena leads back to its own list of fights. */
  private play(record: CombatRecord, kind: number): void {
    const { combatChlgManager } = SysRef;
    if (kind === OperType.ARENA) combatChlgManager.handleChlgCombat(record, true);
    else combatChlgManager.handleChlgCombat(record, false, kind);
  }

  /** A battle of that `OperType` has been watched: the player comes back to where it was chosen. */
  handleVideo(kind: number): void {
    SysRef.funEntranceManager.changeUI2HomeMode(true);
    waysBack.get(kind)?.();
  }

  // ---- what can be done with a video ----

  canLike(tip = true): boolean {
    const can = this.likesUsed < constantOf(296);
    if (!can && tip) SendMsgTools.message('没有点赞次数');
    return can;
  }

  get canCollect(): boolean {
    const can = this.store.collection.length < constantOf(295);
    if (!can) SendMsgTools.message('收藏上限');
    return can;
  }

  hasLike(index: netData.Id): boolean {
    return this.store.hasLike(index);
  }

  hasCollect(index: netData.Id): boolean {
    return this.store.hasCollect(index);
  }

  like({ resulttype, fightindex }: Briefing): void {
    if (this.canLike()) this.request(VideoOperType.REQ_LIKE, resulttype, fightindex);
  }

  /** Or gives it up, when the player has it. */
  collect({ resulttype, fightindex }: Briefing): void {
    if (this.hasCollect(fightindex)) {
      this.request(VideoOperType.REQ_CANCEL, resulttype, fightindex);
    } else if (this.canCollect) {
      this.request(VideoOperType.REQ_COLLECT, resulttype, fightindex);
    }
  }

  private request(opttype: number, fightresulttype: number, recordindex: netData.Id = 0): void {
    const nothing = { playeronlyid: 0, chattype: 0, strvsinfo: '' };
    const request = { ...nothing, opttype, fightresulttype, recordindex };
    this.sendRpcNotice(VideoCmd.REQ_OPER, request);
  }

  private takeResult({ opttype, errcode, recordindex }: netData.pbFightRecordOptRet): void {
    const { store } = this;
    if (errcode !== 0) {
      if (opttype === VideoOperType.REQ_REPLAY) this.pending.delete(String(recordindex));
      SendMsgTools.msgByOper(VideoCmd.RET_OPER, errcode);
      return;
    }
    if (opttype === VideoOperType.REQ_SHARE) store.raise(recordindex, 'sharecount');
    if (opttype === VideoOperType.REQ_LIKE) store.raise(recordindex, 'thumbupcount');
    if (opttype === VideoOperType.REQ_COLLECT) {
      store.collect(recordindex);
      SendMsgTools.message('收藏成功');
    }
    if (opttype === VideoOperType.REQ_CANCEL) {
      store.drop(recordindex);
      SendMsgTools.message('取消收藏成功');
    }
    this.show();
  }

  private takeLiked(ids: readonly netData.Id[]): void {
    this.store.takeLiked(ids);
    this.show();
  }

  private takeLikesUsed(used: number): void {
    this.likesUsed = used;
    if (this.view) this.view.labLike.text = this.likesText;
    this.checkTip();
  }

  protected override checkTip(): void {
    const open = SysRef.funcopenManager.sysAvailable(FunID.VIDEO);
    RDBinder.sendTip(this, RDType.VIDEO, open && this.canLike(false));
  }

  // ---- the hall ----

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.VIDEO);
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ noTween: true });
    this.menu = new ShareMenu(view);
    this.onClick({
      btnChoose: this.showFilters,
      btnCollect: () => MyCollectPanel.getMe().showMe(this.store.collection),
    });
    view.labLike.text = this.likesText;
    view.listType.array = this.tabs.map(({ desc }) => ({ selectBtn: desc }));
    view.listType.selectedIndex = 0;
    view.listType.on('change', this, this.changeTab);
    view.listCon.on('change', this, this.changeFilter);
  }

  override afterOpen(): void {
    this.changeTab();
  }

  override mouse_click({ target }: PointerInfo): void {
    if (!target.isIn(this.view.imgProvince)) this.view.imgProvince.visible = false;
  }

  private get likesText(): string {
    return `${this.likesUsed}/${constantOf(296)}`;
  }

  private get tabs(): VideoInfo[] {
    return TplTable.getTbl(TplType.VIDEO).getTplUnits();
  }

  private get tab(): VideoInfo {
    return this.tabs[this.view.listType.selectedIndex]!;
  }

  private get filter(): string {
    return this.tab.con[this.view.listCon.selectedIndex] ?? '0';
  }

  private changeTab(): void {
    const { listCon, imgProvince } = this.view;
    const { con, type } = this.tab;
    this.menu.close();
    listCon.array = con.map((filter) => ({ labFilter: VideoOperType.getDesc(type, filter, true) }));
    listCon.selectedIndex = 0;
    imgProvince.height = con.length * filterHeight + filterMargin;
    this.changeFilter();
    this.request(VideoOperType.REQ_INFO, type);
  }

  private showFilters(): void {
    this.view.imgProvince.visible = true;
  }

  private changeFilter(): void {
    const { labCon, imgProvince } = this.view;
    labCon.text = VideoOperType.getDesc(this.tab.type, this.filter, true);
    imgProvince.visible = false;
    this.show();
  }

  private takeList({ fightresulttype: kind, infos }: netData.pbGetFightBriefingCache): void {
    if (kind === collection) this.store.takeCollection(infos);
    else this.store.takeHall(kind, infos);
    this.show();
  }

  /** Shows the list of the selected tab; one that was asked for before comes too late. */
  private show(): void {
    const { store } = this;
    MyCollectPanel.getMe().refresh(store.collection);
    if (!this.isOpen) return;
    const { listVideo, imgNothing } = this.view;
    const { type } = this.tab;
    const videos = store.kind === type ? store.hall : [];
    const shown = videos.filter((info) => passes(info, this.filter));
    listVideo.array = shown.map((info) => this.videoOf(info, this.menu));
    imgNothing.visible = store.kind === type && shown.length === 0;
  }

  /** The likes that are left are best spent on the hot list. */
  videoOf(info: Briefing, menu: ShareMenu): Video {
    const liked = this.hasLike(info.fightindex);
    return {
      info,
      liked,
      collected: this.hasCollect(info.fightindex),
      tip: this.store.kind === FightType.HOT && !liked && this.canLike(false),
      share: (button) => menu.open(info, button),
    };
  }
}
