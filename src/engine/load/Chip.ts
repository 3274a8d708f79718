import {
  ExtensionType,
  extensions,
  type GLTextureUploader,
  glUploadImageResource,
  type TextureSource,
  type WebGLRenderer,
} from 'pixi.js';
import { guarded } from '../core/errors';
import { clock } from '../core/timers';
import { closeCopy, fileUpload, hasCopy, isEmptied, isFile, openCopy } from './images';

/**
 * Bytes of pictures out of sight that stay: what the player has just left is there at once, and a battle has
 * all its effects at hand.
 */
const room = 48 * 2 ** 20;

/** Milliseconds for which frames wait for the next picture. */
const patience = 300;

/**
 * The pictures of files on the graphics chip. Their decoded copies are closed as soon as it has them, and
 * those that it has lost, or has given up for others, are decoded anew beside the frames.
 */
export class Chip {
  /** The browser takes the chip away at times, such as for a call. */
  isLost = false;

  private renderer: WebGLRenderer | null = null;
  private readonly pictures = new Set<TextureSource>();
  private readonly coming = new Set<TextureSource>();
  /** Until then frames wait for what is coming. */
  private waitsUntil = 0;

  constructor() {
    const ref: GLTextureUploader = {
      id: fileUpload,
      upload: (source, texture, gl, version) => {
        // Pictures of a fixed size: browsers may hold others twice until they are drawn.
        if (version === 2 && texture.width < 0) {
          const { pixelWidth, pixelHeight } = source;
          gl.texStorage2D(texture.target, 1, texture.internalFormat, pixelWidth, pixelHeight);
          Object.assign(texture, { width: pixelWidth, height: pixelHeight });
        }
        glUploadImageResource.upload(source, texture, gl, version);
        this.pictures.add(source);
        closeCopy(source);
      },
    };
    extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: ref.id, ref });
  }

  /** Whether pictures are on their way that were there before. */
  get isBusy(): boolean {
    return this.coming.size > 0;
  }

  /** Whether all is there that the next frame shows. */
  get isReady(): boolean {
    return !this.isLost && (!this.isBusy || clock.exact >= this.waitsUntil);
  }

  use(renderer: WebGLRenderer, canvas: HTMLCanvasElement): void {
    this.renderer = renderer;
    canvas.addEventListener('webglcontextlost', () => {
      this.isLost = true;
    });
    canvas.addEventListener('webglcontextrestored', () => void this.restore(renderer));
  }

  /** Has a picture there before it is drawn, which would otherwise hold that frame up. */
  bring(source: TextureSource): void {
    if (!this.renderer || this.isLost || !isFile(source)) return;
    if (this.pictures.has(source) || this.coming.has(source)) return;
    if (hasCopy(source)) {
      this.take(source);
      return;
    }
    this.expect(source);
    void this.decode(source);
  }

  /**
   * Gives up what was not drawn for the longest time, as far as there is no room for it. What is `shown` stays,
   * also where something hides it.
   */
  tidy(shown: ReadonlySet<TextureSource>): void {
    const idle = [...this.pictures]
      .filter((one) => !shown.has(one) && !this.isDrawn(one))
      .sort((a, b) => b._gcLastUsed - a._gcLastUsed);
    let bytes = 0;
    for (const source of idle) {
      bytes += source.pixelWidth * source.pixelHeight * 4;
      if (bytes <= room && !isEmptied(source)) continue;
      this.pictures.delete(source);
      source.unload();
    }
  }

  private expect(source: TextureSource): void {
    this.coming.add(source);
    this.waitsUntil = clock.exact + patience;
  }

  private async decode(source: TextureSource): Promise<void> {
    await openCopy(source).catch(() => {});
    if (this.isLost) return;
    this.coming.delete(source);
    if (hasCopy(source)) guarded(() => this.take(source));
    this.waitsUntil = clock.exact + patience;
  }

  /** Whether the last frame has shown it. */
  private isDrawn(source: TextureSource): boolean {
    return source._gcLastUsed >= this.renderer!.gc.now;
  }

  private take(source: TextureSource): void {
    this.renderer!.texture.initSource(source);
    closeCopy(source);
  }

  /** Brings what the last frame has shown, and what was on its way. */
  private async restore({ texture }: WebGLRenderer): Promise<void> {
    // The renderer forgets only some of the pictures that it had bound.
    texture.resetState();
    const wanted = new Set([...this.pictures].filter((one) => this.isDrawn(one)));
    for (const source of this.coming) wanted.add(source);
    this.pictures.clear();
    this.isLost = false;
    for (const source of wanted) this.expect(source);
    // One after the other: all decoded copies together would take more than a phone has.
    for (const source of wanted) await this.decode(source);
  }
}

export const chip = new Chip();
