import { Howl } from 'howler';
import { stage } from '../display/Stage';
import { fetchFile } from '../net/fetchFile';
import { Patience } from '../net/Patience';
import type { SoundVoice } from './SoundOutput';

/** A music that plays over and over, as a stream. It pauses while the page is hidden. */
export class MusicVoice implements SoundVoice {
  private howl: Howl;
  private isStopped = false;
  private readonly patience = new Patience();

  constructor(
    private readonly address: string,
    private loudness: number,
  ) {
    this.howl = this.open();
    this.followPage();
    stage.on('visibility', this, this.followPage);
  }

  set volume(volume: number) {
    this.loudness = volume;
    this.howl.volume(volume);
  }

  stop(): void {
    this.isStopped = true;
    stage.off('visibility', this, this.followPage);
    this.howl.unload();
  }

  private open(): Howl {
    const howl = new Howl({
      src: [this.address],
      html5: true,
      loop: true,
      volume: this.loudness,
      onplayerror: () => howl.once('unlock', () => this.followPage()),
      onloaderror: () => void this.openAgain(),
    });
    return howl;
  }

  private followPage(): void {
    const { howl } = this;
    if (stage.hidden) howl.pause();
    else if (!howl.playing()) howl.play();
  }

  /** A stream that the network has broken begins anew as soon as there is one. */
  private async openAgain(): Promise<void> {
    this.howl.unload();
    // A file that is there and still fails is damaged.
    if (this.patience.isTried) return;
    await this.patience.rest();
    const isThere = await fetchFile(this.address, async ({ body }) => body?.cancel()).then(
      () => true,
      () => false,
    );
    if (!isThere || this.isStopped) return;
    this.howl = this.open();
    this.followPage();
  }
}
