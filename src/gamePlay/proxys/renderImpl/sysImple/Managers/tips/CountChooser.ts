import type { Slider, TextInput } from '#engine';

interface Parts {
  inputCnt: TextInput;
  sliderNum: Slider;
}

/** Lets the player choose how many of a stack: by moving a thumb, by typing, and as buttons say. */
export class CountChooser {
  private chosen = 0;
  private total = 0;

  /** `fit` turns a wish into a count that is allowed, or null to keep the present one. */
  constructor(
    private readonly parts: Parts,
    private readonly fit: (wish: number, total: number) => number | null,
    private readonly changed: () => void = () => {},
  ) {
    const { inputCnt, sliderNum } = parts;
    inputCnt.on('input', this, this.readText).on('focus', this, this.showCount);
    inputCnt.on('blur', this, this.showCount);
    sliderNum.changeHandler = (value) => {
      this.count = value;
    };
  }

  begin(total: number, count: number): void {
    this.total = total;
    this.parts.sliderNum.max = total;
    this.chosen = count;
    this.show();
  }

  get count(): number {
    return this.chosen;
  }

  set count(wish: number) {
    this.chosen = this.fit(wish, this.total) ?? this.chosen;
    this.show();
  }

  private show(): void {
    this.parts.sliderNum.value = this.chosen;
    this.showCount();
    this.changed();
  }

  /** While the player types, the total would be in the way. */
  private showCount(): void {
    const { inputCnt } = this.parts;
    inputCnt.text = inputCnt.focus ? this.chosen : `${this.chosen}/${this.total}`;
  }

  /** An empty field stays empty until the next digit. */
  private readText(): void {
    const { inputCnt } = this.parts;
    const empty = inputCnt.text === '';
    this.count = Number.parseInt(inputCnt.text, 10);
    if (empty && inputCnt.focus) inputCnt.text = '';
  }
}
