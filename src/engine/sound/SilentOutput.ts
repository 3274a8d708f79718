import type { SoundOutput, SoundVoice } from './SoundOutput';

/** Stands in where no sound can be heard: every file counts as missing. */
export class SilentOutput implements SoundOutput {
  playMusic(_address: string, volume: number): SoundVoice {
    return { volume, stop() {} };
  }

  playEffect(_address: string, volume: number, ended: () => void): SoundVoice {
    queueMicrotask(ended);
    return { volume, stop() {} };
  }
}
