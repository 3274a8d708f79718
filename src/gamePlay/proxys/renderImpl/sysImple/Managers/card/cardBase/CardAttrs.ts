import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { CretType } from '#src/gamePlay/proxys/logicImpl/types/CretType';
import { Logger } from '#src/vemo/tools/log/Logger';
import { SysRef } from '../../../SysRef';
import { AttrType } from '../../attr/AttrType';
import type { Card } from './Card';
import type { DisplayRecord, HeroTpl } from './CardRecord';
import { taskAttrs } from './taskAttrs';

type HeroProvider = (onlyid: number) => readonly AttrEntry[];
type JobProvider = (job: number) => readonly AttrEntry[];
type DisplayProvider = (display: DisplayRecord) => readonly AttrEntry[];

/** Values by attribute. */
type Values = { [type: number]: number };

interface HeroRow {
  base: AttrEntry[];
  growth: AttrEntry[];
  /** Factors of the growth. */
  stars: Values;
}

/** Attributes and combat power, with what they hold for. */
export interface Strength {
  readonly attrs: readonly AttrEntry[];
  readonly cp: number;
  /** The number of the last change that concerned all heroes. */
  readonly change: number;
  /** Second of the server's clock at which something in it is over. */
  readonly end: number;
}

/** Constants and coefficients of stars count in these. */
const unit = 100_000;

/** The attributes that grow, and the constants of each: in this order from the first number on. */
const growing = [AttrType.ATK, AttrType.DEF, AttrType.MAX_HP, AttrType.SPEED];
const firstScale = 120;
const firstPerTier = 124;
const firstPerStarUp = 128;

/**
 * Computes what heroes are able to, for the server never tells it. Features that make heroes stronger
 * enter a provider, and say with `attrsChanged` when it has another answer.
 */
export class CardAttrs {
  private static readonly _attrFuncID: HeroProvider[] = [];
  private static readonly _jobFunc: JobProvider[] = [];
  private static readonly _attrFunc: DisplayProvider[] = [];

  private static change = 0;
  private static end = Number.POSITIVE_INFINITY;

  /** By how much the growth rises with each tier, and what every tier and star adds. */
  private static constants: Record<'scale' | 'perTier' | 'perStarUp', Values> | null = null;

  /** The attributes in the rows of heroes: cells are read once. */
  private static readonly rows = new WeakMap<HeroTpl, HeroRow>();

  // ---- providers ----

  /** Enters what a feature adds to the player's heroes. */
  static bindBounsAttrByID<C>(provider: (this: C, onlyid: number) => AttrEntry[], owner: C): void {
    CardAttrs._attrFuncID.push(provider.bind(owner));
  }

  /** The same for all heroes of a job. */
  static bindAttrByJob<C>(provider: (this: C, job: number) => AttrEntry[], owner: C): void {
    CardAttrs._jobFunc.push(provider.bind(owner));
  }

  /** What the feature adds to heroes of other players, by their records. */
  static bindBounsAttr(provider: DisplayProvider): void {
    if (!CardAttrs._attrFunc.includes(provider)) CardAttrs._attrFunc.push(provider);
  }

  /** A provider answers something else from now on: for one hero, or for all. */
  static attrsChanged(onlyid?: number): void {
    if (onlyid === undefined) CardAttrs.change++;
    else CardAttrs.getCard(onlyid)?.attrsChanged();
  }

  /** For providers: what they answer is over in this second of the server's clock. */
  static attrsEndAt(second: number): void {
    CardAttrs.end = Math.min(CardAttrs.end, second);
  }

  static getBounsAttrByID(onlyid: number): AttrEntry[] {
    return sumOf(CardAttrs._attrFuncID.map((provide) => provide(onlyid)));
  }

  static getAttrByJob(job: number): AttrEntry[] {
    return sumOf(CardAttrs._jobFunc.map((provide) => provide(job)));
  }

  static getBounsAttr(display: DisplayRecord): AttrEntry[] {
    return sumOf(CardAttrs._attrFunc.map((provide) => provide(display)));
  }

  // ---- attributes ----

  static getCard(onlyid: number): Card | null {
    return SysRef.cardBagManager?.CardDic.get(onlyid) ?? null;
  }

