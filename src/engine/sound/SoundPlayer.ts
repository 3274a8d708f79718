import { loader } from '../load/Loader';
import { HowlerOutput } from './HowlerOutput';
import { SilentOutput } from './SilentOutput';
import { SoundChannel } from './SoundChannel';
import type { SoundOutput } from './SoundOutput';

/** Plays one music, over and over, and any number of effects. Paths are those of the loader. */
export class SoundPlayer {
  output: SoundOutput = typeof Audio === 'undefined' ? new SilentOutput() : new HowlerOutput();

  private music: SoundChannel | null = null;
  private effects: SoundChannel[] = [];
  private musicLoudness = 1;
  private soundLoudness = 1;

  get musicVolume(): number {
    return this.musicLoudness;
  }

  set musicVolume(volume: number) {
    this.musicLoudness = volume;
    if (this.music) this.music.volume = volume;
  }

  get soundVolume(): number {
    return this.soundLoudness;
  }

  set soundVolume(volume: number) {
    this.soundLoudness = volume;
    for (const effect of this.effects) effect.volume = volume;
  }

  /** Takes the place of the present music; the same one simply plays on. */
  playMusic(url: string): SoundChannel {
    if (this.music?.url === url && !this.music.isStopped) return this.music;
    this.stopMusic();
    this.music = new SoundChannel(url, () =>
      this.output.playMusic(loader.addressOf(url), this.musicLoudness),
    );
    this.music.resume();
    return this.music;
  }

  /** Gets an effect ready that must sound at its moment, such as that of a blow. */
  prepareSound(url: string): void {
    this.output.prepareEffect?.(loader.addressOf(url));
  }

  /** `end` runs when the sound is over or its file is missing, not when it is stopped. */
  playSound(url: string, end?: () => void): SoundChannel {
    const effect = new SoundChannel(
      url,
      (ended) => this.output.playEffect(loader.addressOf(url), this.soundLoudness, ended),
      end,
    );
    effect.resume();
    this.effects = this.effects.filter((other) => !other.isStopped);
    this.effects.push(effect);
    return effect;
  }

  stopMusic(): void {
    this.music?.stop();
  }

  /** Stops all that plays of one effect. */
  stopSound(url: string): void {
    for (const effect of this.effects) {
      if (effect.url === url) effect.stop();
    }
  }

  stopAllSounds(): void {
    for (const effect of this.effects) effect.stop();
  }
}

export const sound = new SoundPlayer();
