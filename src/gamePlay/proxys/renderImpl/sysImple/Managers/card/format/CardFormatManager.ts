import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { renderCommand } from '#src/gamePlay/proxys/logicImpl/commands';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { openDoor } from '../../../openManager';
import { CombatCmd } from '../../combat/CombatCmd';
import { AdventureOptType } from '../../combat/stage/AdventureOptType';
import { MessageBox } from '../../messageBox/MessageBox';
import type { Card } from '../cardBase/Card';
import type { LineUp, Slots } from '../shared/LineUp';
import { LineUpWindow } from '../shared/LineUpWindow';
import { SavedTeams } from '../shared/SavedTeams';
import { CardFormatCmd } from './CardFormatCmd';
import { CardFormatType } from './CardFormatType';
import { MultiFmtSumPanel } from './MultiFmtSumPanel';
import { RingTeams, ringFormats } from './RingTeams';

/** The types that have a tab, in the order of the tabs. */
const tabTypes = [
  CardFormatType.HUNT,
  CardFormatType.ARENA,
  CardFormatType.CHAPION,
  CardFormatType.LADDER,
  CardFormatType.CSARENA_DEF,
  CardFormatType.KINGS_ROAD,
];

const done = 0;
const sameAsBefore = 1;

/** The player's line-ups, and the window in which each of them is put together. */
export class CardFormatManager extends LineUpWindow {
  private readonly teams = new SavedTeams();

  /** The types of the teams that opponents do not see: as the server has told, and as the player edits them. */
  private toldHidden: readonly number[] = [CardFormatType.CSARENA_DEF];
  private hidden = new Set(this.toldHidden);

  /** Those of three teams, as they are being edited. */
  private readonly rings = ringFormats.map(
    ({ type, fmts }) => new RingTeams(type, fmts, (id, fmt) => this.getCard(id, fmt)),
  );

  /** A battle follows when the line-up has been saved. */
  private _isChlg = false;

  /** The last of them that was sent: its result does not name it. */
  private savedTeams = -1;

  override initManager(): void {
    super.initManager();
    this.hear(CardFormatCmd.MSG_FORMAT, this.updateData);
    this.hear(CardFormatCmd.MSG_ABI_CHANGE, this.updateAbi);
    SendMsgTools.addOperMsgHandler(CardFormatCmd.RET_MULTI, this.handleFormatMul);
  }

  // ---- what others read ----

  override get saved(): SavedTeams {
    return this.teams;
  }

  /** The template ids of the heroes in all line-ups, each once. */
  get Cards(): number[] {
    const cards = this.Teams.map((id) => this.getCard(id)).filter((card) => card !== null);
    return [...new Set(cards.map(({ CardID }) => CardID))];
  }

  /** Whether somebody could take a free place in the party of the adventure. */
  get canPartyGrow(): boolean {
    const party = this.getCardsOfType(CardFormatType.HUNT);
    const signs = new Set(party.map(({ Sign }) => Sign));
    return (
      party.length < CardFormatType.MAX_NUM && this.candidates.some(({ Sign }) => !signs.has(Sign))
    );
  }

  /** The places of a type; for a line-up of several teams those of each. */
  getDataByType(type: number): { type: number; value: Slots | undefined }[] {
    const types = this.ringOf(type)?.fmts ?? [type];
    return types.map((one) => ({ type: one, value: this.teams.slotsOf(one) }));
  }

  setHide(type: number, hide: boolean): void {
    if (hide) this.hidden.add(type);
    else this.hidden.delete(type);
  }

  isHide(type: number): boolean {
    return this.hidden.has(type);
  }

  // ---- what the server tells ----

  /** All line-ups. */
  updateData({ teams }: netData.pbFormation): void {
    this.teams.clear();
    this.toldHidden = teams.flatMap(({ ishide }, index) => (ishide ? [index] : []));
    teams.forEach(({ infos, fightscore, godweapon }) => {
      const type = infos[0]?.belongtype;
      if (type === undefined) return;
      this.teams.put(type, infos, godweapon);
      this.teams.setScore(type, fightscore);
      if (type === CardFormatType.HUNT) showOwnPower(fightscore);
    });
    this.tellChange();
  }

  override updateAbi(change: { scores: readonly number[] }): void {
    const known = this.getCP(CardFormatType.HUNT);
    super.updateAbi(change);
    const score = change.scores[CardFormatType.HUNT];
    if (score !== undefined && (known === 0 || known !== score)) showOwnPower(score);
  }

  /** What the player is editing stays. */
  protected override tellChange(): void {
    if (!this.isOpen) this.forgetEdits();
    super.tellChange();
  }

  /** The teams of the ring are again as the server has them. */
  private forgetEdits(): void {
    for (const ring of this.rings) ring.load(this.teams);
    this.hidden = new Set(this.toldHidden);
  }

  // ---- the window ----

  /**
   * Opens the window on a line-up; the function runs when that has been saved. A challenge without a
   * function is that of the adventure's boss.
   */
  openID(type = -1, fun: (() => void) | null = null, _data: unknown = null, isChlg = false): void {
    this._isChlg = isChlg;
    this.openFor(type, fun);
  }

