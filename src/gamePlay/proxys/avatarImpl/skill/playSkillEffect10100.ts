import { clock, type Point, timer } from '#engine';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { AvatarScene } from '../AvatarScene';
import { EffectManager } from '../effect/EffectManager';
import type { RoleBase } from '../role/RoleBase';

/** Casts within this time of the last show count for nothing. */
const pause = 500;

const waves = [0, 1, 2];
const directions = [-30, 0, 30];

let lastTime = Number.NEGATIVE_INFINITY;

/** Which of three casts each creature is at. */
const counts = new Map<number, number>();

/**
 * Shows every third cast of skill 10100 as three waves towards the target. The answer is false for
 * casts that are to be shown as usual.
 */
export function playSkillEffect10100(
  skillId: number,
  mainId: string,
  motion: string,
  caster: RoleBase,
  target: RoleBase | null,
): boolean {
  if (skillId !== 10100 || mainId !== '43018' || motion !== 'start') return false;
  if (clock.now - lastTime < pause) return false;
  const casterId = caster.data.cret?.tmpID ?? 0;
  const count = ((counts.get(casterId) ?? -1) + 1) % 3;
  counts.set(casterId, count);
  if (count !== 0) return false;
  lastTime = clock.now;
  if (!target) return true;
  const angle = MyMath.getAngleByTwoPoint(caster, target);
  const centre = { x: caster.x, y: caster.y };
  for (const wave of waves) {
    timer.once(150 * wave + 5, AvatarScene.current, playWave, [centre, angle, wave], false);
  }
  return true;
}

function playWave(this: AvatarScene, { x, y }: Point, angle: number, wave: number): void {
  const way = 90 * (wave + 1) + 40;
  for (const direction of directions) {
    const turn = ((angle + direction) * Math.PI) / 180;
    const effect = this.addSkillEffect(EffectManager.getEffect('215', 'start', false, 800));
    this.roleLayer.addChild(effect).pos(x + way * Math.cos(turn), y + way * Math.sin(turn));
  }
}
