import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { PK5UI } from '#src/gamePlay/ui/arena/PK5UI';
import { AttrType } from '../attr/AttrType';
import { CardTool } from '../card/cardBase/CardTool';
import { heroSkills, skillOfLevel } from '../card/cardBase/heroSkills';
import { showStars } from '../card/cardBase/showStars';
import { CardCamp } from '../card/type/CardCamp';
import { CardJob } from '../card/type/CardJob';
import { type FateRecord, type Fortune, fortunesOf } from '../fate/shared/Fortune';
import { EquipType } from '../item/EquipType';
import { QualityType } from '../item/QualityType';
import type { TippedSkill } from '../tips/SkillTips';
import { TipsBase } from '../tips/TipsBase';
import { type Gear, gearOf, splitIds } from './heroGear';
import type { ShownHero } from './ShownHero';

/** Attack, defence, life and speed. */
const { BASE_ATTRS, ATTR_SHOW } = AttrType;

/** What is higher below the head can be scrolled. */
const highest = 790;

/** Places of a hero for unique skills. */
const places = [0, 1];

/** A hero of another player, of a robot or a monster, with all that it wears. */
export class CardInfo extends TipsBase<ShownHero, PK5UI> {
  private attrs: AttrEntry[] = [];
  private gear: Gear[] = [];

  /** All attributes are listed, also those that the hero lacks. */
  private unfolded = false;

  constructor() {
    super(PK5UI);
  }

  showCard(info: ShownHero): void {
    this.open(info);
  }

  /** What the shown hero wears in one of the four slots for equipment. */
  getEquip(slot: number): ItemRecord | null {
    if (slot >= EquipType.JEWEL) return null;
    return this.gear.find(({ index }) => index === slot)?.item ?? null;
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnAttr: () => {
        this.unfolded = !this.unfolded;
        this.showAttrs();
        this.resizePanel();
      },
    });
  }

  override renderInfo(): void {
    const { view, _info: hero } = this;
    this.attrs = attrsOf(hero);
    // The attributes have completed what the hero wears.
    this.gear = gearOf(hero);
    this.unfolded = false;
    this.showHead(hero);
    this.showAttrs();
    view.listSkill.array = heroSkills(hero.tpl);
    view.listEquip.array = this.gear;
    view.listSuperSkill.array = uniqueSkills(hero);
    view.listFate.array = fatesOf(hero);
    view.boxFates.visible = view.listFate.array.length > 0;
    view.pContain.scrollTo(0);
  }

  override resizePanel(): void {
    const { pContain, boxContain } = this.view;
    boxContain.layout();
    pContain.height = Math.min(boxContain.height, highest);
    super.resizePanel();
  }

  private showHead({ onlyId, display, tpl }: ShownHero): void {
    const { view } = this;
    const level = (onlyId ? display?.cardlev : tpl.level) ?? 1;
    const tier = onlyId ? display?.cardqualev : CardTool.getQuaLev(level);
    view.imgQua.resID = QualityType.getHeadIcon(tpl.quality);
    view.imgHead.resID = iconFile(tpl);
    view.imgType.resID = CardCamp.getGridFlagRes(tpl.camp);
    view.labName.text = tpl.name;
    view.labLev.text = `${level}级`;
    view.labType.text = CardJob.getName(tpl.job);
    view.labGrade.text = tier ? `${tier}阶` : '';
    view.labCP.text = StrTools.getShortStr(
      onlyId ? AttrType.getCPByAttrs(this.attrs) : (tpl.cp ?? 0),
    );
    showStars(view.listStar, tpl.star);
  }

  private showAttrs(): void {
    const { listAttr, btnAttr } = this.view;
    const known = this.attrs.map(({ type }) => type);
    const missing = ATTR_SHOW.filter((type) => !known.includes(type));
    const all = [...this.attrs, ...missing.map((type) => ({ type, value: 0 }))];
    listAttr.array = this.unfolded
      ? all
      : this.attrs.filter(({ type }) => BASE_ATTRS.includes(type));
    btnAttr.label = this.unfolded ? '收起' : '详细';
  }
}

/** By type, each once. */
function attrsOf({ onlyId, display, tpl }: ShownHero): AttrEntry[] {
  const attrs = onlyId
    ? AttrType.getCurrAttr(CardTool.getInsAttr(display))
    : AttrType.splitAsArr(tpl.attrs);
  return attrs.sort((a, b) => a.type - b.type);
}

/** In the order of their cells. Those of monsters are only named. */
function fatesOf({ onlyId, display, tpl }: ShownHero): Fortune[] {
  const records = onlyId ? (display?.fates ?? []) : splitIds(tpl.fate).map(fateIn);
  return fortunesOf(records)
    .map((fortune) => ({ ...fortune, noLevel: !onlyId }))
    .sort((a, b) => a.data.cellIndex - b.data.cellIndex);
}

function fateIn([baseId = 0, level = 1, cellIndex = 0]: number[]): FateRecord {
  return { baseId, level, cellIndex, expVal: 0, onlyId: 0 };
}

/** By their places; null for an empty one. */
function uniqueSkills({ onlyId, display, tpl }: ShownHero): (TippedSkill | null)[] {
  const learnt = onlyId
    ? (display?.juexue ?? []).map(({ skillid, lev, pos }) => [skillid, lev, pos])
    : splitIds(tpl.superSkill);
  return places.map((place) => {
    const [id, level = 1] = learnt.find(([, , pos]) => pos === place) ?? [];
    const baseInfo = id ? skillOfLevel(id, level) : null;
    return baseInfo && { baseInfo, act: true };
  });
}
