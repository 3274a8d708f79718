import type { Point } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ParticleEffect1 } from './particles/ParticleEffect1';
import { ParticleEffect2 } from './particles/ParticleEffect2';
import { ParticleEffect3 } from './particles/ParticleEffect3';
import { ParticleEffect4 } from './particles/ParticleEffect4';

const kinds = [ParticleEffect1, ParticleEffect2, ParticleEffect3, ParticleEffect4];

/** Shows casts as many effects around the caster. */
export class ParticleEffectManager {
  /** False for an effect that is not in the table of particles; it is to be shown as usual. */
  static play(mainId: string, motion: string, role: Point): boolean {
    const table = TplTable.getTbl(TplType.EFFECT_PARTICLE);
    const row = table.getTplInfo(Number.parseInt(mainId, 10))?.[motion];
    const Effect = row && kinds[row.type - 1];
    if (Effect) new Effect(mainId, motion, role);
    return !!row;
  }
}
