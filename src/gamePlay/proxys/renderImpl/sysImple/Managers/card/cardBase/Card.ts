import { looseEquals } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { renderCommand } from '#src/gamePlay/proxys/logicImpl/commands';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { CretType } from '#src/gamePlay/proxys/logicImpl/types/CretType';
import { Logger } from '#src/vemo/tools/log/Logger';
import { SysRef } from '../../../SysRef';
import { AttrType } from '../../attr/AttrType';
import type { SkillInfo } from '../../combat/tpl/SkillTpl';
import { CardCmd } from '../cmd/CardCmd';
import { AdvFmtType } from '../format/AdvFmtType';
import { CardFormatType } from '../format/CardFormatType';
import { CardAttrs, type Strength } from './CardAttrs';
import type { CardRecord, DisplayRecord, HeroTpl, HireEntry } from './CardRecord';

/** A skill as cells show it. */
export interface ShownSkill {
  dwBaseId: number;
  dwLevel: number;
  baseInfo: SkillInfo;
  templateInfo: SkillInfo;
  act: boolean;
}

export interface CardSkill {
  tpl: SkillInfo;
  /** Whether the tier of the hero is high enough for it. */
  act: boolean;
}

/** Stands in for heroes that the tables do not know yet. */
const nobody: HeroTpl = {
  id: 0,
  name: '',
  icon: '',
  sceneModel: '0',
  uiModel: '0',
  sound: '0',
  quality: 0,
  camp: -1,
  job: -1,
  star: 0,
  skills: '',
  attrs: '',
  canBeatDown: 0,
};

/** A piece that has no owner, but for its template. */
const nothingWorn: netData.stItem = {
  i64ItemID: 0,
  dwBaseID: 0,
  btLocation: 0,
  btTableID: 0,
  btIndex: 0,
  dwCount: 1,
  buyedtype: 0,
  btbinding: 0,
  gemstoneID: 0,
  endtime: 0,
};

/** One hero: of the player, of somebody else, or only as its template describes it; or a monster. */
export class Card {
  /** Place in a line-up. */
  pos = 0;

  /** Kept from being given away. The hero bag writes it, and the bits of the tasks that are done. */
  locked = false;
  task = 0;

  /** The neighbours in the list from which the hero was opened. */
  Prev: Card | null = null;
  Next: Card | null = null;

  /** What a list of hired heroes knows besides. */
  ext: HireEntry | null = null;

  protected record: CardRecord | null;
  protected tpl: HeroTpl;

  private _playerOnlyID: netData.Id = 0;
  private _disposed = false;
  private strength: Strength | null = null;

  constructor(record: CardRecord | null = null, tpl: HeroTpl | null = null) {
    this.record = record;
    this.tpl = tpl ?? findTpl(record);
    this.showRunes();
  }

  /** What somebody wears who is no player, by job and star; null when the tables have no such row. */
  static getDisFmtInfo(
    cardid: number,
    cardlev: number,
    star: number,
    job: number,
    cardonlyid: number,
    startask = 0,
  ): DisplayRecord | null {
    const [row] = TplTable.getTbl(TplType.HERO_EXPD_TAVERN).getTplUnits({ job, star });
    if (!row) {
      Logger.getMe().error(`No equipment for job ${job} with ${star} stars`, 'Card');
      return null;
    }
    const equips = Card.genEquips(row.equipInfo);
    const fates = Card.genFates(row.fateInfo);
    return { cardid, cardlev, cardqualev: star, cardonlyid, startask, equips, fates, amulets: [] };
  }

  static genFates(text: string): netData.stItemForFate[] {
    const pairs = StrTools.splitAsInts(text).filter(([id]) => id);
    return pairs.map(([baseId = 0, level = 1]) => {
      return { baseId, level, expVal: 0, onlyId: 0, cellIndex: 0 };
    });
  }

