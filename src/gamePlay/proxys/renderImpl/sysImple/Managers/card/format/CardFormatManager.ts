import { type Point, timer } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { yingxiongbuzhenUI } from '#src/gamePlay/ui/card/yingxiongbuzhenUI';
import { openDoor } from '../../../openManager';
import { CombatCmd } from '../../combat/CombatCmd';
import { AdventureOptType } from '../../combat/stage/AdventureOptType';
import { MessageBox } from '../../messageBox/MessageBox';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import { CardCmd } from '../cmd/CardCmd';
import { CardCamp } from '../type/CardCamp';
import { CardFormatCmd } from './CardFormatCmd';
import { CardFormatType } from './CardFormatType';
import { FmtSumPanel } from './FmtSumPanel';
import type { FormatNumBox } from './FormatNumBox';
import { LineUp, newSlots, type Slots, unitsIn } from './LineUp';
import { MultiFmtSumPanel } from './MultiFmtSumPanel';
import { RingTeams, ringFormats } from './RingTeams';
import { SavedFormats } from './SavedFormats';

/** What the window for choosing a relic must know, and whom it tells. */
export interface RelicChoice {
  man: CardFormatManager;
  fmtType: number;
  /** The present relic, 0 for none. */
  index: number;
  /** The relics of a line-up of several teams, and the types of these. */
  saveRelic?: Readonly<Record<number, number>>;
  types?: readonly number[];
}

/** The types that have a tab, in the order of the tabs. */
const tabTypes = [
  CardFormatType.HUNT,
  CardFormatType.ARENA,
  CardFormatType.CHAPION,
  CardFormatType.LADDER,
  CardFormatType.CSARENA_DEF,
  CardFormatType.KINGS_ROAD,
];

/** Titles and skins, which make heroes stronger, come and end while the window is open. */
const powerTime = 1000;

const done = 0;
const sameAsBefore = 1;

const path = (name: string) => `ui/kapai/${name}`;

/**
 * The window in which line-ups are put together. The one of the registry is that which all features
 * read; others have heroes and rules of their own.
 */
export class CardFormatManager extends SavedFormats {
  /** Those of three teams, as they are being edited. */
  private readonly rings = ringFormats.map(
    ({ type, fmts }) => new RingTeams(type, fmts, (id, fmt) => this.getCard(id, fmt)),
  );

  /** The team that is being edited, and its relic; 0 for none. */
  protected lineUp = new LineUp(CardFormatType.HUNT, newSlots(), () => null);
  protected _relic1 = 0;

  /** Whom the list shows instead of the player's heroes. */
  protected _candiArr: readonly Card[] = [];
  private shown: readonly Card[] = [];

  /** What the window was opened for. */
  protected _openType = -1;
  protected _callBack: (() => void) | null = null;
  protected _isChlg = false;
  /** What some subclasses are opened with. */
  protected _fightArr: readonly unknown[] = [];
  protected _relicData: object = {};

  constructor() {
    super(yingxiongbuzhenUI, 'yingxiongbuzhen', 'kapai.json', false);
  }

  override initManager(): void {
    super.initManager();
    this.onCall(CardCmd.BAG_REFRESH, this.dropGone);
    this.onCall(CardCmd.CARD_REFRESH, this.showChanged);
    SendMsgTools.addOperMsgHandler(CardFormatCmd.RET_FORMAT, this.handleFormat);
    SendMsgTools.addOperMsgHandler(CardFormatCmd.RET_MULTI, this.handleFormatMul);
  }

  // ---- the window ----

  /**
   * Opens the window on a line-up; the function runs when that has been saved. A challenge without a
   * function is that of the adventure's boss.
   */
  openID(
    type = -1,
    fun: (() => void) | null = null,
    data: readonly [fightArr: readonly unknown[], relicData: object] | null = null,
    isChlg = false,
  ): void {
    this._openType = type;
    this._callBack = fun;
    [this._fightArr, this._relicData] = data ?? [[], {}];
    this._isChlg = isChlg;
    this.openMe();
  }

