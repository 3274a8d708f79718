import { Button } from './Button';

/** Room between the box and its text. */
const gap = 8;

/**
 * A button that stays selected until it is tapped again. Its text stands beside the picture and
 * can be tapped too.
 */
export class CheckBox extends Button {
  constructor() {
    super();
    this.toggle = true;
    this.looks = 2;
    this.dataProperty = 'selected';
  }

  override setUp(): void {
    super.setUp();
    this.on('resize', this, this.#placeText);
  }

  override get label(): string {
    return super.label;
  }

  override set label(value: string | number | null | undefined) {
    super.label = value;
    this.#placeText();
  }

  #placeText(): void {
    if (this.label === '') {
      this.hitArea = null;
      return;
    }
    const { width, height, text } = this;
    text.left = width + gap;
    this.hitArea = { x: 0, y: 0, width: width + gap + text.width, height };
  }
}
