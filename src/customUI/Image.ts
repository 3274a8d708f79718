import { loader, Picture } from '#engine';
import type { LoaderArgs } from '#src/game/resource/loader/impl/LoaderArgs';
import { LoaderTask } from '#src/game/resource/loader/LoaderTask';

/**
 * The image control of every screen. A picture that nobody held when it was first asked for is
 * loaded only while it is on the stage, and released some time after the last image that shows it
 * has left.
 */
export class Image extends Picture {
  /** Such pictures, by their addresses. */
  private static readonly _nonACDic = new Set<string>();

  private readonly _loadTask = LoaderTask.getTask('uiAtlasClip');

  /** The skin that this image may hold a reference on. */
  private counted = '';

  constructor(skin = '') {
    super();
    this.skin = skin;
  }

  protected override loadSkin(): void {
    this.stopCounting();
    const { skin } = this;
    const held = skin === '' ? null : loader.get(skin);
    if (held || skin === '') this.skinLoaded(skin, held);
    else Image._nonACDic.add(skin);
    if (Image._nonACDic.has(skin)) this.startCounting(skin);
  }

  /** What never came is asked for below, whenever the image is shown. */
  protected override enteredStage(): void {
    if (this.texture) super.enteredStage();
  }

  private startCounting(skin: string): void {
    this.counted = skin;
    this.on('display', this, this.loadCounted).on('undisplay', this, this.dropCounted);
    if (this.stage) this.loadCounted();
  }

  private stopCounting(): void {
    if (this.counted === '') return;
    this.dropCounted();
    this.counted = '';
    this.off('display', this, this.loadCounted).off('undisplay', this, this.dropCounted);
  }

  private loadCounted(): void {
    this._loadTask.runByUrl(this.counted, this.countedLoaded, this, null, true);
  }

  private countedLoaded(result: Picture['texture'], { url }: LoaderArgs): void {
    this.skinLoaded(url!, result);
  }

  private dropCounted(): void {
    this._loadTask.clearRefOnceByUrl(this, this.counted);
  }
}