  override initPanel(): void {
    const { tabType, tabTeams, tabBelong } = this.view;
    this.place({ free: true });
    this.onClick({
      btnClose: this.closeMe,
      btnAuto: this.autoFormat,
      btnSave: () => (this.isMulti ? this.reqMultiSave() : this.reqSave()),
      btnRelic: () => this.openRelicPanel(),
      btnMyFmt: () => FmtSumPanel.getMe().showSum(this.view.boxMyFmt.onCamps),
      btnMutiSum: this.renderMulti,
    });
    tabBelong.selectedIndex = 0;
    tabBelong.on('change', this, this.onBelongSelect);
    tabType.on('change', this, () => this.onTypeSelect(tabTypes[tabType.selectedIndex]!));
    tabTeams.on('change', this, () => this.onTeamSelect(tabTeams.selectedIndex));
  }

  override afterOpen(): void {
    const { pTab, tabType, imgOper } = this.view;
    const type = this._openType < 0 ? CardFormatType.HUNT : this._openType;
    const index = tabTypes.indexOf(type);
    pTab.visible = index >= 0;
    imgOper.skin = this._isChlg ? this.operChlgRes : this.operSaveRes;
    if (index < 0 || tabType.selectedIndex === index) this.onTypeSelect(type);
    else tabType.selectedIndex = index;
    this.onBelongSelect();
    timer.loop(powerTime, this, this.refreshCP);
  }

  override afterClose(): void {
    timer.clear(this, this.refreshCP);
    this._openType = -1;
    this._callBack = null;
    this._isChlg = false;
  }

  get openType(): number {
    return this._openType;
  }

  /** What stands on the button that saves. */
  get operChlgRes(): string {
    return path('tx_kszd.png');
  }

  get operSaveRes(): string {
    return path('tx_bczr.png');
  }

  onTypeSelect(type: number): void {
    const ring = this.ringOf(type);
    const { tabTeams, btnMutiSum } = this.view;
    tabTeams.visible = btnMutiSum.visible = !!ring;
    this.edit(type);
    tabTeams.selectedIndex = ring ? ring.fmts.indexOf(type) : -1;
    this.renderPanel();
  }

  /** Another team of the same line-up. */
  onTeamSelect(index: number): void {
    const type = this.isMulti?.fmts[index];
    if (type === undefined) return;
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
    view.labMyName.text = StrTools.cutSrvSuffix(MyLogicData.role?.name ?? '');
    this.refreshRelic();
    this.showTeam();
  }

  /** Lists the heroes of the camp: those with most stars, then with the highest levels. */
  renderBag(): void {
    const { tabBelong, listCard, imgNul } = this.view;
    const tab = tabBelong.selectedIndex;
    const camp = tab > 0 ? CardCamp.campArr[tab - 1] : CardCamp.ALL;
    const cards =
      this._candiArr.length > 0 ? this._candiArr : CardTool.getCardsByCamp(CardCamp.ALL);
    this.shown = cards
      .filter((card) => camp === CardCamp.ALL || card.Camp === camp)
      .sort((a, b) => b.Star - a.Star || b.Level - a.Level || b.CardID - a.CardID);
    listCard.array = this.shown.map((card) => ({ card, man: this }));
    imgNul.visible = this.shown.length === 0;
  }

  refreshBox(slot: number): void {
    const unit = this.lineUp.slots[slot];
    const card = unit ? this.getCard(unit.cardonlyid, this.lineUp.type) : null;
    this.places[slot]!.dataSource = { slot, card, man: this };
  }

  get places(): FormatNumBox[] {
    const { box1, box2, box3, box4, box5, box6 } = this.view;
    return [box1, box2, box3, box4, box5, box6];
  }

  refreshRelic(): void {
    const { boxRelic, imgNulRelic } = this.view;
    const tpl = TplTable.getTbl(TplType.RELIC).findTplInfo(this._relic1);
    boxRelic.dataSource = tpl ? { tpl } : null;
    boxRelic.visible = !!tpl;
    imgNulRelic.visible = !tpl;
  }

  /** What depends on who stands in the team. */
  private showTeam(): void {
    this.refreshCP();
    this.view.boxMyFmt.loadFmt(this.lineUp.cards.map(({ Camp }) => Camp));
    this.view.listCard.refresh();
  }

  /** The power of the edited team; developers see what the server says of the saved one. */
  refreshCP(): void {
    const { cards, type } = this.lineUp;
    const power = Math.round(cards.reduce((sum, { Cp }) => sum + Cp, 0));
    const { isDebug } = BRYRender._this.framework;
    this.view.labCP.text = isDebug ? `${power} //${this.getCP(type)}` : power;
  }

