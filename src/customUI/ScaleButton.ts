/*
 * Answers a press with two effects: a tween of both scales to 0.9 and back to 1, and a dark filter
 * that the buttons share. `changeState` starts both; `darken` and `gray` end in `showTone`, which
 * rebuilds the filter list from the two flags. Apart from that, a skin from the table also sets
 * the label's outline colour.
 */
import { Button, ButtonState, ColorFilter, type Tween, tweener } from '#engine';

const pressedScale = 0.9;

const darkFilter = new ColorFilter().adjustBrightness(-20);

/** Outline of the label on the skins of the base UI. */
const strokeColors: { readonly [skin: string]: string | undefined } = {
  'ui/baseUI/sbtn_orange.png': '#aa471d',
  'ui/baseUI/sbtn_huang2.png': '#aa471d',
  'ui/baseUI/sbtn_green.png': '#2f6829',
  'ui/baseUI/sbtn_green1.png': '#2f6829',
  'ui/baseUI/sbtn_blue.png': '#285a8d',
  'ui/baseUI/sbtn_red.png': '#6f2609',
};

/** The button that shrinks and darkens while it is pressed; about its anchor, if it has one. */
export class ScaleButton extends Button {
  scaleTime = 100;

  private _darken = false;
  private scaling: Tween | null = null;

  constructor(skin = '', label = '') {
    super();
    this.skin = skin;
    if (label !== '') this.label = label;
  }

  override get skin(): string {
    return super.skin;
  }

  /**
   * A skin outside the table leaves the outline colour as it was.
   */
  override set skin(value: string | null | undefined) {
    const color = strokeColors[value ?? ''];
    if (color) this.labelStrokeColor = color;
    super.skin = value;
  }

  get darken(): boolean {
    return this._darken;
  }

  set darken(value: boolean) {
    if (value === this._darken) return;
    this._darken = value;
    this.showTone();
  }

  override get gray(): boolean {
    return super.gray;
  }

  /** Grey wins over dark. */
  override set gray(value: boolean) {
    if (value === this.gray) return;
    super.gray = value;
    this.showTone();
  }

  protected override changeState(): void {
    const pressed = this.state === ButtonState.pressed;
    const scale = pressed ? pressedScale : 1;
    this.darken = pressed;
    // The earlier tween has to stop, or a quick release would leave two of them writing the same
    // scales.
    this.scaling?.clear();
    this.scaling = tweener.to(this, { scaleX: scale, scaleY: scale }, this.scaleTime);
  }

  private showTone(): void {
    // Each `ColorFilter` is taken out first, so repeated changes do not stack them.
    const others = (this.filters ?? []).filter((filter) => !(filter instanceof ColorFilter));
    this.filters = this._darken && !this.gray ? [...others, darkFilter] : others;
  }
}
