import { type Point, timer } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AvatarScene } from '../AvatarScene';
import { EffectManager } from '../effect/EffectManager';

const rings = 10;
const ringDistance = 50;
const ringTime = 100;

interface Pattern {
  /** From the outermost ring inwards. */
  inward: boolean;
  /** The further on, the more effects has a ring. */
  growing: boolean;
}

const patterns: { readonly [type: number]: Pattern } = {
  1: { inward: false, growing: false },
  2: { inward: false, growing: true },
  3: { inward: true, growing: false },
  4: { inward: true, growing: true },
};

/**
 * Plays a cast as rings of effects around a point, if the table of particles has the effect. The
 * rings come one after the other.
 */
export function playParticles(mainId: string, motion: string, { x, y }: Point): boolean {
  const table = TplTable.getTbl(TplType.EFFECT_PARTICLE);
  const row = table.getTplInfo(Number.parseInt(mainId, 10))?.[motion];
  if (!row) return false;
  const pattern = patterns[row.type];
  if (!pattern) return true;
  for (let ring = 1; ring <= rings; ring++) {
    const args: RingArgs = [{ x, y }, mainId, motion, pattern, ring];
    timer.once((ring - 1) * ringTime, AvatarScene.current, playRing, args, false);
  }
  return true;
}

type RingArgs = [centre: Point, mainId: string, motion: string, pattern: Pattern, ring: number];

/** The first effect lies straight below the centre, the next ones to the right of it. */
function playRing(this: AvatarScene, ...[centre, mainId, motion, pattern, ring]: RingArgs): void {
  const count = pattern.growing ? 2 * ring + 4 : 8;
  const radius = ringDistance * (pattern.inward ? rings + 1 - ring : ring);
  for (let i = 0; i < count; i++) {
    const angle = (2 * Math.PI * i) / count;
    const effect = this.addSkillEffect(EffectManager.getEffect(mainId, motion));
    const place = [
      centre.x + Math.sin(angle) * radius,
      centre.y + Math.cos(angle) * radius,
    ] as const;
    this.roleLayer.addChild(effect).pos(...place);
  }
}
