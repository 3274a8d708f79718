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
  private isReady = false;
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

  /** The browser itself says how many seconds the music lasts, unless they are given. */
  private open(length = 0): void {
    const howl = new Howl({
      src: [this.address],
      html5: true,
      loop: true,
      volume: this.loudness,
      sprite: length > 0 ? { __default: [0, 1000 * length] } : undefined,
      // Howler forgets what it is asked for while the browser is still about to play.
      onplay: () => {
        howl.volume(this.loudness);
        this.followPage();
      },
      onplayerror: () => howl.once('unlock', () => this.followPage()),
      onload: () => {
        this.patience = new Patience();
        if (length || howl.duration()) this.begin();
        else void this.measure();
      },
      onloaderror: (_, reason) => (reason === unplayable ? this.close() : void this.openAgain()),
    });
    this.howl = howl;
  }

  private begin(): void {
    this.isReady = true;
    this.followPage();
  }

  /**
   * WebKit often learns the length only after it has said that the music can be played. Howler keeps to
   * the 0 that it got then, and would end the music and begin it again for ever.
   */
  private async measure(): Promise<void> {
    this.close();
    const music = new Audio(this.address);
    while (!music.duration && !this.patience.isTried) await this.patience.rest();
    if (music.duration && !this.ending.signal.aborted) this.open(music.duration);
  }

  private close(): void {
    this.howl?.unload();
    this.howl = null;
    this.isReady = false;
  }

  private followPage(): void {
    const { howl } = this;
    if (!this.isReady) return;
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
