import type { Label, Slider, Sprite, TextInput } from '#engine';

/** The controls, by the names that most windows give them; any may be missing. */
interface Controls {
  /** Shows the count. */
  labNum?: Label;
  /** Takes the count from the player, and shows of how many it is. */
  inputCnt?: TextInput;
  sliderNum?: Slider;
  btnReduce?: Sprite;
  btnAdd?: Sprite;
  btnMin?: Sprite;
  btnMax?: Sprite;
}

/** Turns a wish into a count that is allowed, or null to keep the present one. */
type Fit = (wish: number, most: number) => number | null;

const within: Fit = (wish, most) => (wish >= 1 && wish <= most ? wish : null);

/** Lets the player choose how many: by buttons, by moving a thumb, and by typing. */
export class CountChooser {
  private chosen = 0;
  private total = 0;

  constructor(
    private readonly controls: Controls,
    private readonly changed: (count: number) => void = () => {},
    private readonly fit: Fit = within,
  ) {
    const { inputCnt, sliderNum, btnReduce, btnAdd, btnMin, btnMax } = controls;
    this.bind(btnReduce, () => this.chosen - 1);
    this.bind(btnAdd, () => this.chosen + 1);
    this.bind(btnMin, () => 1);
    this.bind(btnMax, () => this.total);
    inputCnt?.on('input', this, this.readText).on('focus', this, this.showCount);
    inputCnt?.on('blur', this, this.showCount);
    if (!sliderNum) return;
    sliderNum.changeHandler = (value) => {
      this.count = value;
    };
  }

  /** The most may be what the player can pay: `price.affordable`. */
  begin(most: number, count = 1): void {
    const { sliderNum } = this.controls;
    this.total = most;
    this.chosen = Math.min(count, most);
    if (sliderNum) sliderNum.max = most;
    this.show();
  }

  get count(): number {
    return this.chosen;
  }

  set count(wish: number) {
    this.chosen = this.fit(wish, this.total) ?? this.chosen;
    this.show();
  }

  private bind(button: Sprite | undefined, wish: () => number): void {
    button?.on('click', this, () => {
      this.count = wish();
    });
  }

  private show(): void {
    const { sliderNum } = this.controls;
    if (sliderNum) sliderNum.value = this.chosen;
    this.showCount();
    this.changed(this.chosen);
  }

  /** While the player types, the total would be in the way. */
  private showCount(): void {
    const { labNum, inputCnt } = this.controls;
    if (labNum) labNum.text = this.chosen;
    if (inputCnt) inputCnt.text = inputCnt.focus ? this.chosen : `${this.chosen}/${this.total}`;
  }

  /** An empty field stays empty until the next digit. */
  private readText(): void {
    const field = this.controls.inputCnt!;
    const empty = field.text === '';
    this.count = Number.parseInt(field.text, 10);
    if (empty && field.focus) field.text = '';
  }
}
