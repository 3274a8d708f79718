import { Howl } from 'howler';
import { stage } from '../display/Stage';
import { fetchFile } from '../net/fetchFile';
import { Patience } from '../net/Patience';
import type { SoundVoice } from './SoundOutput';

/** `MediaError.MEDIA_ERR_DECODE`: the file has come, but is damaged, or there is no output for sounds. */
const unplayable = 3;

/** A music that plays over and over, as a stream. It pauses while the page is hidden. */
export class MusicVoice implements SoundVoice {
  /** None while the network is away. */
  private howl: Howl | null = null;
  private readonly ending = new AbortController();
  /** Between attempts that have not loaded it. */
  private patience = new Patience();

  constructor(
    private readonly address: string,
    private loudness: number,
  ) {
    this.open();
    stage.on('visibility', this, this.followPage);
  }

  set volume(volume: number) {
    this.loudness = volume;
    this.howl?.volume(volume);
  }

  stop(): void {
    this.ending.abort();
    stage.off('visibility', this, this.followPage);
    this.close();
  }

  private open(): void {
    const howl = new Howl({
      src: [this.address],
      html5: true,
      loop: true,
      volume: this.loudness,
      onplayerror: () => howl.once('unlock', () => this.followPage()),
      onload: () => {
        this.patience = new Patience();
      },
      onloaderror: (_, reason) => (reason === unplayable ? this.close() : void this.openAgain()),
    });
    this.howl = howl;
    this.followPage();
  }

  private close(): void {
    this.howl?.unload();
    this.howl = null;
  }

  private followPage(): void {
    const { howl } = this;
    if (stage.hidden) howl?.pause();
    else if (!howl?.playing()) howl?.play();
  }

  /** A stream that the network has broken begins anew as soon as there is one. */
  private async openAgain(): Promise<void> {
    this.close();
    // A file that is there and still fails is damaged.
    if (this.patience.isTried) return;
    await this.patience.rest();
    const { signal } = this.ending;
    try {
      await fetchFile(this.address, async ({ body }) => body?.cancel(), { signal });
    } catch {
      return;
    }
    if (!signal.aborted) this.open();
  }
}
