import { looseEquals } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { CretType } from '#src/gamePlay/proxys/logicImpl/types/CretType';
import { SysRef } from '../../../SysRef';
import { AttrType } from '../../attr/AttrType';
import type { WornItem } from '../equip/CardEquipManager';
import { Card } from './Card';
import { CardAttrs } from './CardAttrs';
import type { CardRecord, HireEntry } from './CardRecord';
import { lentId } from './lentId';
import { MonsCard } from './MonsCard';

/** Heroes that have fought in a mode, and those hired for it. */
export interface HireInfo {
  myHeros?: readonly HireEntry[];
  hireHrros?: readonly HireEntry[];
}

const fateCells = 4;

/** Finds, counts and makes heroes. What `CardAttrs` has of their attributes belongs to it too. */
export class CardTool extends CardAttrs {
  // ---- the player's heroes, in the order of the hero bag ----

  /** Of a camp and a star, -1 for any, without the hero `onlyid`. */
  static getCardsByCamp(camp: number, star = -1, onlyid = 0): Card[] {
    return owned((card) => fits(camp, card.Camp) && fits(star, card.Star) && isOther(card, onlyid));
  }

  static getCardsByCamp2(camp: number): Card[] {
    return CardTool.getCardsByCamp(camp);
  }

  static getCardsById(id: number, onlyid = 0): Card[] {
    return owned((card) => card.CardID === id && isOther(card, onlyid));
  }

  /** All star versions of a hero. */
  static getCardsBySign(sign: number): Card[] {
    return owned((card) => card.Sign === sign);
  }

  /** How many there are of a hero that stand in no line-up. */
  static getNumByCard(cardid: number): number {
    return CardTool.getCardsById(cardid).filter(isFree).length;
  }

  /** Of a star and a camp, -1 for any; with `noFight` only those in no line-up. */
  static getNumByCamp(star: number, camp = -1, noFight = false): number {
    const cards = CardTool.getCardsByCamp(camp, star);
    return noFight ? cards.filter(isFree).length : cards.length;
  }

  /** Whether the hero stands in a line-up: that of the type, or any for -1. */
  static isInTeam(onlyid: number, type = -1): boolean {
    const { cardFormatManager: formats } = SysRef;
    if (type === -1) return formats?.Teams.includes(onlyid) ?? false;
    return formats?.saved.slotsOf(type)?.some((unit) => unit?.cardonlyid === onlyid) ?? false;
  }

  static getFormatCP(type: number): number {
    return SysRef.cardFormatManager?.getCP(type) ?? 0;
  }

  /** What the hero wears in a slot. */
  static getEquip(onlyid: number, index: number): WornItem | null {
    return SysRef.cardEquipManager?.getEquip(onlyid, index) ?? null;
  }

  /** The cells for fortunes that are open and empty. */
  static getFateGrid(card: Card | null | undefined): number[] {
    const stars = SysRef.fateManager?.openGrid ?? [];
    if (!card?.CardID) return [];
    const worn = card.Fates.map(({ cellIndex }) => cellIndex);
    const cells = Array.from({ length: fateCells }, (_, cell) => cell);
    return cells.filter((cell) => !worn.includes(cell) && card.Star >= (stars[cell] ?? Infinity));
  }

  // ---- other players ----

  /** The heroes of another player's line-up. */
  static getCards(
    { formations, formationOnlyIds }: netData.stDisplayInfo,
    type: number,
  ): netData.pbDisPlayFormationSingle[] {
    const ids = formationOnlyIds[type]?.onlyId ?? [];
    return formations.filter(({ cardonlyid }) => ids.includes(cardonlyid));
  }

  // ---- levels and tiers ----

  /** The highest level at a tier and a star; none where not even the lowest is open. */
  static getMaxLev(insqua: number, star: number): number | undefined {
    const levels = TplTable.getTbl(TplType.CARD_LEV).getTplUnits({ insqua });
    return levels.findLast((row) => row.star <= star)?.id;
  }

  /** The tier that a level belongs to. */
  static getQuaLev(lev: number): number | undefined {
    const row = TplTable.getTbl(TplType.CARD_LEV).getTplInfo(lev);
    if (!row) SendMsgTools.message('等级没查到');
    return row?.insqua;
  }

