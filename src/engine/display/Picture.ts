import { type Container, NineSliceSprite, Texture, TilingSprite } from 'pixi.js';
import { chip } from '../load/Chip';
import { isEmptied } from '../load/images';
import { loader } from '../load/Loader';
import { grounds } from './Grounds';
import type { Margins } from './margins';
import { PictureView } from './PictureView';
import { readPixels } from './readPixels';
import { parseSizeGrid, type SizeGrid } from './SizeGrid';
import { Sprite } from './Sprite';

/**
 * Shows one picture, in its own size unless sized.
 *
 * Raises 'loaded' after every change of the picture, clearing included.
 */
export class Picture extends Sprite {
  #skin = '';
  #texture: Texture | null = null;
  #gridText = '';
  #grid: SizeGrid | null = null;
  /** The skin whose picture is on its way. */
  #coming = '';

  constructor() {
    super();
    this.dataProperty = 'skin';
  }

  get skin(): string {
    return this.#skin;
  }

  /** Path of the picture; empty shows none. */
  set skin(value: string | null | undefined) {
    const skin = value ?? '';
    if (skin === this.#skin) return;
    this.#skin = skin;
    this.loadSkin();
  }

  get texture(): Texture | null {
    return this.#texture;
  }

  /** A picture that is there already; it takes the place of the skin. */
  set texture(value: Texture | null) {
    this.#skin = '';
    this.#show(value);
  }

  get bitmapData(): Texture | null {
    return this.#texture;
  }

  set bitmapData(value: Texture | null) {
    this.texture = value;
  }

  get sizeGrid(): string {
    return this.#gridText;
  }

  /** "top,right,bottom,left": these margins are not stretched; a fifth value of 1 repeats. */
  set sizeGrid(value: string | null | undefined) {
    this.#gridText = value ?? '';
    this.#grid = parseSizeGrid(this.#gridText);
    this.#draw();
  }

  get pictureWidth(): number {
    return this.#texture?.orig.width ?? 0;
  }

  get pictureHeight(): number {
    return this.#texture?.orig.height ?? 0;
  }

  /** Four bytes a pixel, row by row; none without a picture. */
  pixels(): Uint8ClampedArray | null {
    return this.#texture && readPixels(this.#texture);
  }

  /** Gets the picture of a new skin: at once when it is held, else when it has come. */
  protected loadSkin(): void {
    const skin = this.#skin;
    const held = skin === '' ? null : loader.get(skin);
    if (held || skin === '') {
      this.skinLoaded(skin, held);
      return;
    }
    this.#coming = skin;
    loader.load<Texture>(skin, { type: 'image' }, (found) => {
      if (skin === this.#coming) this.#coming = '';
      this.skinLoaded(skin, found);
    });
  }

  /** A picture may have left the graphics chip, or the loader, while nobody saw it, or could not be had before. */
  protected override enteredStage(): void {
    this.#beDrawn();
    const isBlank = !this.#texture || isEmptied(this.#texture.source);
    if (isBlank && this.#skin !== '' && this.#skin !== this.#coming) this.loadSkin();
  }

  /** Shows what was loaded, if it is still the skin. */
  protected skinLoaded(skin: string, texture: Texture | null): void {
    if (skin === this.#skin && !this.destroyed) this.#show(texture);
  }

  protected override naturalWidth(): number {
    return this.pictureWidth;
  }

  protected override naturalHeight(): number {
    return this.pictureHeight;
  }

  protected override sizeWritten(): void {
    this.#draw();
  }

  #show(texture: Texture | null): void {
    this.#texture = texture;
    if (this.stage) this.#beDrawn();
    this.#draw();
    this.sizeChanged();
    this.event('loaded');
  }

  #beDrawn(): void {
    if (!this.#texture) return;
    chip.bring(this.#texture.source);
    grounds.check(this);
  }

  #draw(): void {
    const texture = this.#texture;
    if (!texture && !this.ownView) return;
    if (!texture) this.#view(PictureView, () => new PictureView()).show(Texture.EMPTY, 0, 0);
    else if (this.#grid && this.#isSized()) this.#drawGrid(texture, this.#grid);
    else this.#drawWhole(texture);
  }

  #isSized(): boolean {
    return this.width !== this.pictureWidth || this.height !== this.pictureHeight;
  }

  #drawWhole(texture: Texture): void {
    const view = this.#view(PictureView, () => new PictureView());
    view.show(texture, this.width, this.height);
    this.moveView(0, 0);
  }

  #drawGrid(texture: Texture, grid: SizeGrid): void {
    if (grid.tiles) this.#drawTiles(texture);
    else this.#drawSlices(texture, grid);
  }

  #drawTiles(texture: Texture): void {
    const { width, height } = this;
    const view = this.#view(TilingSprite, () => new TilingSprite({ texture, width, height }));
    view.texture = texture;
    view.setSize(width, height);
    this.moveView(0, 0);
  }

  /** The renderer slices what is left of a picture whose transparent borders were cut off. */
  #drawSlices(texture: Texture, grid: SizeGrid): void {
    const cut = cutBorders(texture);
    const view = this.#view(NineSliceSprite, () => new NineSliceSprite({ texture }));
    view.texture = texture;
    view.topHeight = Math.max(0, grid.top - cut.top);
    view.rightWidth = Math.max(0, grid.right - cut.right);
    view.bottomHeight = Math.max(0, grid.bottom - cut.bottom);
    view.leftWidth = Math.max(0, grid.left - cut.left);
    view.setSize(
      Math.max(0, this.width - cut.left - cut.right),
      Math.max(0, this.height - cut.top - cut.bottom),
    );
    this.moveView(cut.left, cut.top);
  }

  /** The present view if it is of the right class, else a new one in its place. */
  #view<V extends Container>(type: new (...args: never[]) => V, make: () => V): V {
    if (this.ownView instanceof type) return this.ownView;
    const view = make();
    this.showView(view);
    return view;
  }
}

function cutBorders({ orig, trim }: Texture): Margins {
  if (!trim) return { top: 0, right: 0, bottom: 0, left: 0 };
  const right = orig.width - trim.x - trim.width;
  const bottom = orig.height - trim.y - trim.height;
  return { top: trim.y, right, bottom, left: trim.x };
}
