import type { Howl } from 'howler';
import type { SoundVoice } from './SoundOutput';

/** One playing of an effect; the same one may sound several times at once. */
export class EffectVoice implements SoundVoice {
  private readonly id: number;

  constructor(
    private readonly howl: Howl,
    volume: number,
    private readonly ended: () => void,
  ) {
    // Without the name of the whole file, one that is still loading would play only once.
    this.id = howl.play('__default');
    this.volume = volume;
    howl.once('end', this.finish, this.id);
    howl.once('playerror', this.finish, this.id);
    howl.once('loaderror', this.finish);
  }

  set volume(volume: number) {
    this.howl.volume(volume, this.id);
  }

  stop(): void {
    this.leave();
    this.howl.stop(this.id);
  }

  private readonly finish = (): void => {
    this.leave();
    this.ended();
  };

  private leave(): void {
    this.howl.off('end', this.finish, this.id);
    this.howl.off('playerror', this.finish, this.id);
    this.howl.off('loaderror', this.finish);
  }
}
