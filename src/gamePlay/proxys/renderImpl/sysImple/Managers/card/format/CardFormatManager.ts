import { BRYRender } from '#src/game/bry/render/BRYRender';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { tellNotOpen } from '../../../openManager';
import { SysRef } from '../../../SysRef';
import { CombatCmd } from '../../combat/CombatCmd';
import { ManagerBase } from '../../ManagerBase';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import { CardCmd } from '../cmd/CardCmd';
import { CardFormatCmd } from './CardFormatCmd';
import { CardFormatType } from './CardFormatType';
import { type FormatUnit, LineUp, newSlots, type Slots, unitsIn } from './LineUp';

/** A line-up of several teams: what "7.20" calls it, and the types of its teams. */
interface MultiFormat {
  type: number;
  fmts: readonly number[];
}

/** A change of one line-up, with the scores and relics of all. */
export interface FormatChange {
  infos: readonly FormatUnit[];
  formationFightScore: readonly number[];
  godweapons: readonly netData.pbFormationGodWeapon[];
}

const ringDefence: MultiFormat = { type: CardFormatType.MULTI_CS_ARENA_DEF, fmts: [4, 5, 6] };
const ringAttack: MultiFormat = { type: CardFormatType.MULTI_CS_ARENA_ATK, fmts: [7, 8, 9] };

const bossChallenge = 2;
const done = 0;
const sameAsBefore = 1;

/**
 * The player's line-ups by `CardFormatType`: as the server has them, and the one that is being edited.
 * Every instance keeps its own; that of the registry is the one that all features read.
 */
export class CardFormatManager extends ManagerBase {
  /** The teams that opponents do not see. All instances share them. */
  private static readonly _hide = new Set<number>([CardFormatType.CSARENA_DEF]);

  protected readonly _multiMap = new Map(
    [ringDefence, ringAttack].flatMap((multi) => multi.fmts.map((type) => [type, multi] as const)),
  );

  // What the server has told, by types.
  protected _data: Record<number, Slots | undefined> = {};
  protected _cp: Record<number, number | undefined> = {};
  protected _relic: Record<number, number | undefined> = {};
  private _teams: number[] = [];

  /** Line-ups of several teams as they are being edited, and their relics. */
  protected readonly _saveMulti: Record<number, Slots | undefined> = {};
  protected _saveRelic: Record<number, number | undefined> = {};

  /** The team that is being edited, and its relic; 0 for none. */
  protected lineUp = new LineUp(CardFormatType.HUNT, newSlots(), () => null);
  protected _relic1 = 0;

  /** What the window was opened for. */
  protected _openType = -1;
  protected _callBack: (() => void) | null = null;
  protected _isChlg = false;
  /** What some subclasses are opened with. */
  protected _fightArr: readonly unknown[] = [];
  protected _relicData: object = {};

  override initManager(): void {
    this.hear(CardFormatCmd.MSG_FORMAT, 'pbFormation', this.updateData);
    this.hear(CardFormatCmd.MSG_ABI_CHANGE, 'stSyncFightScore', this.updateAbi);
    this.onCall(CardCmd.BAG_REFRESH, () => this.lineUp.dropGone());
    SendMsgTools.addOperMsgHandler(CardFormatCmd.RET_FORMAT, this.handleFormat);
    SendMsgTools.addOperMsgHandler(CardFormatCmd.RET_MULTI, this.handleFormatMul);
  }

  /** The window is still to come. */
  override beforeOpen(): boolean {
    tellNotOpen();
    return false;
  }

  override afterClose(): void {
    this._openType = -1;
    this._callBack = null;
    this._isChlg = false;
  }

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

  // ---- what others read ----

  /** The heroes that stand in any line-up, by their unique ids. */
  get Teams(): readonly number[] {
    return this._teams;
  }

  get Data(): Readonly<Record<number, Slots | undefined>> {
    return this._data;
  }

  get openType(): number {
    return this._openType;
  }

  /** The template ids of the heroes in all line-ups, each once. */
  get Cards(): number[] {
    const cards = this._teams.map((id) => this.getCard(id)).filter((card) => card !== null);
    return [...new Set(cards.map(({ CardID }) => CardID))];
  }

  get SaveMult(): Readonly<Record<number, Slots | undefined>> {
    return this._saveMulti;
  }

  /** The heroes of the edited team, and their signs. */
  get SaveTeams(): number[] {
    return this.lineUp.ids;
  }

  get SaveCard(): number[] {
    return this.lineUp.signs;
  }

  /** The line-up of several teams to which the edited one belongs. */
  get isMulti(): MultiFormat | undefined {
    return this._multiMap.get(this.lineUp.type);
  }

  get Relic1(): number {
    return this._relic1;
  }

  set Relic1(relic: number) {
    this._relic1 = relic;
    if (this.isMulti) this._saveRelic[this.lineUp.type] = relic;
  }

  /** The places of a type; for a line-up of several teams those of each. */
  getDataByType(type: number): { type: number; value: Slots | undefined }[] {
    const types = this._multiMap.get(type)?.fmts ?? [type];
    return types.map((one) => ({ type: one, value: this._data[one] }));
  }

  getCardsOfType(fmtType: number): Card[] {
    const cards = unitsIn(this._data[fmtType]).map((unit) => this.getCard(unit.cardonlyid));
    return cards.filter((card) => card !== null);
  }

  /** The fight score that the server gives to a line-up. */
  getCP(type: number): number {
    return this._cp[type] ?? 0;
  }

