import { EffectAnimation } from './EffectAnimation';

interface EffectInfo {
  mainId: number | string;
  motionId: number | string;
  cycleTime?: number;
  repeat?: boolean;
}

/** Makes the effects of frames. */
export class EffectManager {
  /** It plays already, but moves only on the stage. */
  static getEffect(
    mainId: number | string,
    motion: string,
    loop = false,
    cycleTime = 0,
  ): EffectAnimation {
    const effect = new EffectAnimation();
    effect.changeSkin(String(mainId), motion);
    if (cycleTime > 0) effect.cycleTime = cycleTime;
    effect.play(0, loop);
    return effect;
  }

  /** The same by a record; it goes on for ever unless that says otherwise. */
  static getEffectObj({ mainId, motionId, cycleTime, repeat = true }: EffectInfo): EffectAnimation {
    return EffectManager.getEffect(mainId, String(motionId), repeat, cycleTime);
  }
}