  // ---- what is edited ----

  /** The heroes of the edited team, and their signs. */
  get SaveTeams(): number[] {
    return this.lineUp.ids;
  }

  get SaveCard(): number[] {
    return this.lineUp.signs;
  }

  /** The edited teams of the ring by their types. */
  get SaveMult(): Record<number, Slots> {
    const types = this.rings.flatMap((ring) => ring.fmts.map((fmt) => [fmt, ring] as const));
    return Object.fromEntries(types.map(([fmt, ring]) => [fmt, ring.teamOf(fmt).slots]));
  }

  /** The line-up of several teams to which the edited one belongs. */
  get isMulti(): RingTeams | undefined {
    return this.ringOf(this.lineUp.type);
  }

  get Relic1(): number {
    return this._relic1;
  }

  set Relic1(relic: number) {
    this._relic1 = relic;
    if (this.isMulti) this.isMulti.relics[this.lineUp.type] = relic;
  }

  /** Begins to edit a line-up as the server has it; teams of several keep what was changed. */
  protected edit(type: number): void {
    const ring = this.ringOf(type);
    ring?.dropGone();
    this.lineUp = ring?.teamOf(type) ?? this.copyOf(type);
    this._relic1 = (ring?.relics ?? this._relic)[type] ?? 0;
  }

  protected override editAnew(): void {
    for (const ring of this.rings) ring.load(this._data, this._relic);
    this.edit(this.lineUp.type);
    if (this.isOpen) this.renderPanel();
  }

  private ringOf(type: number): RingTeams | undefined {
    return this.rings.find(({ fmts }) => fmts.includes(type));
  }

  private copyOf(type: number): LineUp {
    const slots = (this._data[type] ?? newSlots()).map((unit) => unit && { ...unit });
    return new LineUp(type, slots, (id) => this.getCard(id, type));
  }

  private dropGone(): void {
    (this.isMulti ?? this.lineUp).dropGone();
    if (!this.isOpen) return;
    this.renderPanel();
    this.renderBag();
  }

  /** The screen of a hero, which opens over the window, can make it stronger. */
  private showChanged(): void {
    if (this.isOpen) this.renderPanel();
  }

  // ---- heroes ----

  /** The team that holds the hero: the edited one, or another of the same line-up. */
  holderOf({ OnlyID }: Card): LineUp | null {
    if (this.lineUp.ids.includes(OnlyID)) return this.lineUp;
    return this.isMulti?.holderOf(OnlyID) ?? null;
  }

  /** Whether some version of the hero stands in the edited team. */
  hasKindOf({ Sign }: Card): boolean {
    return this.lineUp.signs.includes(Sign);
  }

  /** A tap on a hero of the list puts it into the team, or takes it out. */
  tapCard(card: Card): void {
    const holder = this.holderOf(card);
    if (card.ext?.hpnow === 0) SendMsgTools.message('英雄已阵亡');
    else if (holder === this.lineUp) this.delCard(card);
    else if (this.hasKindOf(card)) SendMsgTools.message('已有同名英雄出阵');
    else if (holder) this.askToMove(card);
    else if (this.isMulti?.isFull(card.Sign)) SendMsgTools.message('不能同时上阵2名同名英雄');
    else this.addCard(card);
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
    if (this.isMulti) this.isMulti.fill(this.lineUp, this.shown);
    else this.lineUp.fill(this.shown);
    this.renderPanel();
  }

  private askToMove(card: Card): void {
    const question =
      '其他队伍已上阵了该英雄，若要此队伍中上阵，则系统会自动卸下其他队伍中的英雄，是否确定';
    MessageBox.showMsg(RTTool.cStr(question, '#6d4226'), () => {
      // The server may have told of new line-ups meanwhile.
      const holder = this.holderOf(card);
      if (holder !== this.lineUp && this.addCard(card)) holder?.remove(card.OnlyID);
      this.showTeam();
    });
  }

  // ---- relics ----

