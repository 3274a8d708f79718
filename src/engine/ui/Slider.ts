import type { events } from '../core/Dispatcher';
import { Box } from '../display/Box';
import { Label } from '../display/Label';
import { Picture } from '../display/Picture';
import type { SpriteEvents } from '../display/Sprite';
import type { Stage } from '../display/Stage';
import type { PointerInfo } from '../input/PointerInfo';

/**
 * A thumb on a track that chooses a value.
 *
 * Event 'change', then `changeHandler`, for every real change of the value, by finger and by code.
 */
export class Slider extends Box {
  declare readonly [events]: SpriteEvents & { change: undefined };

  changeHandler: ((value: number) => void) | null = null;

  /** Whether fingers can move the thumb. */
  interactive = true;

  /** Shows the value above the thumb while a finger moves it. */
  showLabel = true;

  /** Distance between two values that can be chosen. */
  step = 1;

  #min = 0;
  #max = 100;
  #value = 0;
  readonly #track = new Picture();
  readonly #fill = new Picture();
  readonly #thumb = new Picture();
  readonly #text = new Label();
  /** Hears the finger that holds the thumb. */
  #held: Stage | null = null;

  constructor() {
    super();
    this.control = true;
    this.dataProperty = 'value';
  }

  override setUp(): void {
    super.setUp();
    for (const part of [this.#track, this.#fill, this.#thumb]) {
      this.addChild(part);
      part.on('loaded', this, this.#place);
    }
    this.#text.anchorX = 0.5;
    this.#text.visible = false;
    this.#text.color = '#ffffff';
    this.#text.stroke = 2;
    this.addChild(this.#text);
    this.on('down', this, this.#hold).on('undisplay', this, this.#letGo);
  }

  get min(): number {
    return this.#min;
  }

  /** A value outside the new range moves into it without a word. */
  set min(value: number) {
    this.#min = value;
    this.#fitValue();
  }

  get max(): number {
    return this.#max;
  }

  set max(value: number) {
    this.#max = value;
    this.#fitValue();
  }

  get value(): number {
    return this.#value;
  }

  set value(value: number) {
    const next = this.#nearest(value);
    if (!Number.isFinite(next) || next === this.#value) return;
    this.#value = next;
    this.#place();
    this.event('change');
    // A listener that chose another value has reported it.
    if (next === this.#value) this.changeHandler?.(next);
  }

  /** Picture of the track. */
  get skin(): string {
    return this.#track.skin;
  }

  set skin(value: string) {
    this.#track.skin = value;
  }

  /** Picture of the track's part before the thumb. */
  get fillSkin(): string {
    return this.#fill.skin;
  }

  set fillSkin(value: string) {
    this.#fill.skin = value;
  }

  get thumbSkin(): string {
    return this.#thumb.skin;
  }

  set thumbSkin(value: string) {
    this.#thumb.skin = value;
  }

  get sizeGrid(): string {
    return this.#track.sizeGrid;
  }

  /** Margins of track and fill that are not stretched. */
  set sizeGrid(value: string) {
    this.#track.sizeGrid = value;
    this.#fill.sizeGrid = value;
  }

  protected override naturalWidth(): number {
    return this.#track.pictureWidth;
  }

  protected override naturalHeight(): number {
    return Math.max(this.#track.pictureHeight, this.#thumb.pictureHeight);
  }

  protected override sizeWritten(): void {
    this.#place();
  }

  #fitValue(): void {
    this.#value = this.#nearest(this.#value);
    this.#place();
  }

  #nearest(value: number): number {
    const steps = Math.round((value - this.#min) / this.step);
    return Math.max(Math.min(this.#min + steps * this.step, this.#max), this.#min);
  }

  #place(): void {
    const { width, height } = this;
    const [track, fill, thumb] = [this.#track, this.#fill, this.#thumb];
    const part = (this.#value - this.#min) / (this.#max - this.#min || 1);
    const x = (width - thumb.width) * part;
    track.size(width, null).y = (height - track.height) / 2;
    fill.size(x + thumb.width / 2, null).y = (height - fill.height) / 2;
    fill.visible = part > 0;
    thumb.pos(x, (height - thumb.height) / 2);
    this.#text.text = this.#value;
    this.#text.pos(x + thumb.width / 2, thumb.y - this.#text.height);
  }

  #hold(info: PointerInfo): void {
    if (!this.interactive) return;
    // What scrolls around the slider shall stay where it is.
    info.stop();
    this.#held = this.stage;
    this.#held?.on('move', this, this.#follow).on('up', this, this.#letGo);
    this.#text.visible = this.showLabel;
    this.#follow(info);
  }

  #follow(info: PointerInfo): void {
    const room = this.width - this.#thumb.width;
    const part = (info.localIn(this).x - this.#thumb.width / 2) / (room || 1);
    this.value = this.#min + Math.min(Math.max(part, 0), 1) * (this.#max - this.#min);
  }

  #letGo(): void {
    this.#held?.off('move', this, this.#follow).off('up', this, this.#letGo);
    this.#held = null;
    this.#text.visible = false;
  }
}
