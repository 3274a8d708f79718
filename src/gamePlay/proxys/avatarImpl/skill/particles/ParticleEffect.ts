import { type Point, timer } from '#engine';
import { AvatarScene } from '../../AvatarScene';
import { EffectManager } from '../../effect/EffectManager';

const rings = 10;
const ringDistance = 50;
const ringTime = 100;

interface Pattern {
  /** From the outermost ring inwards. */
  inward: boolean;
  /** The further on, the more effects has a ring. */
  growing: boolean;
}

/** Rings of effects around the place of a role, one after the other. */
export abstract class ParticleEffect {
  private readonly centre: Point;

  constructor(
    private readonly mainId: string,
    private readonly motion: string,
    { x, y }: Point,
    private readonly pattern: Pattern,
  ) {
    this.centre = { x, y };
    for (let ring = 1; ring <= rings; ring++) {
      timer.once((ring - 1) * ringTime, this, this.playRing, [ring], false);
    }
  }

  /** The first effect lies straight below the centre, the next ones to the right of it. */
  private playRing(ring: number): void {
    const { inward, growing } = this.pattern;
    const count = growing ? 2 * ring + 4 : 8;
    const radius = ringDistance * (inward ? rings + 1 - ring : ring);
    const scene = AvatarScene.current;
    for (let i = 0; i < count; i++) {
      const angle = (2 * Math.PI * i) / count;
      const x = this.centre.x + Math.sin(angle) * radius;
      const y = this.centre.y + Math.cos(angle) * radius;
      const effect = scene.addSkillEffect(EffectManager.getEffect(this.mainId, this.motion));
      scene.roleLayer.addChild(effect).pos(x, y);
    }
  }
}
