import { Howl, type HowlOptions } from 'howler';
import { SilentOutput } from './SilentOutput';
import type { SoundOutput, SoundVoice } from './SoundOutput';

/** Plays through the browser: music as a stream, effects from memory. */
export class HowlerOutput implements SoundOutput {
  private readonly silence = new SilentOutput();

  playMusic(address: string, volume: number): SoundVoice {
    const howl: Howl = new Howl({
      src: [address],
      html5: true,
      loop: true,
      volume,
      onplayerror: () => howl.once('unlock', () => howl.play()),
    });
    return play(howl);
  }

  playEffect(address: string, volume: number, ended: () => void): SoundVoice {
    if (navigator.userActivation?.hasBeenActive === false) {
      return this.silence.playEffect(address, volume, ended);
    }
    const finish = () => {
      howl.unload();
      ended();
    };
    const endings: Partial<HowlOptions> = {
      onend: finish,
      onloaderror: finish,
      onplayerror: finish,
    };
    const howl: Howl = new Howl({ src: [address], volume, ...endings });
    return play(howl);
  }
}

function play(howl: Howl): SoundVoice {
  howl.play();
  return {
    get volume() {
      return howl.volume();
    },
    set volume(volume) {
      howl.volume(volume);
    },
    stop: () => void howl.unload(),
  };
}
