import { beforeDraw, type PointerInfo, timer } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { yingxiongxinxiUI } from '#src/gamePlay/ui/card/yingxiongxinxiUI';
import { doors } from '../../doors';
import { openDoor, openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { ChatType } from '../chat/ChatType';
import { FunID } from '../funcOpen/FunID';
import { EquipType } from '../item/EquipType';
import { ItemCmd } from '../item/ItemCmd';
import { ManagerBase } from '../ManagerBase';
import { CPChangeTip } from '../messageBox/CPChangeTip';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { RuneCmd } from '../Rune/RuneCmd';
import { hasBetterRune, slotsOf } from '../Rune/shared/RuneSlot';
import { Card } from './cardBase/Card';
import { CardOper } from './cardBase/CardOper';
import { CardTool } from './cardBase/CardTool';
import { currentHero } from './cardBase/currentHero';
import { HeroFigure } from './cardBase/HeroFigure';
import { CardCmd } from './cmd/CardCmd';
import { betterGear, gearSlots, piecesFor } from './equip/pieces';
import { CardAttrPanel } from './growth/CardAttrPanel';
import { CardupTip } from './growth/CardupTip';
import { HeroInfoPage } from './growth/HeroInfoPage';
import { HeroRank } from './growth/HeroRank';
import { heroTips } from './growth/HeroTips';
import { HeroVoice } from './shared/HeroVoice';
import { skillSlotsOf } from './skill/SkillSlot';
import { HeroStarPage } from './star/HeroStarPage';
import { levelsByTasks } from './star/StarTask';
import { StarTaskPanel } from './star/StarTaskPanel';
import { starRisen, UpStarSucPanel } from './star/UpStarSucPanel';
import { CardCamp } from './type/CardCamp';
import { CardJob } from './type/CardJob';

/** The pages by their tabs. */
const pages = { info: 0, star: 1, fate: 2, skill: 3 };

/** The result of a new tier. */
const tierRisen = 1;

/** Where a tap reaches the figure, within the arena. */
const body = { left: 210, right: 510, top: 70, bottom: 580 };

/** How long the other half of a change is waited for. */
const halfTime = 1000;

/** A finger that moves as far across the arena leads to the next hero. */
const swipe = 90;

/** The screen of one hero: of the player, or one that the player could get. */
export class CardPanel extends ManagerBase<yingxiongxinxiUI> {
  private _card: Card | null = null;

  /** The last selected tab other than that of the stars. */
  private _preIndex = pages.info;

  /** The combat power that is shown; 0 after another hero has come. */
  private _prevCP = 0;

  /** Where a finger came down above the pages. */
  private pressedAt: number | null = null;
  private rank!: HeroRank;
  private info!: HeroInfoPage;
  private stars!: HeroStarPage;
  private figure!: HeroFigure;
  private readonly voice = new HeroVoice(() => this._card);

  constructor() {
    super(yingxiongxinxiUI, 'yingxiong.json', false);
  }

  override initManager(): void {
    this.onCall(ItemCmd.UPDATE_BAG_ITEM, this.refreshSoon);
    this.hear(RuneCmd.CHANGE_RUNE_BAG, this.refreshSoon);
  }

  // ---- the shown hero ----

  get card(): Card | null {
    return this._card;
  }

  /** The next three are -1 without a hero. */
  get currID(): number {
    return this._card?.OnlyID ?? -1;
  }

  get star(): number {
    return this._card?.Star ?? -1;
  }

  get lev(): number {
    return this._card?.Level ?? -1;
  }

  /** The view in whose boxes the pages of other features stand. */
  get View(): yingxiongxinxiUI {
    return this.view;
  }

  openCard(card: Card): void {
    if (card !== this._card) this.forget();
    this.take(card);
    if (!this.isOpen) {
      this.openMe();
      return;
    }
    this.toTop();
    this.refresh();
    if (this.view.boxFate.visible) SysRef.fateManager?.openByOnly(card.OnlyID);
  }

  private take(card: Card): void {
    this._card = card;
    this.makeCurrent(card);
  }

  protected makeCurrent(card: Card): void {
    currentHero.card = card;
  }

  /** Shows a hero as its template describes it. */
  openID(id: number): void {
    this.openCard(new Card(CardTool.newInsData(id)));
  }

  /** One request can change many things, and is answered in many messages: all is drawn once. */
  refreshSoon(): void {
    beforeDraw.call(this, this.refreshWhole);
  }

  /** Half a change of equipment would look like a loss, and the other half like a gain. */
  private refreshWhole(): void {
    if (SysRef.cardEquipManager?.changing) timer.once(halfTime, this, this.refresh);
    else this.refresh();
  }

  /** Draws everything anew while the screen is open. */
  refresh(): void {
    timer.clear(this, this.refresh);
    if (!this.isOpen) return;
    // After a lost connection the bag has new records of the same heroes.
    const renewed = CardTool.getCard(this.currID);
    if (renewed) this.take(renewed);
    if (this._card) CardupTip.getMe().refresh(this._card);
    doors.refreshHeroSkills?.();
    if (this._card?.disposed) {
      this.closeMe();
      return;
    }
    this.renderPanel();
    this.showTabs();
    this.checkFate();
  }

  refreshLegendTip(): void {
    const { _card, view } = this;
    const waits = !!_card && !!doors.heroLegendWaits?.(_card.CardID);
    view.imTipLegend.visible = view.btnLegend.visible && waits;
  }

  // ---- the window ----

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    this.rank = new HeroRank(view);
    this.info = new HeroInfoPage(view);
    this.stars = new HeroStarPage(view);
    this.figure = new HeroFigure(view.boxModel);
    view.btnComment.visible = LoginInfo.commentURL !== '';
    RDBinder.bindRD(view.imgTipStar, RDType.CARD_STAR);
    RDBinder.bindRD(view.imgTipRune0, RDType.RUNE_0);
    RDBinder.bindRD(view.imgTipRune1, RDType.RUNE_1);
    RDBinder.bindRD(view.imgTipFate, RDType.FATE_CARD);
    RDBinder.bindRD(view.imgTipSkill, RDType.CARD_SKILL_TAB);
    this.hearResults();
    view.tabType.on('change', this, this.openPage);
    view.on('click', this, this.hideChannels);
    view.on('down', this, this.press).on('up', this, this.release);
    this.onClick({
      btnLevUp: this.reqLevUp,
      btnQuaUp: () => CardupTip.getMe().open(this._card!),
      btnAttr: () => CardAttrPanel.getMe().open({ attr: this._card!.Attrs }),
      boxCost1: () => this.info.showWays(0),
      boxCost2: () => this.info.showWays(1),
      btnUpStar: this.reqUpStar,
      btnNextStar: () => this.stars.showNext(),
      btnMaterial: () => this.stars.showWays(),
      btnPrev: () => this.turnTo(this._card?.Prev),
      btnNext: () => this.turnTo(this._card?.Next),
      btnEquip: this.reqEquip,
      btnDropAll: this.reqDropAll,
      btnLock: this.reqLock,
      btnShare: this.showChannels,
      btnShare1: () => this.share(ChatType.CS),
      btnShare2: () => this.share(ChatType.WORLD),
      btnShare3: () => this.share(ChatType.GUILD),
      btnFeature: () => openDoor('openHeroSkins', this._card!),
      btnComment: () => openDoor('openHeroComments', this._card!),
      btnLegend: () => openDoor('openHeroLegend', this._card!),
      btnFate: () => openManager(SysRef.fateManager, (one) => one.openByOnly(this.currID)),
      btnSkill: () => openDoor('openHeroSkills'),
    });
  }

  override beforeOpen(): boolean {
    return this._card !== null;
  }

  override afterOpen(): void {
    this.view.tabType.selectedIndex = pages.info;
    this.renderPanel();
    this.showTabs();
    this.checkFate();
    this.startVoice();
  }

  override afterClose(): void {
    this.forget();
    this.voice.stop();
  }

  protected startVoice(): void {
    this.voice.start();
  }

  /** What was shown last is no longer compared with what comes. */
  private forget(): void {
    this._prevCP = 0;
    this.rank?.forget();
    this.info?.forget();
  }

  // ---- drawing ----

  renderPanel(): void {
    const { _card: card, view } = this;
    if (!card) return;
    view.imgBg.skin = ResLoader.getFullResUrl('uiCommon', CardCamp.getBgRes(card.Camp));
    this.renderBase(card);
    this.stars.show(card);
    if (view.tabType.selectedIndex === pages.star) this.followStars();
    heroTips.show(card);
  }

  protected renderBase(card: Card): void {
    this.renderHead(card);
    this.figure.show(card.ModelUI);
    this.info.show(card, card.OnlyID ? levelsByTasks(card) : 0);
    this.view.boxWorn.visible = card.OnlyID !== 0;
    this.showEquips(card);
    this.showRunes(card);
    this.updateCP(card);
  }

  private showEquips(card: Card): void {
    const { boxEquip0, boxEquip1, boxEquip2, boxEquip3, boxEquip6 } = this.view;
    const better = betterGear(card);
    for (const [index, cell] of [boxEquip0, boxEquip1, boxEquip2, boxEquip3].entries()) {
      const isBetterHeld = better.some(({ equipInfo }) => equipInfo?.index === index);
      cell.dataSource = { index, equip: CardTool.getEquip(card.OnlyID, index), isBetterHeld };
    }
    const index = EquipType.JEWEL;
    const equip = CardTool.getEquip(card.OnlyID, index);
    const isBetterHeld = !equip && piecesFor(index).length > 0;
    const { worldLev } = MyLogicData.data;
    boxEquip6.visible = !!card.Tpl.canEquipJewel;
    boxEquip6.dataSource = { index, equip, isBetterHeld, star: card.Star, worldLev };
  }

  private showRunes(card: Card): void {
    const { boxEquip4, boxEquip5 } = this.view;
    const [first, second] = slotsOf(card);
    boxEquip4.dataSource = first;
    boxEquip5.dataSource = second;
    RDBinder.sendTip(this, RDType.RUNE_0, hasBetterRune(first));
    RDBinder.sendTip(this, RDType.RUNE_1, hasBetterRune(second));
  }

  private renderHead(card: Card): void {
    const { view } = this;
    const { Tpl, OnlyID } = card;
    view.imgIcon.resID = CardCamp.getFlagRes(card.Camp);
    view.labName.text = card.Name;
    view.labTitle.text = Tpl.title ? `【${Tpl.title}】` : '';
    view.imgJob.resID = CardJob.getIcon(card.job);
    view.labJob.text = Tpl.jobName;
    this.rank.show(card);
    view.btnLock.visible = view.btnShare.visible = OnlyID !== 0;
    view.btnLock.selected = !card.locked;
    view.btnLegend.visible = OnlyID === 0;
    view.btnPrev.visible = !!card.Prev;
    view.btnNext.visible = !!card.Next;
    this.refreshLegendTip();
  }

  /** A rise is shown unless another hero has come in between. */
  private updateCP({ Cp }: Card): void {
    const before = this._prevCP;
    const now = Math.round(Cp);
    const risen = before !== 0 && now > before;
    for (const box of [this.view.boxCP, this.view.boxCP1, this.view.boxCP2]) {
      if (risen) box.countTo(now);
      else box.cp = now;
    }
    this._prevCP = now;
    if (!risen) return;
    CPChangeTip.getMe().showCPChange(before, now);
    this.figure.cheer();
  }

  /** Unique skills begin with a star, and only the player's own heroes wear fortunes. */
  protected showTabs(): void {
    const { btnFate, btnSkill, tabType } = this.view;
    btnSkill.visible = !!this._card?.OnlyID && skillSlotsOf(this._card).some(({ lock }) => !lock);
    const { fateManager, funcopenManager } = SysRef;
    btnFate.visible = !!this._card?.OnlyID;
    btnFate.disabled = !fateManager || !funcopenManager.sysAvailable(FunID.FATE);
    const shown = { [pages.fate]: btnFate.visible, [pages.skill]: btnSkill.visible };
    if (shown[tabType.selectedIndex] === false) tabType.selectedIndex = pages.info;
  }

  private checkFate(): void {
    const { _card: card } = this;
    const waits = !!card?.OnlyID && !!SysRef.fateManager?.getFateTip(card);
    RDBinder.sendTip(SysRef.fateManager, RDType.FATE_CARD, waits);
  }

  // ---- tabs ----

  private openPage(): void {
    const { view, stars } = this;
    const index = view.tabType.selectedIndex;
    const refusal = index === pages.star ? stars.refusal : '';
    if (refusal) {
      SendMsgTools.message(refusal);
      view.tabType.selectedIndex = this._preIndex;
      return;
    }
    this.showPage();
    if (index !== pages.star) this._preIndex = index;
  }

  private showPage(): void {
    const { view, stars } = this;
    const index = view.tabType.selectedIndex;
    view.boxBase.visible = index === pages.info;
    view.boxStar.visible = index === pages.star && !stars.byTasks;
    view.boxTask.visible = index === pages.star && stars.byTasks;
    view.boxFate.visible = index === pages.fate;
    view.boxSkill.visible = index === pages.skill;
  }

  /** The open page of the stars has another hero, or the same one with another star. */
  private followStars(): void {
    if (this.stars.hasNext) this.showPage();
    else this.view.tabType.selectedIndex = pages.info;
  }

  // ---- the figure ----

  private press(pointer: PointerInfo): void {
    const { boxArena } = this.view;
    const inArena = pointer.localIn(boxArena).y < boxArena.height;
    this.pressedAt = inArena ? pointer.stageX : null;
  }

  /** A swipe to the left brings the next hero. */
  private release({ stageX }: PointerInfo): void {
    const way = this.pressedAt === null ? 0 : stageX - this.pressedAt;
    if (Math.abs(way) >= swipe) this.turnTo(way < 0 ? this._card?.Next : this._card?.Prev);
  }

  private turnTo(card: Card | null | undefined): void {
    if (card) this.openCard(card);
  }

  override mouse_click(pointer: PointerInfo): void {
    const { x, y } = pointer.localIn(this.view.boxArena);
    if (x <= body.left || x >= body.right || y <= body.top || y >= body.bottom) return;
    this.voice.speak();
    this.figure.stir();
  }

  // ---- requests ----

  private reqLevUp(): void {
    const heroOnlyId = this.currID;
    if (SysRef.levCrystalManager?.isAdded(heroOnlyId, true)) return;
    this.sendRpcNotice(CardCmd.REQ_UPGRADE, { heroOnlyId, bQua: false });
  }

  private reqUpStar(): void {
    UpStarSucPanel.getMe().raise({ HeroOnlyId: this.currID, ...this.stars.choice.materials });
  }

  protected hearResults(): void {
    SendMsgTools.addOperMsgHandler(CardCmd.REQ_UPGRADE, this.tierDone);
    SendMsgTools.addOperMsgHandler(CardCmd.REQ_UPSTAR, this.starDone);
  }

  private readonly tierDone: OperHandler = (_cmd, result) => {
    if (result === tierRisen) CardupTip.getMe().closeMe();
  };

  private readonly starDone: OperHandler = (_cmd, result) => {
    if (result === starRisen) StarTaskPanel.getMe().closeMe();
  };

  private reqEquip(): void {
    const card = this._card!;
    this.sendRpcNotice(CardCmd.REQ_TAKE_ALL, () => {
      return { i64EquipId: betterGear(card).map(({ i64Id }) => i64Id!), cardonlyid: card.OnlyID };
    });
  }

  private reqDropAll(): void {
    const cardonlyid = this.currID;
    for (const slot of gearSlots) {
      const itemid = CardTool.getEquip(cardonlyid, slot)?.i64ItemID;
      if (itemid) this.sendRpcNotice(CardCmd.REQ_TAKE_OFF, { itemid, cardonlyid });
    }
  }

  private reqLock(): void {
    const opttype = this._card?.locked ? CardOper.UNLOCK : CardOper.LOCK;
    this.sendRpcNotice(CardCmd.REQ_CARD_OPER, { opttype, param1: this.currID, param2: 0 });
  }

  // ---- telling others of the hero ----

  get shareVis(): boolean {
    return this.view.boxShare.visible;
  }

  set shareVis(value: boolean) {
    const { boxShare, btnShare1, btnShare2, btnShare3 } = this.view;
    boxShare.visible = value;
    if (!value) return;
    const open = (channel: number) => SysRef.chatManager.checkChannel(channel);
    btnShare1.gray = !open(ChatType.CS);
    btnShare2.gray = !open(ChatType.WORLD);
    btnShare3.gray = !open(ChatType.GUILD) || MyLogicData.guildName === '';
  }

  /** Runs before the button that shows them. */
  private hideChannels(): void {
    this.shareVis = false;
  }

  private showChannels(): void {
    this.shareVis = true;
  }

  private share(channel: number): void {
    if (channel === ChatType.GUILD && MyLogicData.guildName === '') {
      SendMsgTools.message('未加入公会');
    } else if (SysRef.chatManager.checkChannel(channel, true)) {
      const request = { opttype: CardOper.SHARE, param1: this.currID, param2: channel };
      this.sendRpcNotice(CardCmd.REQ_CARD_OPER, request);
    }
  }
}
