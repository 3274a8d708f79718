import { numbered, type Point, timer } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { yingxiongbuzhenUI } from '#src/gamePlay/ui/card/yingxiongbuzhenUI';
import { openDoor } from '../../../openManager';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { bestFirst } from '../cardBase/bestFirst';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import { CardCmd } from '../cmd/CardCmd';
import { CardFormatCmd } from '../format/CardFormatCmd';
import { CardFormatType } from '../format/CardFormatType';
import { FmtSumPanel } from '../format/FmtSumPanel';
import type { FormatNumBox } from '../format/FormatNumBox';
import { CardCamp } from '../type/CardCamp';
import { type FormatUnit, LineUp, newSlots, unitsIn } from './LineUp';
import type { SavedTeams } from './SavedTeams';

/** What the window for choosing a relic must know, and whom it tells. */
export interface RelicChoice {
  man: LineUpWindow;
  fmtType: number;
  /** The present relic, 0 for none. */
  index: number;
  /** The relics of a line-up of several teams, and the types of these. */
  saveRelic?: Readonly<Record<number, number>>;
  types?: readonly number[];
}

/** A change of one line-up, which may come with scores and relics of others. */
interface FormatChange {
  infos: readonly FormatUnit[];
  /** By types. */
  formationFightScore: readonly number[];
  godweapons: readonly netData.pbFormationGodWeapon[];
}

/** Titles and skins, which make heroes stronger, come and end while the window is open. */
const powerTime = 1000;

const done = 0;

const path = (name: string) => `ui/kapai/${name}`;

/**
 * A window in which the player puts a team together: its places, the heroes to choose from, its
 * relic. As it stands it edits one of the player's line-ups. Others say whom they offer
 * (`candidates`, `getCard`), where they keep their teams (`saved`), who may join (`tapCard`), and
 * how a team is sent (`reqSave`).
 */
export class LineUpWindow extends ManagerBase<yingxiongbuzhenUI> {
  /** The team that is being edited, and its relic; 0 for none. */
  protected lineUp = new LineUp(CardFormatType.HUNT, newSlots(), () => null);
  protected _relic1 = 0;

  /** What the window was opened for. */
  protected _openType = -1;
  protected _callBack: (() => void) | null = null;

  /** The line-ups whose results are to come: until then the server may have another one than is stored. */
  private readonly saving = new Set<number>();

  /** Whom the list shows. */
  protected shown: readonly Card[] = [];

  constructor() {
    super(yingxiongbuzhenUI, 'kapai.json', false);
  }

  override initManager(): void {
    this.onCall(CardCmd.BAG_REFRESH, this.dropGone);
    this.onCall(CardCmd.CARD_REFRESH, this.showChanged);
    SendMsgTools.addOperMsgHandler(CardFormatCmd.RET_FORMAT, this.handleFormat);
  }

  // ---- line-ups as the server has them ----

  get saved(): SavedTeams {
    return SysRef.cardFormatManager.saved;
  }

  /** The heroes that stand in any line-up, by their unique ids. */
  get Teams(): readonly number[] {
    return this.saved.heroes;
  }

  getCardsOfType(fmtType: number): Card[] {
    return this.saved.cardsOf(fmtType, (id) => this.getCard(id, fmtType));
  }

  getCP(type: number): number {
    return this.saved.scoreOf(type);
  }

  getFmtByID(onlyid: number): number {
    return this.saved.typeOf(onlyid);
  }

  // ---- heroes ----

  /** Whom the list offers. */
  protected get candidates(): readonly Card[] {
    return CardTool.getCardsByCamp(CardCamp.ALL);
  }

  getCard(onlyID: number, _fmtType = -1): Card | null {
    return CardTool.getCard(onlyID);
  }

  // ---- the window ----

  /** Opens the window on a line-up; the function runs when that has been saved. */
  protected openFor(type: number, callBack: (() => void) | null): void {
    this._openType = type;
    this._callBack = callBack;
    this.openMe();
  }

  get openType(): number {
    return this._openType;
  }

  /** Closes the window unless the player edits another line-up by now. */
  closeFor(type: number): void {
    if (type === this._openType) this.closeMe();
  }

  override initPanel(): void {
    const { pTab, tabTeams, btnMutiSum, tabBelong } = this.view;
    this.place({ free: true });
    this.onClick({
      btnAuto: this.autoFormat,
      btnSave: () => this.reqSave(),
      btnRelic: () => this.openRelicPanel(),
      btnMyFmt: () => FmtSumPanel.getMe().showSum(this.view.boxMyFmt.onCamps),
    });
    pTab.visible = tabTeams.visible = btnMutiSum.visible = false;
    tabBelong.selectedIndex = 0;
    tabBelong.on('change', this, this.onBelongSelect);
  }