  // ---- heroes that nobody owns ----

  static newInsData(id: number): CardRecord {
    return { cardid: id, lev: 1, insqua: 1 };
  }

  /** Its tier is its star; monsters have the level of their row. */
  static genCard(id: number, lev = 1): Card {
    const tpl = QueryTools.getCretTpl(id);
    const level = CretType.isMonster(id) ? tpl?.level : lev;
    return new Card({ cardid: id, lev: level, insqua: tpl?.star }, tpl);
  }

  static getNewCard(id: number, mons = false): Card {
    const record = CardTool.newInsData(id);
    if (!mons) return new Card(record);
    return new MonsCard(record, TplTable.getTbl(TplType.MONSTER).getTplInfo(id));
  }

  // ---- modes in which wounds stay ----

  /**
   * Who can be sent into such a mode: the player's heroes but for the fallen, then hired ones. With
   * `robot` those of others wear what the tables give to their job and star.
   */
  static getHireArr(info: HireInfo, robot = true): Card[] {
    const hired = new Set(info.hireHrros);
    return CardTool.getAdventurers(info, robot).filter(
      ({ ext }) => hired.has(ext!) || ext!.hpnow! > 0,
    );
  }

  /** The same with the fallen. */
  static getAdventurers({ myHeros = [], hireHrros = [] }: HireInfo, robot = true): Card[] {
    const lent = myHeros.filter(isLent);
    const mine = myHeros.filter((entry) => !isLent(entry));
    const used = new Map(mine.map((entry) => [entry.hero.cardonlyid ?? 0, entry]));
    const own = owned(() => true).map((card) => {
      const fresh = new Card(card.Data, card.Tpl);
      fresh.ext = used.get(card.OnlyID) ?? unhurt(card);
      used.delete(card.OnlyID);
      return fresh;
    });
    const gone = [...used.values(), ...lent];
    gone.sort((a, b) => a.hero.cardonlyid! - b.hero.cardonlyid!);
    const others = gone.map((entry) => hired(entry, robot));
    return [...own, ...others, ...hireHrros.map((entry) => hired(entry, robot))];
  }
}

function owned(wanted: (card: Card) => boolean): Card[] {
  return (SysRef.cardBagManager?.Cards ?? []).filter(wanted);
}

function fits(wanted: number, value: number): boolean {
  return wanted === -1 || wanted === value;
}

function isOther(card: Card, onlyid: number): boolean {
  return onlyid === 0 || card.OnlyID !== onlyid;
}

function isFree({ OnlyID }: Card): boolean {
  return !CardTool.isInTeam(OnlyID);
}

function unhurt(card: Card): HireEntry {
  const attrs = CardTool.getInsAttrByID(card.OnlyID);
  const life = attrs.find(({ type }) => type === AttrType.MAX_HP)?.value ?? 0;
  return { hero: card.Data, hpnow: life, hpMax: life, hireOnlyId: 0 };
}

function isLent({ hireOnlyId = 0 }: HireEntry): boolean {
  return Number(hireOnlyId) !== 0 && !looseEquals(hireOnlyId, MyLogicData.data.OnlyId);
}

/** Somebody else's hero, or one that the player has no longer. */
function hired(entry: HireEntry, robot: boolean): Card {
  const { hero, hireOnlyId = 0 } = entry;
  const cardonlyid = isLent(entry) ? lentId(hireOnlyId, hero.cardonlyid ?? 0) : hero.cardonlyid;
  const card = new Card({ ...hero, cardonlyid });
  const { CardID, Level, Insqua, Star, job, OnlyID, Data: record } = card;
  card.ext = entry;
  card.playerOnlyID = hireOnlyId;
  record.disInfo = robot
    ? Card.getDisFmtInfo(CardID, Level, Star, job, OnlyID)
    : { ...record, cardlev: Level, cardqualev: Insqua };
  if (record.disInfo) record.disInfo.hireScoreVal = robot ? 0 : entry.hireScoreVal;
  return card;
}
