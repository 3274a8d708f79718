import { guarded } from '../core/errors';
import type { SoundVoice } from './SoundOutput';

/** A sound that was started. */
export class SoundChannel {
  private voice: SoundVoice | null = null;

  constructor(
    readonly url: string,
    private readonly open: (ended: () => void) => SoundVoice,
    private readonly end?: () => void,
  ) {}

  get isStopped(): boolean {
    return this.voice === null;
  }

  set volume(volume: number) {
    if (this.voice) this.voice.volume = volume;
  }

  stop(): void {
    this.voice?.stop();
    this.voice = null;
  }

  /** Plays again from the beginning, unless it is playing. */
  resume(): void {
    this.voice ??= this.open(() => this.finish());
  }

  private finish(): void {
    if (!this.voice) return;
    this.voice = null;
    if (this.end) guarded(this.end);
  }
}
