import { Box } from '../display/Box';
import { Picture } from '../display/Picture';

/** A picture that is drawn as far as the value goes, from 0 to 1. */
export class ProgressBar extends Box {
  #value = 0;
  #part = 0;
  readonly #fill = new Picture();

  constructor() {
    super();
    this.dataProperty = 'value';
  }

  override setUp(): void {
    super.setUp();
    this.addChild(this.#fill);
    this.#fill.on('loaded', this, this.#draw);
  }

  get value(): number {
    return this.#value;
  }

  set value(value: number) {
    // A share of nothing (0 / 0) is nothing.
    this.#value = Math.min(Math.max(Number(value) || 0, 0), 1);
    this.showValue(this.#value);
  }

  /** The share that is drawn now; an animated bar moves it towards the value. */
  get part(): number {
    return this.#part;
  }

  set part(value: number) {
    this.#part = value;
    this.#draw();
  }

  get skin(): string {
    return this.#fill.skin;
  }

  /** Picture of the full bar. */
  set skin(value: string | null | undefined) {
    this.#fill.skin = value;
  }

  get sizeGrid(): string {
    return this.#fill.sizeGrid;
  }

  set sizeGrid(value: string) {
    this.#fill.sizeGrid = value;
  }

  /** Brings a new value to the eye; subclasses may take their time. */
  protected showValue(value: number): void {
    this.part = value;
  }

  protected override naturalWidth(): number {
    return this.#fill.pictureWidth;
  }

  protected override naturalHeight(): number {
    return this.#fill.pictureHeight;
  }

  protected override sizeWritten(): void {
    this.#draw();
  }

  #draw(): void {
    this.#fill.visible = this.#part > 0;
    this.#fill.size(this.width * this.#part, this.height);
  }
}
