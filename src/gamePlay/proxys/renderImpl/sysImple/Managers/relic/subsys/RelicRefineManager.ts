/*
 * Shows the present and the next refining level of a relic side by side and requests the next one.
 * The rows come from the refining table by relic index and `jllev`, while the total damage joins a
 * row's bonus to the number in the text of the relic's skill.
 */
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { shenqi4UI } from '#src/gamePlay/ui/relic/shenqi4UI';
import { SysRef } from '../../../SysRef';
import { RDType } from '../../Others/RDType';
import { growthRow } from '../growthRow';
import { type Relic, relicRow } from '../Relics';
import { damageOf, relicSkill } from '../skillText';
import { GrowthPage } from './GrowthPage';
import { RelicSys } from './RelicSys';
import { showGate, tellDamage } from './showGate';

/** The page on which a relic is refined, which makes its skill stronger. */
export class RelicRefineManager extends GrowthPage<shenqi4UI> {
  protected readonly way = RelicSys.REFINE;
  protected readonly box = 'boxRefine';
  protected readonly dot = RDType.RELIC_REFINE;

  constructor() {
    super(shenqi4UI, 'shenqi.json');
  }

  override initPanel(): void {
    this.onClick({ btnRefine: this.reqRefineUp });
  }

  reqRefineUp(): void {
    SysRef.relicManager.reqGrow(RelicSys.REFINE);
  }

  /** The damage of the skill, and what refining adds to it. */
  getTotalDmg({ index, skilllev }: Relic, added: number): number {
    // A skill number of 200 and an added 30 give 230. A skill without a marked number counts as 0,
    // but the relic itself must have a row.
    return damageOf(relicSkill(relicRow(index)!, skilllev)) + added;
  }

  protected override rowOf({ index, jllev }: Relic, further = 0) {
    // `further` may also be negative: `draw` passes -1 to find the row the relic has just left.
    return growthRow(TplType.RELIC_REFINE, index, jllev + further);
  }

  protected override draw(relic: Relic, grown: boolean): void {
    const { view } = this;
    const { btnRefine: button, boxCost, labDesc, labFull } = view;
    const step = this.stepOf(relic);
    const now = this.rowOf(relic);
    const next = this.rowOf(relic, 1);
    this.showPrices(step, [view.labCost1, view.labCost2], [view.imgCost1, view.imgCost2]);
    showGate(step, { button, boxCost, labDesc, labFull });
    const { level = 0, dmg = 0 } = now ?? {};
    // Tells only the step, not the total: 50 now after 35 before is announced as 15. A missing
    // earlier row counts as 0.
    if (grown) tellDamage(dmg - (this.rowOf(relic, -1)?.dmg ?? 0));
    view.labLev1.text = level;
    view.labSkill1.text = dmg;
    view.labDmg1.text = this.getTotalDmg(relic, dmg);
    view.box2.visible = !!next;
    // At the last level the second box is hidden, so its labels may keep their old texts.
    if (!next) return;
    view.labLev2.text = next.level;
    view.labSkill2.text = next.dmg;
    view.labDmg2.text = this.getTotalDmg(relic, next.dmg);
  }
}