  static genEquips(text: string): netData.stItem[] {
    const ids = StrTools.splitAsInt(text, '|').filter((id) => id);
    return ids.map((dwBaseID) => ({ ...nothingWorn, dwBaseID }));
  }

  // ---- the record ----

  get Data(): CardRecord {
    return this.record ?? { cardid: 0 };
  }

  get CardID(): number {
    return this.record?.cardid ?? 0;
  }

  /** 0 for a hero that nobody owns. */
  get OnlyID(): number {
    return this.record?.cardonlyid ?? 0;
  }

  get Level(): number {
    return this.record?.lev || this.record?.cardlev || this.tpl.level || 0;
  }

  /** The tier. */
  get Insqua(): number {
    return this.record?.insqua || this.record?.cardqualev || 0;
  }

  /** The unique skills. */
  get tskill(): netData.stJueXueInfo[] {
    return this.record?.juexue ?? [];
  }

  get Fates(): netData.stItemForFate[] {
    return this.record?.fates ?? [];
  }

  get rune(): netData.pbAmulet[] {
    return this.record?.amulets ?? [];
  }

  get playerOnlyID(): netData.Id {
    return this._playerOnlyID || MyLogicData.data.OnlyId;
  }

  /** The owner; 0 for the player. */
  set playerOnlyID(value: netData.Id) {
    this._playerOnlyID = value;
    this.attrsChanged();
  }

  /** What the hero bag has of a hero of the player; this can be a copy of it. */
  get inBag(): Card | null {
    const own = looseEquals(this.playerOnlyID, MyLogicData.data.OnlyId);
    return own ? CardAttrs.getCard(this.OnlyID) : null;
  }

  get disposed(): boolean {
    return this._disposed;
  }

  // ---- the template ----

  get Tpl(): HeroTpl {
    return this.tpl;
  }

  get Star(): number {
    return this.tpl.star;
  }

  get Camp(): number {
    return this.tpl.camp;
  }

  get job(): number {
    return this.tpl.job;
  }

  /** One number for all star versions of a hero; 0 for monsters. */
  get Sign(): number {
    return this.tpl.sign ?? 0;
  }

  get Quality(): number {
    return this.tpl.quality;
  }

  /** Developers see the unique id beside it. */
  get Name(): string {
    const { name } = this.tpl;
    return BRYRender._this.framework.isDebug ? `${name} / ${this.OnlyID}` : name;
  }

  /** The skills with which a hero fights; none for monsters. */
  get skills(): CardSkill[] {
    if (CretType.isMonster(this.CardID)) return [];
    return this.skillsOf(this.tpl.skills).map(({ baseInfo: tpl, act }) => ({ tpl, act }));
  }

  get showSkills(): ShownSkill[] {
    return this.skillsOf(this.tpl.showSkills);
  }

  /** The figure for panels, in the skin that heroes of the sign wear. */
  get ModelUI(): string | number {
    const worn = this.OnlyID && SysRef.cardFeatureTip?.getModelU(this.tpl);
    return worn || this.tpl.uiModel;
  }

  /** The figure for battles. */
  get ModelScene(): string | number {
    const worn = this.OnlyID && SysRef.cardFeatureTip?.getModelS(this.tpl);
    return worn || this.tpl.sceneModel;
  }

  // ---- strength ----

  get Attrs(): readonly AttrEntry[] {
    return this.measured().attrs;
  }

  /** Combat power. */
  get Cp(): number {
    return this.measured().cp;
  }

  /** Attributes and combat power are computed anew when they are next asked for. */
  attrsChanged(): void {
    this.strength = null;
  }

  // ---- changes ----

  /** Takes a newer record of the same hero; with another star it has another template too. */
  refreshCardData(record: CardRecord): void {
    if (record.cardid !== this.record?.cardid) this.tpl = findTpl(record);
    this.record = record;
    this.attrsChanged();
    this.showRunes();
    const onlyid = this.OnlyID;
    if (onlyid) renderCommand(CardCmd.CARD_REFRESH, { onlyid });
  }

