import { looseEquals } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import { lentId } from '../cardBase/lentId';
import { AdvFmtCmd } from '../format/AdvFmtCmd';
import { LineUpWindow } from './LineUpWindow';
import { SavedTeams } from './SavedTeams';

/** The place of the relic among those of the heroes. */
const relicPlace = -1;

const done = 0;

/**
 * The line-ups of the adventures in which wounds stay, and the window in which they are put together.
 * A kind is an `AdvFmtType`. Heroes of others join by their ids of `lentId`.
 */
export class AdvFmtManager extends LineUpWindow {
  private readonly teams = new SavedTeams();

  /** Whom an adventure offers, by kind and id; those without a list offer the hero bag. */
  private readonly _candiDic = new Map<number, Map<number, Card>>();

  /** Whom the window shows for the present opening. */
  private _candiArr: readonly Card[] | null = null;

  override initManager(): void {
    super.initManager();
    this.hear(AdvFmtCmd.MSG_FORMAT, this.updateData);
    SendMsgTools.addOperMsgHandler(AdvFmtCmd.REQ_FORMAT, this.formatRet);
  }

  override get saved(): SavedTeams {
    return this.teams;
  }

  /** Opens the line-up of an adventure; the function runs when that has been saved. */
  open4Fmt(advFmtType: number, candi: readonly Card[] | null, cb: (() => void) | null): void {
    this._candiArr = candi;
    this.openFor(advFmtType, cb);
  }

  /** Says whom an adventure offers from now on, also while the window is shut. */
  setCandi(advFmtType: number, candi: readonly Card[]): void {
    this._candiDic.set(advFmtType, new Map(candi.map((card) => [card.OnlyID, card])));
  }

  /** Looks among those whom the adventure offers; -1 stands for the one that is being edited. */
  override getCard(onlyID: number, advFmtType = -1): Card | null {
    const kind = advFmtType === -1 ? this.lineUp.type : advFmtType;
    const offered = this._candiDic.get(kind);
    return offered ? (offered.get(onlyID) ?? null) : CardTool.getCard(onlyID);
  }

  protected override get candidates(): readonly Card[] {
    return this._candiArr ?? super.candidates;
  }

  protected override get power(): number {
    const powers = this.lineUp.cards.map(
      ({ Data, Cp }) => Number(Data.disInfo?.hireScoreVal) || Cp,
    );
    return powers.reduce((sum, one) => sum + one, 0);
  }

  /** Adventures offer copies of the player's heroes. */
  protected override showChanged(change: { onlyid: number }): void {
    const own = CardTool.getCard(change.onlyid);
    const offered = [...this._candiDic.values()].map((cards) => cards.get(change.onlyid));
    const listed = this._candiArr?.find(({ OnlyID }) => OnlyID === change.onlyid);
    for (const copy of [...offered, listed]) {
      if (own && copy && copy.Data !== own.Data) copy.refreshCardData(own.Data);
    }
    super.showChanged(change);
  }

  /** Whoever has fallen leaves the place to others. */
  protected override edit(type: number): void {
    super.edit(type);
    for (const card of this.lineUp.cards) {
      if (this.refusalOf(card)) this.lineUp.remove(card.OnlyID);
    }
  }

  /** A line-up as the server has it. */
  updateData(body: netData.pbFullDataFormationInfo): void {
    const { formationType: belongtype, cardinfos, godweapons } = body;
    const units = cardinfos.flatMap(({ playeronlyid: playerOnly, cardpos: postype, cardinfo }) => {
      if (!cardinfo) return [];
      return {
        playerOnly,
        belongtype,
        postype,
        cardonlyid: idHere(playerOnly, cardinfo.cardonlyid),
      };
    });
    const godweaponindex = godweapons.at(-1)?.godweapon?.index ?? 0;
    this.updateDataOld({
      infos: units,
      formationFightScore: [],
      godweapons: [{ belongtype, godweaponindex }],
    });
  }

  /** Is sent even when nothing has changed: what follows needs the answer. */
  override reqSave(): void {
    const setinfos = this.lineUp.slots.flatMap((unit, cardpos) => {
      const card = unit && this.getCard(unit.cardonlyid);
      if (!card) return [];
      const cardonlyid = card.ext?.hero.cardonlyid ?? card.OnlyID;
      return { playeronlyid: card.playerOnlyID, cardonlyid, cardpos };
    });
    const relic = { playeronlyid: MyLogicData.data.OnlyId, cardonlyid: this.Relic1 };
    setinfos.push({ ...relic, cardpos: relicPlace });
    this.sendRpcNotice(AdvFmtCmd.REQ_FORMAT, { formationtype: this.lineUp.type, setinfos });
  }

  private readonly formatRet: OperHandler = (_cmd, ret) => {
    if (this.isOpen && ret === done) this.formatSaved();
  };
}

function idHere(owner: netData.Id, onlyid: number): number {
  return looseEquals(owner, MyLogicData.data.OnlyId) ? onlyid : lentId(owner, onlyid);
}
