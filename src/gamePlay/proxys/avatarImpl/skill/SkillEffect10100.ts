import { clock, type Point, timer } from '#engine';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { AvatarScene } from '../AvatarScene';
import { EffectManager } from '../effect/EffectManager';
import type { RoleBase } from '../role/RoleBase';

/** Casts within this time of the last show count for nothing. */
const pause = 500;

const waves = [0, 1, 2];
const directions = [-30, 0, 30];

/** Three waves of effects towards the target. */
export class SkillEffect10100 {
  private static lastTime = Number.NEGATIVE_INFINITY;

  /** Which of three casts each creature is at. */
  private static readonly counts = new Map<number, number>();

  private readonly centre: Point;
  private readonly angle: number;

  constructor(caster: RoleBase, target: RoleBase) {
    this.centre = { x: caster.x, y: caster.y };
    this.angle = MyMath.getAngleByTwoPoint(caster, target);
    for (const wave of waves) timer.once(150 * wave + 5, this, this.playWave, [wave], false);
  }

  /** Takes every third cast of the skill; the answer is false for those to be shown as usual. */
  static play(
    skillId: number,
    mainId: string,
    motion: string,
    caster: RoleBase,
    target: RoleBase | null,
    casterId: number,
  ): boolean {
    if (skillId !== 10100 || mainId !== '43018' || motion !== 'start') return false;
    if (clock.now - SkillEffect10100.lastTime < pause) return false;
    const count = ((SkillEffect10100.counts.get(casterId) ?? -1) + 1) % 3;
    SkillEffect10100.counts.set(casterId, count);
    if (count !== 0) return false;
    SkillEffect10100.lastTime = clock.now;
    if (target) new SkillEffect10100(caster, target);
    return true;
  }

  private playWave(wave: number): void {
    const way = 90 * (wave + 1) + 40;
    const scene = AvatarScene.current;
    for (const direction of directions) {
      const turn = ((this.angle + direction) * Math.PI) / 180;
      const x = this.centre.x + way * Math.cos(turn);
      const y = this.centre.y + way * Math.sin(turn);
      const effect = scene.addSkillEffect(EffectManager.getEffect('215', 'start', false, 800));
      scene.roleLayer.addChild(effect).pos(x, y);
    }
  }
}
