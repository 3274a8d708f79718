/*
 * Shows a relic's skill with its price and requests the next skill level. Prices and gates come
 * from the growth table through `rowOf`, whereas name, icon, text and damage come from the skill's
 * own row at the same `skilllev`.
 */
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { shenqi3UI } from '#src/gamePlay/ui/relic/shenqi3UI';
import { SysRef } from '../../../SysRef';
import { RDType } from '../../Others/RDType';
import { growthRow } from '../growthRow';
import { type Relic, relicRow } from '../Relics';
import { damageOf, relicSkill, skillText } from '../skillText';
import { GrowthPage } from './GrowthPage';
import { RelicSys } from './RelicSys';
import { showGate, tellDamage } from './showGate';

/** The page on which the skill of a relic rises. */
export class RelicSkillManager extends GrowthPage<shenqi3UI> {
  protected readonly way = RelicSys.SKILL;
  protected readonly box = 'boxSkill';
  protected readonly dot = RDType.RELIC_SKILL;

  constructor() {
    super(shenqi3UI, 'shenqi.json');
  }

  override initPanel(): void {
    this.onClick({ btnSkillUp: this.reqSkillUp });
  }

  reqSkillUp(): void {
    SysRef.relicManager.reqGrow(RelicSys.SKILL);
  }

  protected override rowOf({ index, skilllev }: Relic, further = 0) {
    return growthRow(TplType.RELIC_SKILL, index, skilllev + further);
  }

  protected override draw(relic: Relic, grown: boolean): void {
    const { view } = this;
    const tpl = relicRow(relic.index)!;
    const skill = relicSkill(tpl, relic.skilllev);
    const step = this.stepOf(relic);
    this.showPrices(step, [view.labSkillCost1, view.labSkillCost2], [view.imgCost1, view.imgCost2]);
    const { btnSkillUp: button, boxCost, labDesc, labFull } = view;
    showGate(step, { button, boxCost, labDesc, labFull });
    // Compares the plain numbers of two neighbouring levels, so 240 after 200 is announced as 40.
    // The refining bonus is in neither of them and does not affect the result.
    if (grown) tellDamage(damageOf(skill) - damageOf(relicSkill(tpl, relic.skilllev - 1)));
    view.labSkill.text = `${skill?.name}+${relic.skilllev} [精炼+${relic.jllev}级]`;
    view.imgSkill.resID = skill?.resID ?? '';
    // Refining is written out here: a marked 200 with a bonus of 30 reads 230(200+30).
    view.htmlSkill.innerHTML = skillText({ tpl, data: relic });
  }
}