  override initPanel(): void {
    super.initPanel();
    const { tabType, tabTeams } = this.view;
    this.onClick({
      btnSave: () => (this.isMulti ? this.reqMultiSave() : this.reqSave()),
      btnMutiSum: this.renderMulti,
    });
    tabType.on('change', this, () => this.onTypeSelect(tabTypes[tabType.selectedIndex]!));
    tabTeams.on('change', this, () => this.onTeamSelect(tabTeams.selectedIndex));
  }

  override afterClose(): void {
    super.afterClose();
    this._isChlg = false;
    this.forgetEdits();
  }

  protected override leadsOn(type: number): boolean {
    const types = this.ringOf(this._openType)?.fmts ?? [this._openType];
    return types.includes(type) && (this._isChlg || this._callBack !== null);
  }

  protected override begin(): void {
    const { pTab, tabType } = this.view;
    const type = this._openType < 0 ? CardFormatType.HUNT : this._openType;
    const index = tabTypes.indexOf(type);
    pTab.visible = index >= 0;
    if (index < 0 || tabType.selectedIndex === index) this.onTypeSelect(type);
    else tabType.selectedIndex = index;
  }

  override onTypeSelect(type: number): void {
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

  protected override formatSaved(): void {
    if (this._callBack) this._callBack();
    else {
      this.sendRpcNotice(CombatCmd.REQ_CHLG_OPER, {
        opttype: AdventureOptType.ELITE_FIGHT,
        param: 0,
      });
      // A second tap would begin a second battle.
      this.closeMe();
    }
  }

  // ---- several teams ----

  /** The line-up of several teams to which the edited one belongs. */
  get isMulti(): RingTeams | undefined {
    return this.ringOf(this.lineUp.type);
  }

  private ringOf(type: number): RingTeams | undefined {
    return this.rings.find(({ fmts }) => fmts.includes(type));
  }

  /** Teams of several keep what was changed. */
  protected override edit(type: number): void {
    const ring = this.ringOf(type);
    if (!ring) {
      super.edit(type);
      return;
    }
    ring.dropGone();
    this.lineUp = ring.teamOf(type);
    this._relic1 = ring.relics[type]!;
  }

  protected override dropGone(): void {
    this.isMulti?.dropGone();
    super.dropGone();
  }

  /** The team that holds the hero: the edited one, or another of the same line-up. */
  override holderOf(card: Card): LineUp | null {
    return super.holderOf(card) ?? this.isMulti?.holderOf(card.OnlyID) ?? null;
  }

  protected override join(card: Card): void {
    if (this.holderOf(card)) this.askToMove(card);
    else if (this.isMulti?.isFull(card.Sign)) SendMsgTools.message('不能同时上阵2名同名英雄');
    else super.join(card);
  }

  private askToMove(card: Card): void {
    const question =
      '其他队伍已上阵了该英雄，若要此队伍中上阵，则系统会自动卸下其他队伍中的英雄，是否确定';
    MessageBox.showMsg(RTTool.cStr(question, textColor.sentence), () => {
      // The server may have told of new line-ups meanwhile.
      const holder = this.holderOf(card);
      if (holder !== this.lineUp && this.addCard(card)) holder?.remove(card.OnlyID);
      this.showTeam();
    });
  }

  override autoFormat(): void {
    this.isMulti?.fill(this.lineUp, this.joinable);
    if (this.isMulti) this.renderPanel();
    else super.autoFormat();
  }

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

  /** Sends all teams of the edited line-up. */
  reqMultiSave(): void {
    const ring = this.isMulti!;
    this.savedTeams = this.lineUp.type;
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

  private readonly handleFormatMul: OperHandler = (_cmd, ret) => {
    const isSaved = ret === done || ret === sameAsBefore;
    if (this.isOpen && isSaved && this.leadsOn(this.savedTeams)) this._callBack?.();
  };

  // ---- their relics ----

  override openRelicPanel(fmtType = this.lineUp.type): void {
    const ring = this.isMulti;
    if (!ring) {
      super.openRelicPanel(fmtType);
      return;
    }
    const { relics, fmts } = ring;
    const teams = { saveRelic: relics, types: fmts };
    openDoor('chooseRelic', { man: this, fmtType, index: relics[fmtType]!, ...teams });
  }

  override setRelic(fmtType: number, relicID: number): void {
    const ring = this.ringOf(fmtType);
    if (ring) ring.relics[fmtType] = relicID;
    super.setRelic(fmtType, relicID);
    if (MultiFmtSumPanel.getMe().isOpen) this.renderMulti();
  }

  override takeRelic(fmtType: number, relicID: number, team: number): void {
    const ring = this.ringOf(fmtType);
    if (ring) this.setRelic(ring.fmts[team - 1]!, 0);
    this.setRelic(fmtType, relicID);
  }
}

/** All places of a team; those that are free have the id 0. */
function placesOf({ type: belongtype, slots }: LineUp): netData.pbFormationUnitDB[] {
  return slots.map((unit, postype) => ({ cardonlyid: unit?.cardonlyid ?? 0, belongtype, postype }));
}

/** The score of the adventure's line-up is the player's combat power. */
function showOwnPower(score: number): void {
  MyLogicData.Ability.FightScore = score;
  renderCommand(UINotice.MASTER_ABILITY_CHANGE, { role: MyLogicData.role });
}
