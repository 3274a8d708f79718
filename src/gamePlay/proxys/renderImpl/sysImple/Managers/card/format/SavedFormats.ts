import { BRYRender } from '#src/game/bry/render/BRYRender';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import type { yingxiongbuzhenUI } from '#src/gamePlay/ui/card/yingxiongbuzhenUI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import { CardCmd } from '../cmd/CardCmd';
import { CardFormatCmd } from './CardFormatCmd';
import { CardFormatType } from './CardFormatType';
import { type FormatUnit, newSlots, type Slots, unitsIn } from './LineUp';
import { ringFormats } from './RingTeams';

/** A change of one line-up, with the scores and relics of all. */
export interface FormatChange {
  infos: readonly FormatUnit[];
  formationFightScore: readonly number[];
  godweapons: readonly netData.pbFormationGodWeapon[];
}

/** The player's line-ups by `CardFormatType`, as the server has them. */
export abstract class SavedFormats extends ManagerBase<yingxiongbuzhenUI> {
  /** The teams that opponents do not see. All instances share them. */
  private static readonly _hide = new Set<number>([CardFormatType.CSARENA_DEF]);

  protected _data: Record<number, Slots | undefined> = {};
  protected _cp: Record<number, number | undefined> = {};
  protected _relic: Record<number, number | undefined> = {};
  private _teams: number[] = [];

  override initManager(): void {
    this.hear(CardFormatCmd.MSG_FORMAT, 'pbFormation', this.updateData);
    this.hear(CardFormatCmd.MSG_ABI_CHANGE, 'stSyncFightScore', this.updateAbi);
  }

  /** What is being edited follows the line-ups that the server has told. */
  protected abstract editAnew(): void;

  // ---- what others read ----

  /** The heroes that stand in any line-up, by their unique ids. */
  get Teams(): readonly number[] {
    return this._teams;
  }

  get Data(): Readonly<Record<number, Slots | undefined>> {
    return this._data;
  }

  /** The template ids of the heroes in all line-ups, each once. */
  get Cards(): number[] {
    const cards = this._teams.map((id) => this.getCard(id)).filter((card) => card !== null);
    return [...new Set(cards.map(({ CardID }) => CardID))];
  }

  /** The places of a type; for a line-up of several teams those of each. */
  getDataByType(type: number): { type: number; value: Slots | undefined }[] {
    const types = ringFormats.find(({ fmts }) => fmts.includes(type))?.fmts ?? [type];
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
    if (hide) SavedFormats._hide.add(type);
    else SavedFormats._hide.delete(type);
  }

  isHide(type: number): boolean {
    return SavedFormats._hide.has(type);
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
    this._teams = [];
    teams.forEach((team, type) => {
      this.setHide(type, team.ishide);
      this.takeTeam(team);
    });
    this.editAnew();
    const first: SavedFormats = SysRef.cardFormatManager;
    if (this === first) this.tellChange();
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
    this.editAnew();
    this.tellChange();
  }

  private takeTeam({ infos, fightscore, godweapon }: netData.pbFormationTeam): void {
    const type = infos[0]?.belongtype;
    if (type === undefined) return;
    for (const unit of infos) this.takeUnit(unit);
    if (type === CardFormatType.HUNT) showOwnPower(fightscore);
    this._cp[type] = fightscore;
    this._relic[type] = godweapon;
  }

  private takeUnit(unit: FormatUnit): void {
    this._data[unit.belongtype] ??= newSlots();
    this._data[unit.belongtype]![unit.postype] = unit;
    if (!this._teams.includes(unit.cardonlyid)) this._teams.push(unit.cardonlyid);
  }

  private tellChange(): void {
    BRYRender._this.logicCommandHandler(CardCmd.FORMAT_REFRESH);
  }
}

/** The score of the adventure's line-up is the player's combat power. */
function showOwnPower(score: number): void {
  MyLogicData.Ability.FightScore = score;
  BRYRender._this.logicCommandHandler('masterAbilityChange', { role: MyLogicData.role });
}