  /** The first line-up that holds the hero, -1 for none. */
  getFmtByID(onlyid: number): number {
    const holds = (slots?: Slots) => unitsIn(slots).some(({ cardonlyid }) => cardonlyid === onlyid);
    const type = Object.keys(this._data).find((key) => holds(this._data[Number(key)]));
    return Number(type ?? -1);
  }

  setHide(type: number, hide: boolean): void {
    if (hide) CardFormatManager._hide.add(type);
    else CardFormatManager._hide.delete(type);
  }

  isHide(type: number): boolean {
    return CardFormatManager._hide.has(type);
  }

  /** The heroes that can stand in these line-ups: those of the player. */
  getCard(onlyID: number, _fmtType = -1): Card | null {
    return CardTool.getCard(onlyID);
  }

  // ---- what the server tells ----

  /** All line-ups. */
  updateData({ teams }: netData.pbFormation): void {
    this._data = {};
    this._cp = {};
    this._relic = {};
    this._saveRelic = {};
    this._teams = [];
    teams.forEach((team, type) => {
      this.setHide(type, team.ishide);
      this.takeTeam(team);
    });
    for (const type of this._multiMap.keys()) this._saveMulti[type] = copyOf(this._data[type]);
    this.edit(this.lineUp.type);
    if (this === SysRef.cardFormatManager) this.tellChange();
  }

  /** Fight scores by types. What the player is editing stays. */
  updateAbi({ scores }: { scores: readonly number[] }): void {
    scores.forEach((score, type) => {
      const own = type === CardFormatType.HUNT;
      if (own && !(this._cp[type] && this._cp[type] === score)) showOwnPower(score);
      this._cp[type] = score;
    });
  }

  /** A change of one line-up. */
  updateDataOld({ infos, formationFightScore, godweapons }: FormatChange): void {
    const [first] = infos;
    if (first) {
      const gone = unitsIn(this._data[first.belongtype]).map(({ cardonlyid }) => cardonlyid);
      this._teams = this._teams.filter((id) => !gone.includes(id));
      this._data[first.belongtype] = undefined;
    }
    for (const unit of infos) this.takeUnit(unit);
    this.updateAbi({ scores: formationFightScore });
    for (const { belongtype, godweaponindex } of godweapons) {
      this._relic[belongtype] = godweaponindex;
    }
    this.edit(this.lineUp.type);
    this.tellChange();
  }

  private takeTeam({ infos, fightscore, godweapon }: netData.pbFormationTeam): void {
    const type = infos[0]?.belongtype;
    if (type === undefined) return;
    for (const unit of infos) this.takeUnit(unit);
    if (type === CardFormatType.HUNT) showOwnPower(fightscore);
    this._cp[type] = fightscore;
    this._relic[type] = godweapon;
    this._saveRelic[type] = godweapon;
  }

  private takeUnit(unit: FormatUnit): void {
    this._data[unit.belongtype] ??= newSlots();
    this._data[unit.belongtype]![unit.postype] = unit;
    if (!this._teams.includes(unit.cardonlyid)) this._teams.push(unit.cardonlyid);
  }

  private tellChange(): void {
    BRYRender._this.logicCommandHandler(CardCmd.FORMAT_REFRESH);
  }

  // ---- editing and saving ----

  /** Begins to edit a line-up as the server has it; teams of several keep what was changed. */
  protected edit(type: number): void {
    const slots = this._saveMulti[type] ?? copyOf(this._data[type]);
    const relics = this._multiMap.has(type) ? this._saveRelic : this._relic;
    this.lineUp = new LineUp(type, slots, (id) => this.getCard(id, type));
    this._relic1 = relics[type] ?? 0;
  }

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
    const { type, fmts } = this.isMulti!;
    const teams = fmts.map((fmt) => ({
      ishide: this.isHide(fmt),
      godweaponindex: this._saveRelic[fmt] ?? 0,
      cardids: this.placesOf(fmt),
    }));
    if (teams.every(({ cardids }) => cardids.every(({ cardonlyid }) => cardonlyid === 0))) {
      SendMsgTools.message('阵容不能设置为空');
      return;
    }
    this.sendRpcNotice(CardFormatCmd.REQ_MULTI, { specialtype: type, teams });
  }

  /** All places of a team; those without a hero, or with one that is gone, have the id 0. */
  private placesOf(belongtype: number): netData.pbFormationUnitDB[] {
    const slots = this._saveMulti[belongtype] ?? newSlots();
    return slots.map((unit, postype) => {
      const cardonlyid = (unit && this.getCard(unit.cardonlyid, belongtype)?.OnlyID) ?? 0;
      return { cardonlyid, belongtype, postype };
    });
  }

  private readonly handleFormat: OperHandler = (_cmd, ret) => {
    if (!this.isOpen || ret !== done) return;
    if (this._callBack) this._callBack();
    else if (this.lineUp.type === CardFormatType.HUNT && this._isChlg) {
      this.sendRpcNotice(CombatCmd.REQ_CHLG_OPER, { opttype: bossChallenge, param: 0 });
    }
  };

  private readonly handleFormatMul: OperHandler = (_cmd, ret) => {
    if (this.isOpen && (ret === done || ret === sameAsBefore)) this._callBack?.();
  };
}

function copyOf(slots: Slots | undefined): Slots {
  return slots?.map((unit) => unit && { ...unit }) ?? newSlots();
}

/** The score of the adventure's line-up is the player's combat power. */
function showOwnPower(score: number): void {
  MyLogicData.Ability.FightScore = score;
  BRYRender._this.logicCommandHandler('masterAbilityChange', { role: MyLogicData.role });
}
