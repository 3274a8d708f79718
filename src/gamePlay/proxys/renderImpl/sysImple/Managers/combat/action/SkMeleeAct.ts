import { DmgType } from '../type/DmgType';
import { SkillAct } from './SkillAct';

/** Runs to each target in turn and strikes it; a staged skill casts once and hits all from there. */
export class SkMeleeAct extends SkillAct {
  protected override procDetail(): void {
    let last: number[] = [];
    let cast = 0;
    for (const [index, one] of this.targets.entries()) {
      const { maineffect: main } = one;
      const casts = !!main && DmgType.isDirect(main.damagemask);
      if (casts && (index === 0 || !this.skillTpl.infectionHit)) {
        const target = this.getStage(main.tmpid);
        const move = this.dispatchProc((start) => this.checkMoveTo(start, target), last);
        const struck = this.skillTpl.infectionHit ? this.targets : [one];
        cast = this.dispatchProc((start) => this.castSkill(start, struck), [move]);
        last = [cast];
      }
      last = [this.dispatchProc((start) => this.hits.hitOne(start, index), last)];
    }
    this.endAtHome(cast, last);
  }
}
