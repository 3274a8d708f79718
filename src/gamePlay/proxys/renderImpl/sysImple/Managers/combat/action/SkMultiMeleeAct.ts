import { SkillAct } from './SkillAct';

/** Runs to where the skill is aimed and strikes all targets at once. */
export class SkMultiMeleeAct extends SkillAct {
  protected override procDetail(): void {
    const move = this.dispatchProc((start) => this.checkMove2CastSkill(start));
    const cast = this.dispatchProc((start) => this.castSkill(start), [move]);
    const hit = this.dispatchProc((start) => this.hits.hitSkill(start), [cast]);
    this.endAtHome(cast, [hit]);
  }

  private checkMove2CastSkill(start: number): number {
    return this.checkMoveTo(start, this.getAoeAimTarget());
  }
}
