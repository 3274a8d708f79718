import { numbered } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import type { guildskillUI } from '#src/gamePlay/ui/clan/guildskillUI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { AttrType } from '../../attr/AttrType';
import { CardJob } from '../../card/type/CardJob';
import { ItemTool } from '../../item/ItemTool';
import { type ClanSkills, SkillLine, skillOrder, talentOrders } from './ClanSkills';
import type { ClanSkillInfo } from './ClanSkillTpl';
import { SkillResetTip } from './SkillResetTip';
import { SkillUpTip } from './SkillUpTip';
import { hasMore, pricesOf, showCost } from './showCost';
import { skillOf } from './skillOf';

/** Constants: the price of a job's first reset, and the lowest of a later one. */
const [firstReset, leastReset] = [217, 218];

const growth = '20000502';

/** The talents of a job and its skill, which help against other players. */
export class TalentPage {
  private chosen = 0;
  private job = 0;

  constructor(
    private readonly view: guildskillUI,
    private readonly skills: ClanSkills,
  ) {
    for (const [index, radio] of this.radios.entries()) {
      radio.on('click', this, () => {
        this.choose(index);
        this.show(this.job);
      });
    }
    view.boxSkill.on('click', this, this.explainSkill);
  }

  private get radios() {
    return numbered(this.view, 'radio');
  }

  /** The chosen talent, as messages number it. */
  get order(): number {
    return talentOrders[this.chosen]!;
  }

  choose(index: number): void {
    this.chosen = index;
  }

  show(job: number): void {
    const { view, skills } = this;
    this.job = job;
    for (const [index, radio] of this.radios.entries()) {
      const row = skills.talent(job, talentOrders[index]!);
      radio.dataSource = { icon: row?.pic ?? '', text: row?.lev ?? 0, lit: (row?.lev ?? 0) > 0 };
    }
    const radio = this.radios[this.chosen]!;
    view.imgChosen.pos(radio.x + 15, radio.y);
    this.showSkill();
    this.showSum();
    this.showTalent();
  }

  private showSkill(): void {
    const { view, skills, job } = this;
    const row = skills.skill(job);
    const skill = row && skillOf(row);
    const level = skills.levelOf(job, skillOrder);
    const icon = skill?.resID ?? '';
    view.boxSkill.dataSource = { icon, text: level, lit: level > 0 };
    view.labSkill.text = skill?.name ?? '';
    view.labSkillDesc.text = skill?.desc ?? '';
  }

  private showSum(): void {
    const { view, skills, job } = this;
    const [now, most] = skills.talentSum(job);
    const title = RTTool.cStr(`${CardJob.getName(job)}天赋总等级`, textColor.white);
    view.htmlDesc2.innerHTML = title + RTTool.cStr(`(${now}/${most})`, textColor.good);
    const attrs = talentOrders.flatMap((order) => skills.talent(job, order)?.attrs ?? []);
    view.labCPpvp.text = StrTools.getShortStr(AttrType.getCPByAttrs(attrs));
    view.btnReset2.visible = skills.learnt(job).length > 0;
  }

  private showTalent(): void {
    const { view, skills, job, order } = this;
    const now = skills.talent(job, order);
    const next = skills.talent(job, order, 1);
    view.labTalent.text = now ? `${now.desc} Lv.${now.lev}` : '';
    const attrs = (now?.attrs ?? []).map((attr) => ({ ...attr }));
    AttrType.makeUpgradeAttrArr(attrs, next?.attrDic ?? {});
    view.listAttr3.array = attrs;
    view.boxCost2.visible = view.btnUP.visible = next !== undefined;
    if (!next) return;
    const prices = pricesOf(next.cost1);
    showCost(prices[0], view.labCost3);
    showCost(prices[1], view.labCost4);
    const affordable = prices.every(hasMore);
    view.btnUP.label = affordable ? '升 级' : '消耗不足';
    view.btnUP.disabled = !affordable;
  }

  private explainSkill(): void {
    const tpl = this.skills.skill(this.job);
    const lev = this.skills.levelOf(this.job, skillOrder);
    if (tpl) SkillUpTip.getMe().open({ tpl, lev });
  }

  reset(job: number): void {
    const { skills } = this;
    const learnt = skills.learnt(job);
    const tpl = learnt.at(-1);
    if (!tpl) return;
    const sum = learnt.reduce((all, row) => all + Number(row.resetCost.split('_')[1] ?? 0), 0);
    const reset = skills.wasReset(SkillLine.TALENTS, job)
      ? Math.max(constantOf(leastReset), sum)
      : constantOf(firstReset);
    SkillResetTip.getMe().open({ tpl, reset, back: backOf(learnt) });
  }

  celebrate(place: number): void {
    if (place < talentOrders.length) ResGetTools.playSkEffect(this.radios[this.chosen]!, growth);
  }
}

/** The items that come back, each once. */
function backOf(rows: readonly ClanSkillInfo[]) {
  const counts = new Map<number, number>();
  for (const { dwBaseId, dwCount } of rows.flatMap((row) => ItemTool.splitAsItems(row.resetBack))) {
    counts.set(dwBaseId, (counts.get(dwBaseId) ?? 0) + Number(dwCount));
  }
  return ItemTool.splitAsItems([...counts].map(([id, count]) => `${id}_${count}`).join('|'));
}
