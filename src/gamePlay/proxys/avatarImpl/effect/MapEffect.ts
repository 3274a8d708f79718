import { EffectAnimation } from './EffectAnimation';

/** An effect that stands on the map; it is set up again each time it is to show. */
export class MapEffect extends EffectAnimation {
  override init({ effectId }: { effectId: number | string }): void {
    this.changeSkin(String(effectId), 'start');
    this.play(0, true);
  }
}
