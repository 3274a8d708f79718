/*
 * Offers frame and skeleton effects through one interface, so that callers need not know the
 * classes behind it.
 */
import type { EffectMaker } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { AnimationPack } from '../animation/resPack/AnimationPack';
import { EffectManager } from './EffectManager';
import { SkEffect } from './SkEffect';

/** The effects that every screen can ask for. */
export const effectMaker: EffectMaker = {
  getEffect: (id, motion, loop, cycleT) =>
    EffectManager.getEffect(String(id), motion, loop, cycleT),

  getSkEffect(id, motion, loop, cycleT) {
    const effect = new SkEffect();
    effect.resID = String(id);
    effect.changeMotion(motion, loop);
    // Must follow the id and the motion, as both can write the table's cycle time over it.
    if (cycleT) effect.circleT = cycleT;
    return effect;
  },

  holdEffect(id, motion) {
    AnimationPack.getPack(id).getMotion(motion, 'effect', 0);
  },
};