  override afterOpen(): void {
    this.begin();
    this.onBelongSelect();
    timer.loop(powerTime, this, this.refreshCP);
  }

  override afterClose(): void {
    timer.clear(this, this.refreshCP);
    this._openType = -1;
    this._callBack = null;
  }

  /** Whether something follows, such as a battle, when that line-up has been saved. */
  protected leadsOn(type: number): boolean {
    return type === this._openType;
  }

  get operChlgRes(): string {
    return path('tx_kszd.png');
  }

  get operSaveRes(): string {
    return path('tx_bczr.png');
  }

  protected begin(): void {
    this.onTypeSelect(this._openType);
  }

  onTypeSelect(type: number): void {
    this.edit(type);
    this.renderPanel();
  }

  /** Another camp. */
  onBelongSelect(): void {
    this.renderBag();
    this.view.listCard.scrollTo(0);
  }

  /** Shows the edited team. */
  renderPanel(): void {
    if (!this.view) return;
    const { view, lineUp } = this;
    for (const slot of lineUp.slots.keys()) this.refreshBox(slot);
    view.imgOper.skin = this.leadsOn(lineUp.type) ? this.operChlgRes : this.operSaveRes;
    view.labMyName.text = StrTools.cutSrvSuffix(MyLogicData.role?.name ?? '');
    this.refreshRelic();
    this.showTeam();
  }

  /** Lists the heroes of the camp: those with most stars, then with the highest levels. */
  renderBag(): void {
    const { tabBelong, listCard, imgNul } = this.view;
    const tab = tabBelong.selectedIndex;
    const camp = tab > 0 ? CardCamp.campArr[tab - 1] : CardCamp.ALL;
    this.shown = this.candidates
      .filter((card) => camp === CardCamp.ALL || card.Camp === camp)
      .sort(bestFirst);
    listCard.array = this.shown.map((card) => ({ card, man: this }));
    imgNul.visible = this.shown.length === 0;
  }

  refreshBox(slot: number): void {
    const unit = this.lineUp.slots[slot];
    const card = unit ? this.getCard(unit.cardonlyid, this.lineUp.type) : null;
    this.places[slot]!.dataSource = { slot, card, man: this };
  }

  get places(): FormatNumBox[] {
    return numbered(this.view, 'box');
  }

  refreshRelic(): void {
    if (!this.view) return;
    const { boxRelic, imgNulRelic } = this.view;
    const tpl = TplTable.getTbl(TplType.RELIC).findTplInfo(this._relic1);
    boxRelic.dataSource = tpl ? { tpl } : null;
    boxRelic.visible = !!tpl;
    imgNulRelic.visible = !tpl;
  }

  /** What depends on who stands in the team. */
  protected showTeam(): void {
    this.refreshCP();
    this.view.boxMyFmt.loadFmt(this.lineUp.cards.map(({ Camp }) => Camp));
    this.view.listCard.refresh();
  }

  /** The power of the edited team; developers see what the server says of the saved one. */
  refreshCP(): void {
    const power = Math.round(this.power);
    const { isDebug } = BRYRender._this.framework;
    this.view.labCP.text = isDebug
      ? `${power} //${this.getCP(this.lineUp.type)}`
      : StrTools.getShortStr(power);
  }

  protected get power(): number {
    return this.lineUp.cards.reduce((sum, { Cp }) => sum + Cp, 0);
  }

  // ---- what is edited ----

  /** The heroes of the edited team, and their signs. */
  get SaveTeams(): number[] {
    return this.lineUp.ids;
  }

  /** Takes a change of one line-up. */
  updateDataOld({ infos, formationFightScore, godweapons }: FormatChange): void {
    const type = (infos[0] ?? godweapons[0])?.belongtype;
    if (type === undefined) return;
    const relic = godweapons.find(({ belongtype }) => belongtype === type);
    this.saved.put(type, infos, relic?.godweaponindex);
    this.updateAbi({ scores: formationFightScore });
    this.tellChange();
  }

  /** Takes fight scores by types. */
  updateAbi({ scores }: { scores: readonly number[] }): void {
    for (const [type, score] of scores.entries()) this.saved.setScore(type, score);
  }

  protected tellChange(): void {
    this.call(CardCmd.FORMAT_REFRESH);
  }

  /** Begins to edit a line-up as the server has it. What it tells later leaves the edited team alone. */
  protected edit(type: number): void {
    const slots = (this.saved.slotsOf(type) ?? newSlots()).map((unit) => unit && { ...unit });
    this.lineUp = new LineUp(type, slots, (id) => this.getCard(id, type));
    this._relic1 = this.saved.relicOf(type);
  }

  protected dropGone(): void {
    this.lineUp.dropGone();
    if (!this.isOpen) return;
    this.renderPanel();
    this.renderBag();
  }

