import { combatTweener, type TweenValues } from '#engine';
import { KQTween } from '#src/game/bry/render/sysTools/utils/KQTween';
import type { zhandouUI } from '#src/gamePlay/ui/zhandouUI';
import type { CombatStage } from './CombatStage';

const countTime = 200;
const shakeWay = 6;

/** The damage of one action, counted up beside the field. */
export class SkillDamage {
  private sum = 0;

  /** The value that shows now; it runs after the sum. */
  shown = 0;

  constructor(private readonly view: zhandouUI) {}

  /** What the own side deals stands in the own box, what it takes in the other. */
  add({ isFoe }: CombatStage, damage: number): void {
    const { boxMySkillDmg, labMySkillDmg, boxFoeSkillDmg, labFoeSkillDmg } = this.view;
    const label = isFoe ? labMySkillDmg : labFoeSkillDmg;
    (isFoe ? boxMySkillDmg : boxFoeSkillDmg).visible = true;
    this.sum += damage;
    const step = () => {
      label.text = Math.trunc(this.shown);
    };
    const values: TweenValues<SkillDamage> = { shown: this.sum };
    combatTweener.to(this, values, countTime, { replace: true, step });
    KQTween.shake(label, 0, shakeWay, countTime, true);
  }

  clear(): void {
    combatTweener.clearAll(this);
    this.sum = 0;
    this.shown = 0;
    const { boxMySkillDmg, labMySkillDmg, boxFoeSkillDmg, labFoeSkillDmg } = this.view;
    for (const label of [labMySkillDmg, labFoeSkillDmg]) label.text = '';
    for (const box of [boxMySkillDmg, boxFoeSkillDmg]) box.visible = false;
  }
}
