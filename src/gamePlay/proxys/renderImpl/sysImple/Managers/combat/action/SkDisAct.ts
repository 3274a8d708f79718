/*
 * Plays a skill whose caster strikes from where it stands. The steps form one chain in which each
 * waits for the one before: cast, missiles, hits, the caster's own statuses, the toggled actions,
 * the finish. Missiles are only a picture; the blows come from `hits`, and both meet because the
 * fire step answers the time of landing.
 */
import { combatTweener } from '#engine';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import type { CombatStage } from '../field/CombatStage';
import { DmgType } from '../type/DmgType';
import { LayerType } from '../type/LayerType';
import { SkillAct } from './SkillAct';
import { effectsIn, playMissile } from './skillEffects';

/** Where missiles leave the caster and where they are aimed, above the feet. */
const hand = -70;
const chest = -80;

/** Strikes from afar, with missiles or without. */
export class SkDisAct extends SkillAct {
  protected override procDetail(): void {
    const cast = this.dispatchProc((start) => this.castSkill(start));
    const fire = this.dispatchProc((start) => this.checkFireSkill(start), [cast]);
    const hit = this.dispatchProc((start) => this.hits.hitSkill(start), [fire]);
    const statuses = this.dispatchProc((start) => this.checkProcessBuffAfterSkill(start), [hit]);
    const following = this.dispatchToggleActs([statuses]);
    this.dispatchProc((start) => this.finish(start), [following]);
  }

  private checkFireSkill(start: number): number {
    const { flyEff, flyEffDelay, flyT } = this.skillTpl;
    // Without a missile the delay and the flight time don't count: the hits follow the cast at
    // once.
    if (flyEff === '0') return start;
    this.tRun(start + flyEffDelay, () => {
      for (const { maineffect: main } of this.targets) {
        const target = main && this.getStage(main.tmpid);
        if (target && DmgType.isDirect(main.damagemask)) this.fireSkill(target);
      }
    });
    // With a start of 500, a delay of 100 and a flight of 300 the hits begin at 900. Every missile
    // flies equally long, whatever its distance, so one offset serves all targets.
    return start + flyEffDelay + flyT;
  }

  private fireSkill(target: CombatStage): void {
    const { flyEff, flyEndOffLen, flyT, skFly } = this.skillTpl;
    const layer = this._field.getLayerOfEff(LayerType.ABOVE_ALL);
    const actor = this.getActor();
    if (!layer || !actor) return;
    const from = (this.relic ?? actor.root).toNode(layer, 0, hand);
    const to = target.root.toNode(layer, 0, chest);
    const angle = MyMath.getRadianByTwoPoint(from, to);
    // The flight ends short of the chest by `flyEndOffLen`, measured along its own line: at angle
    // 0 a length of 50 takes 50 off x and leaves y.
    const x = to.x - Math.cos(angle) * flyEndOffLen;
    const y = to.y - Math.sin(angle) * flyEndOffLen;
    for (const item of effectsIn(flyEff)) {
      const effect = playMissile(layer, item, !!skFly);
      if (!effect) continue;
      effect.pos(from.x, from.y);
      effect.rotation = MyMath.getAngleByTwoPoint(from, to);
      combatTweener.to(effect, { x, y }, flyT, { end: () => effect.destroy() });
    }
  }
}