  /** The screen of a hero, which opens over the window, can make it stronger. */
  protected showChanged(_change: { onlyid: number }): void {
    if (this.isOpen) this.renderPanel();
  }

  /** The team that holds the hero. */
  holderOf({ OnlyID }: Card): LineUp | null {
    return this.lineUp.ids.includes(OnlyID) ? this.lineUp : null;
  }

  /** The kinds of the heroes in the edited team. */
  get SaveCard(): readonly number[] {
    return this.lineUp.signs;
  }

  /** Whether some version of the hero stands in the edited team. */
  hasKindOf({ Sign }: Card): boolean {
    return this.SaveCard.includes(Sign);
  }

  /** Why a hero can stand in no team now; empty when it can. */
  refusalOf({ ext, isConverting }: Card): string {
    if (isConverting) return '该英雄存在未保存的转换结果';
    return ext?.hpnow === 0 ? '英雄已阵亡' : '';
  }

  /** Those of the list who can join. */
  protected get joinable(): Card[] {
    return this.shown.filter((card) => !this.refusalOf(card));
  }

  /** A tap on a hero of the list puts it into the team, or takes it out. */
  tapCard(card: Card): void {
    const refusal = this.refusalOf(card);
    if (refusal) SendMsgTools.message(refusal);
    else if (this.holderOf(card) === this.lineUp) this.delCard(card);
    else if (this.hasKindOf(card)) SendMsgTools.message('已有同名英雄出阵');
    else this.join(card);
  }

  /** A hero of a new kind wants to join. */
  protected join(card: Card): void {
    this.addCard(card);
  }

  /** Answers whether there was a place. */
  addCard(card: Card): boolean {
    const slot = this.lineUp.add(card);
    if (slot < 0) SendMsgTools.message('上阵英雄已满');
    else this.refreshBox(slot);
    this.showTeam();
    return slot >= 0;
  }

  /** Answers whether the hero stood in the edited team. */
  delCard({ OnlyID }: Card): boolean {
    const slot = this.lineUp.remove(OnlyID);
    if (slot >= 0) this.refreshBox(slot);
    this.showTeam();
    return slot >= 0;
  }

  swapCard(src: number, dst: number): void {
    this.lineUp.swap(src, dst);
    this.refreshBox(src);
    this.refreshBox(dst);
    this.showTeam();
  }

  /** A hero was dropped at a point of the stage: on another place it stands there from now on. */
  checkPos(point: Point, src: number): void {
    const dst = this.places.findIndex((place, slot) => slot !== src && place.acceptDrop(point));
    if (dst >= 0) this.swapCard(src, dst);
  }

  /** Fills the free places with the best of the heroes that the list shows. */
  autoFormat(): void {
    this.lineUp.fill(this.joinable);
    this.renderPanel();
  }

  // ---- relics ----

  get Relic1(): number {
    return this._relic1;
  }

  set Relic1(relic: number) {
    this.setRelic(this.lineUp.type, relic);
  }

  openRelicPanel(fmtType = this.lineUp.type): void {
    openDoor('chooseRelic', { man: this, fmtType, index: this._relic1 });
  }

  /** A relic was chosen for a team, or with 0 taken off. */
  setRelic(fmtType: number, relicID: number): void {
    if (fmtType === this.lineUp.type) this._relic1 = relicID;
    this.refreshRelic();
  }

  /** The same for a relic of another team of the line-up, which counts from 1. */
  takeRelic(fmtType: number, relicID: number, _team: number): void {
    this.setRelic(fmtType, relicID);
  }

  // ---- saving ----

  /** Sends the edited line-up; one that has not changed counts as saved. */
  reqSave(): void {
    const { type, slots } = this.lineUp;
    const stored = this.saved.slotsOf(type) ?? newSlots();
    const moved = slots.some((unit, slot) => unit?.cardonlyid !== stored[slot]?.cardonlyid);
    if (!moved && !this.saving.has(type) && this._relic1 === this.saved.relicOf(type)) {
      SendMsgTools.msgByOper(CardFormatCmd.RET_FORMAT, done, { nParam1: type });
      return;
    }
    const cardids = unitsIn(slots).map(({ cardonlyid, postype }) => {
      return { cardonlyid, belongtype: type, postype };
    });
    const request = { ftype: type, cardids, godweaponindex: this._relic1, ishide: false };
    this.sendRpcNotice(CardFormatCmd.REQ_FORMAT, request);
    this.saving.add(type);
  }

  /** The result names its line-up, which another window may have sent. */
  private readonly handleFormat: OperHandler = (_cmd, ret, param) => {
    const type = Number(param?.nParam1);
    this.saving.delete(type);
    if (this.isOpen && ret === done && this.leadsOn(type)) this.formatSaved();
  };

  protected formatSaved(): void {
    this._callBack?.();
  }
}