  openRelicPanel(fmtType = this.lineUp.type): void {
    const ring = this.isMulti;
    const index = ring ? ring.relics[fmtType]! : this._relic1;
    const teams = ring && { saveRelic: ring.relics, types: ring.fmts };
    openDoor('chooseRelic', { man: this, fmtType, index, ...teams });
  }

  /** A relic was chosen for a team, or with 0 taken off. */
  setRelic(fmtType: number, relicID: number): void {
    const ring = this.ringOf(fmtType);
    if (ring) ring.relics[fmtType] = relicID;
    if (fmtType === this.lineUp.type) this._relic1 = relicID;
    this.refreshRelic();
    this.refreshMulti();
  }

  /** The same for a relic of another team of the line-up, which counts from 1. */
  takeRelic(fmtType: number, relicID: number, team: number): void {
    this.setRelic(this.ringOf(fmtType)!.fmts[team - 1]!, 0);
    this.setRelic(fmtType, relicID);
  }

  // ---- several teams ----

  /** Shows the three teams side by side. */
  renderMulti(): void {
    const ring = this.isMulti;
    if (!ring) return;
    const rows = ring.fmts.map((type, index) => ({
      teamIndex: index + 1,
      cards: ring.teamOf(type).cards,
      relic: ring.relics[type]!,
      type,
      man: this,
    }));
    MultiFmtSumPanel.getMe().showTeams(rows);
  }

  /** Lets two teams change places, by their positions. */
  exchangeTeam(a: number, b: number): void {
    const ring = this.isMulti!;
    ring.exchange(a, b);
    const [first, second] = [ring.fmts[a]!, ring.fmts[b]!];
    const hidden = this.isHide(first);
    this.setHide(first, this.isHide(second));
    this.setHide(second, hidden);
    this.edit(this.lineUp.type);
    this.renderPanel();
    this.renderMulti();
  }

  private refreshMulti(): void {
    if (MultiFmtSumPanel.getMe().isOpen) this.renderMulti();
  }

  // ---- saving ----

  /** Sends the edited line-up; one that has not changed counts as saved. */
  reqSave(): void {
    const { type, slots } = this.lineUp;
    const stored = this._data[type] ?? newSlots();
    const moved = slots.some((unit, slot) => unit?.cardonlyid !== stored[slot]?.cardonlyid);
    if (!moved && this._relic1 === (this._relic[type] ?? 0)) {
      this.handleFormat(CardFormatCmd.RET_FORMAT, done);
      return;
    }
    const cardids = unitsIn(slots).map(({ cardonlyid, postype }) => {
      return { cardonlyid, belongtype: type, postype };
    });
    const request = { ftype: type, cardids, godweaponindex: this._relic1, ishide: false };
    this.sendRpcNotice(CardFormatCmd.REQ_FORMAT, request);
  }

  /** Sends all teams of the edited line-up. */
  reqMultiSave(): void {
    const ring = this.isMulti!;
    const teams = ring.fmts.map((fmt) => ({
      ishide: this.isHide(fmt),
      godweaponindex: ring.relics[fmt]!,
      cardids: placesOf(ring.teamOf(fmt)),
    }));
    if (teams.every(({ cardids }) => cardids.every(({ cardonlyid }) => cardonlyid === 0))) {
      SendMsgTools.message('阵容不能设置为空');
      return;
    }
    this.sendRpcNotice(CardFormatCmd.REQ_MULTI, { specialtype: ring.type, teams });
  }

  private readonly handleFormat: OperHandler = (_cmd, ret) => {
    if (!this.isOpen || ret !== done) return;
    if (this._callBack) this._callBack();
    else if (this.lineUp.type === CardFormatType.HUNT && this._isChlg) {
      this.sendRpcNotice(CombatCmd.REQ_CHLG_OPER, {
        opttype: AdventureOptType.ELITE_FIGHT,
        param: 0,
      });
      // A second tap would begin a second battle.
      this.closeMe();
    }
  };

  private readonly handleFormatMul: OperHandler = (_cmd, ret) => {
    if (this.isOpen && (ret === done || ret === sameAsBefore)) this._callBack?.();
  };
}

/** All places of a team; those that are free have the id 0. */
function placesOf({ type: belongtype, slots }: LineUp): netData.pbFormationUnitDB[] {
  return slots.map((unit, postype) => ({ cardonlyid: unit?.cardonlyid ?? 0, belongtype, postype }));
}