  refreshRune(amulets: netData.pbAmulet[]): void {
    if (this.record) this.record.amulets = amulets;
    this.attrsChanged();
    this.showRunes();
  }

  /** Takes the hero out of the list in which it has neighbours. */
  dispose(): void {
    if (this.Prev) this.Prev.Next = this.Next;
    if (this.Next) this.Next.Prev = this.Prev;
    this._disposed = true;
  }

  /** 1 when the hero can neither be given away nor converted; with `tip` the player hears why. */
  disOper(tip = false): 0 | 1 {
    const onlyid = this.OnlyID;
    if (!onlyid) return 0;
    const reason = this.reasonToStay(onlyid);
    if (reason && tip) SendMsgTools.message(reason);
    return reason || SysRef.levCrystalManager?.isAdded(onlyid, tip) ? 1 : 0;
  }

  /** Whether the player has yet to say if another hero comes in its place. */
  get isConverting(): boolean {
    return this.OnlyID > 0 && SysRef.fellowTransMan?.TransID === this.OnlyID;
  }

  protected attrsOf(): readonly AttrEntry[] {
    const { CardID: cardid, Level: cardlev, Insqua: cardqualev, OnlyID: onlyid } = this;
    if (this.inBag) return AttrType.getCurrAttr(CardAttrs.getInsAttrByID(onlyid));
    if (!onlyid && CretType.isMonster(cardid)) {
      return AttrType.getCurrAttr(AttrType.splitAsPair(this.tpl.attrs, '|', '_'));
    }
    const display = this.record?.disInfo ?? { cardid, cardlev, cardqualev };
    return AttrType.getCurrAttr(CardAttrs.getInsAttr(display));
  }

  /** The skills of a text such as "1101_1_1|3101_1_2": id, level and the tier from which it acts. */
  protected skillsOf(text: string | undefined): ShownSkill[] {
    const skills: ShownSkill[] = [];
    for (const [dwBaseId = 0, dwLevel = 1, tier = 0] of StrTools.splitAsInts(text)) {
      const tpl = skillRow(dwBaseId, dwLevel);
      const act = this.Insqua >= tier;
      if (tpl) skills.push({ dwBaseId, dwLevel, baseInfo: tpl, templateInfo: tpl, act });
    }
    return skills;
  }

  private measured(): Strength {
    const { inBag } = this;
    if (inBag && inBag !== this) return inBag.measured();
    if (!this.strength || !CardAttrs.holds(this.strength)) {
      this.strength = CardAttrs.measure(() => this.attrsOf());
    }
    return this.strength;
  }

  /** Puts their rows on the worn runes. */
  private showRunes(): void {
    if (this.record) SysRef.runeManager?.refreshRune(this.record, null, true);
  }

  private reasonToStay(onlyid: number): string {
    const { cardFormatManager, advFmtManager } = SysRef;
    const type = cardFormatManager?.getFmtByID(onlyid) ?? -1;
    if (type >= 0) return `该英雄已在${CardFormatType.getFmtName(type)}阵容中上阵`;
    const adventure = advFmtManager?.getFmtByID(onlyid) ?? -1;
    if (adventure >= 0 && adventure !== AdvFmtType.DOMAIN) {
      return `该英雄已在${AdvFmtType.getName(adventure)}阵容中上阵`;
    }
    if (this.locked) return '该英雄已锁定';
    return this.isConverting ? '该英雄未完成转换' : '';
  }
}

function findTpl(record: CardRecord | null): HeroTpl {
  return (record && QueryTools.getCretTpl(record.cardid)) ?? nobody;
}

function skillRow(id: number, level: number): SkillInfo | null {
  return TplTable.getTbl(TplType.SKILL).getTplInfo(id)?.[level] ?? null;
}
