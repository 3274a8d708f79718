/*
 * Steps looping effects around a point beside a role's head. `updateBall` fills, reskins or
 * empties numbered slots, while a shared set holds the living instances so that one call of
 * `updateInstancesPos` moves them together. A step first drops the group if its role is no longer
 * on the current role layer, then follows the role and spreads the balls evenly. Destroying an
 * instance takes it out of the set.
 */
import { Sprite, timer } from '#engine';
import { AvatarScene } from '../AvatarScene';
import { CatchUp } from '../publics/CatchUp';
import type { RoleBase } from '../role/RoleBase';
import type { EffectAnimation } from './EffectAnimation';
import { EffectManager } from './EffectManager';

const groupScale = 0.35;
const radius = 30;

const degreesPerSecond = 300;

/** The talismans of a role: balls that circle beside its head. */
export class BallsEffect extends Sprite {
  private static readonly all = new Set<BallsEffect>();

  private readonly balls = new Map<number, EffectAnimation>();
  private angle = 0;
  private readonly catchUp = new CatchUp(this);

  constructor(private readonly role: RoleBase) {
    super();
    this.pos(role.x, role.y).scale(groupScale);
    BallsEffect.all.add(this);
  }

  /** One step of all of them. */
  static updateInstancesPos(): void {
    for (const balls of BallsEffect.all) balls.move();
  }

  /** An effect of "0" takes the ball away. Answers how many there are. */
  updateBall(effectId: string, motion: string, index: number): number {
    const ball = this.balls.get(index);
    if (effectId === '0') {
      ball?.dispose();
      this.balls.delete(index);
    } else if (ball) ball.changeSkin(effectId, motion);
    else this.balls.set(index, this.addChild(EffectManager.getEffect(effectId, motion, true)));
    return this.balls.size;
  }

  dispose(): void {
    this.destroy();
  }

  override destroy(children = true): void {
    BallsEffect.all.delete(this);
    super.destroy(children);
  }

  private move(): void {
    if (this.role.parent !== AvatarScene.current.roleLayer) {
      this.dispose();
      return;
    }
    this.catchUp.follow({ x: this.role.x - 40, y: this.role.y - this.role.bodyHeight + 30 });
    // The step is added after the remainder, so the angle stays bounded; 20 ms turn it by 6
    // degrees.
    this.angle = (this.angle % 360) + (timer.delta / 1000) * degreesPerSecond;
    const places = [...this.balls].sort(([a], [b]) => a - b);
    for (const [place, [, ball]] of places.entries()) {
      // The rank in sorted order counts, not the index: slots 1, 4 and 7 at angle 0 stand at 0,
      // 120 and 240 degrees.
      const turn = ((this.angle + (360 * place) / places.length) * Math.PI) / 180;
      ball.pos(Math.cos(turn) * radius, Math.sin(turn) * radius);
    }
  }
}