  /** What a hero is able to by itself, with the tasks that it has done for its next star. */
  static getBaseAttr(
    { lev = 0, insqua = 0, startask = 0 }: { lev?: number; insqua?: number; startask?: number },
    tpl: HeroTpl,
    onlyid = 0,
  ): AttrEntry[] {
    CardAttrs.constants ??= readConstants();
    const { scale, perTier, perStarUp } = CardAttrs.constants;
    const { base, growth, stars } = CardAttrs.rowOf(tpl);
    const factors = { ...stars };
    const gained = onlyid
      ? SysRef.cardBagManager.getExtraAttrs(onlyid)
      : taskAttrs(tpl.id, startask);
    for (const { type, value } of gained) {
      factors[type] = (factors[type] ?? 0) + value;
    }
    const grown = growth.map(({ type, value }) => {
      const factor = (factors[type] ?? unit) / unit;
      return { type, value: value * lev * (scale[type] ?? 1) ** insqua * factor };
    });
    const added = growing.map((type) => {
      return { type, value: perTier[type]! * insqua + perStarUp[type]! * (tpl.starUp ?? 0) };
    });
    return sumOf([base, grown, added]);
  }

  private static rowOf(tpl: HeroTpl): HeroRow {
    const known = CardAttrs.rows.get(tpl);
    if (known) return known;
    const growth = tpl.sign ? TplTable.getTbl(TplType.CARD_ATTR).getTplInfo(tpl.sign) : null;
    const row = {
      base: listOf(tpl.attrs),
      growth: listOf(growth?.attrs),
      stars: Object.fromEntries(listOf(tpl.starFixed).map(({ type, value }) => [type, value])),
    };
    CardAttrs.rows.set(tpl, row);
    return row;
  }

  /** All that an owned hero is able to; percentages stand on their own. */
  static getInsAttrByID(onlyid: number): AttrEntry[] {
    const card = CardAttrs.getCard(onlyid);
    if (!card) {
      Logger.getMe().error(`No hero ${onlyid}`, 'CardAttrs');
      return [];
    }
    return CardAttrs.withBonuses(card, CardAttrs.getBaseAttr(card.Data, card.Tpl, onlyid));
  }

  /** What an owned hero would be able to with another template, such as that of its next star. */
  static getAttrsAs(card: Card, tpl: HeroTpl): AttrEntry[] {
    return CardAttrs.withBonuses(card, CardAttrs.getBaseAttr(card.Data, tpl));
  }

  private static withBonuses({ OnlyID, job }: Card, own: AttrEntry[]): AttrEntry[] {
    return sumOf([own, CardAttrs.getBounsAttrByID(OnlyID), CardAttrs.getAttrByJob(job)]);
  }

  /** What a hero is able to of whom there is a record to display. */
  static getInsAttr(display: DisplayRecord | null | undefined): AttrEntry[] {
    const tpl: HeroTpl | null = display ? QueryTools.getCretTpl(display.cardid) : null;
    if (!display || !tpl) {
      Logger.getMe().error(`No hero to display, id: ${display?.cardid}`, 'CardAttrs');
      return [];
    }
    const { cardid, cardlev: lev, cardqualev: insqua, startask, ownerattrs = [] } = display;
    const own = CretType.isMonster(cardid)
      ? listOf(tpl.attrs)
      : CardAttrs.getBaseAttr({ lev, insqua, startask }, tpl);
    const byOwner = ownerattrs.map(({ attrtype: type, attrvalue: value }) => ({ type, value }));
    return sumOf([own, CardAttrs.getBounsAttr(display), byOwner]);
  }

  // ---- what is computed once ----

  /** Attributes with their combat power. They are kept until something of them changes. */
  static measure(attrsOf: () => readonly AttrEntry[]): Strength {
    CardAttrs.end = Number.POSITIVE_INFINITY;
    const attrs = attrsOf();
    const { change, end } = CardAttrs;
    return { attrs, cp: AttrType.getCPByAttrs(attrs), change, end };
  }

  static holds({ change, end }: Strength): boolean {
    return change === CardAttrs.change && ModelRoot.data.serverNow < end;
  }
}

function readConstants() {
  const from = (first: number): Values =>
    Object.fromEntries(growing.map((type, index) => [type, constantOf(first + index) / unit]));
  return { scale: from(firstScale), perTier: from(firstPerTier), perStarUp: from(firstPerStarUp) };
}

function listOf(attrs: string | undefined): AttrEntry[] {
  return AttrType.splitAsPair(attrs, '|', '_');
}

function sumOf(lists: readonly (readonly AttrEntry[])[]): AttrEntry[] {
  const sum = new Map<number, AttrEntry>();
  for (const list of lists) {
    for (const { type, value } of list) {
      const known = sum.get(type);
      if (known) known.value += value;
      else sum.set(type, { type, value });
    }
  }
  return [...sum.values()];
}
