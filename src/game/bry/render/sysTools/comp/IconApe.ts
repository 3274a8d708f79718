import { loader, type Picture } from '#engine';
import type { LoaderArgs } from '#src/game/resource/loader/impl/LoaderArgs';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { ResGetTools } from '../utils/ResGetTools';
import { Ape } from './Ape';

/** An icon that code names; an empty id or "0" shows none. */
export class IconApe extends Ape {
  constructor(
    resID = '',
    baseUI = false,
    /** Whether it takes the size of the loaded picture. */
    public resize2Text = true,
    /** Whether it shows a question mark until the picture has come. */
    public unloadedIcon = false,
  ) {
    super(baseUI ? 'uiACBase' : 'icon', resID);
  }

  override get resID(): string {
    return this._resID;
  }

  override set resID(value: string | number | null | undefined) {
    const id = String(value ?? '');
    if (id === this._resID) return;
    this.clearRef();
    this.bitmapData = null;
    this._resID = id;
    this.checkLoadRes();
  }

  /** Whether the picture comes from the base UI instead of the icons; the present one stays. */
  get baseUI(): boolean {
    return this.resType === 'uiACBase';
  }

  set baseUI(value: boolean) {
    this.resType = value ? 'uiACBase' : 'icon';
  }

  override get skin(): string {
    return '';
  }

  /** A picture that the layout names is never shown. */
  override set skin(_value: string | null | undefined) {}

  /** A picture that is held shows at once, without a frame of the question mark. */
  override checkLoadRes(): void {
    const { resType, _resID } = this;
    const named = _resID !== '' && _resID !== '0';
    const url = ResLoader.getFullResUrl(resType, _resID);
    const held = named && this.stage ? loader.get<Picture['texture']>(url) : null;
    if (held) {
      this._task.addRefOnceByUrl(this, url);
      this.resLoaded(held, { resType, resID: _resID });
      return;
    }
    if (this.unloadedIcon) this.bitmapData = ResGetTools.getBaseUI('icon_unknow.jpg');
    if (named) super.checkLoadRes();
  }

  override resLoaded(result: Picture['texture'], args: LoaderArgs): void {
    if (!result || args.resID !== this._resID || !this.stage) return;
    if (this.resize2Text) this.size(result.orig.width, result.orig.height);
    this.bitmapData = result;
  }
}
