import { Howl } from 'howler';
import { stage } from '../display/Stage';
import { EffectVoice } from './EffectVoice';
import { MusicVoice } from './MusicVoice';
import { SilentOutput } from './SilentOutput';
import type { SoundOutput, SoundVoice } from './SoundOutput';

/** So many effects stay decoded: most are heard again and again, but each takes a quarter of a megabyte. */
const kept = 30;

/**
 * Plays through the browser: music as a stream, effects from memory. While the page is hidden the music
 * pauses, and no effect begins.
 */
export class HowlerOutput implements SoundOutput {
  private readonly silence = new SilentOutput();

  /** By address, the last played ones last. */
  private readonly effects = new Map<string, Howl>();

  playMusic(address: string, volume: number): SoundVoice {
    return new MusicVoice(address, volume);
  }

  prepareEffect(address: string): void {
    if (mayPlay()) this.effectOf(address);
  }

  playEffect(address: string, volume: number, ended: () => void): SoundVoice {
    if (!mayPlay()) return this.silence.playEffect(address, volume, ended);
    return new EffectVoice(this.effectOf(address), volume, ended);
  }

  private effectOf(address: string): Howl {
    const howl = this.effects.get(address) ?? this.open(address);
    this.effects.delete(address);
    this.effects.set(address, howl);
    this.unloadOld();
    return howl;
  }

  /** A file that failed is fetched again the next time. */
  private open(address: string): Howl {
    return new Howl({ src: [address], onloaderror: () => this.effects.delete(address) });
  }

  private unloadOld(): void {
    for (const [address, howl] of this.effects) {
      if (this.effects.size <= kept) return;
      if (howl.state() !== 'loaded' || howl.playing()) continue;
      howl.unload();
      this.effects.delete(address);
    }
  }
}

/** Browsers are silent until the player has done something. */
function mayPlay(): boolean {
  return !stage.hidden && navigator.userActivation?.hasBeenActive !== false;
}
